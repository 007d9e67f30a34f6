/*
 * Answers what voters and advertisers ask about candidates. The list joins promotions from the
 * database with the fixed CANDIDATES and filters both by place, while the detail of one of them
 * comes from whatVotersRead. The election commission's answers draw on STANDING instead: the plain
 * detail and the draft of a promotion share metaOf, so they agree about a candidate. The page of
 * pledges is the one that metaOf links to.
 */
import { ELECTION_NAME, NEC_REGISTRATION_SG_ID } from '../../src/event/candidates/electionCalendar.ts';
import { splitConstituency } from '../../src/location/constituency.ts';
import { pictureUrls } from '../records/events.ts';
import { officialMeta, whatVotersRead } from '../records/promotedCandidates.ts';
import { ownPromotions } from '../records/promotions.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';
import { CANDIDATES } from '../town/candidates.ts';
import { searchAddresses } from '../town/gazetteer.ts';
import { portraitOf, RACES, type Standing, standingOf } from '../town/standing.ts';

/**
 * Trimming matters when sggName is empty: '서울특별시' must not end in a space, because the text is
 * shown and built into sentences.
 */
const regionOf = ({ sdName, sggName }: Standing) => `${sdName} ${sggName}`.trim();

/** What the election commission has said of a candidate, as the server keeps it. */
const metaOf = (standing: Standing, origin: string) => {
  const { huboId, sgTypecode, sdName, sggName, giho, name, party, job, education, career, pledges } = standing;
  // The party goes out under two names, partyName and party. A candidate without pledges gets no
  // pdfUrl at all, rather than a link to an empty page.
  return {
    ...{ candidateId: huboId, candidateName: name, partyName: party, party, giho, education, job, career, pledges },
    ...{ sgId: NEC_REGISTRATION_SG_ID, sgTypecode, sdName, sggName, region: regionOf(standing), status: '등록' },
    electionTypeLabel: RACES[sgTypecode],
    source: 'NEC_API',
    imageUrl: `${origin}/portraits/${huboId}`,
    ...(pledges.length > 0 && { pdfUrl: `${origin}/pledges/${huboId}` }),
  };
};

/**
 * Adds whole days in milliseconds and cuts the time off, by UTC: at noon UTC on 2030-01-30, day(1)
 * gives '2030-01-31'.
 */
const day = (fromToday: number) => new Date(Date.now() + fromToday * 86_400_000).toISOString().slice(0, 10);

/** Whether the voters of a place elect there: those of 정자동 find who stands in the whole of 성남시. */
const standsIn = (region: string, wanted: string): boolean =>
  region.includes(wanted) ||
  searchAddresses(wanted).some(({ address }) => address.startsWith(splitConstituency(region).place));

/** What voters are shown of candidates beside the lists of promotions. */
export const family: Family = {
  endpoints: [
    post('election/list', ({ body, db, origin }) => {
      // An empty region leaves the list whole, because every text includes the empty one.
      const wanted = sentText(body.region);
      const known = CANDIDATES.map((candidate) => ({
        ...{ rm_id: candidate.rmId, candidateName: candidate.name, party: candidate.party, region: candidate.region },
        ...{ pledgeSummary: candidate.pledges[0], election_meta: officialMeta(candidate) },
        imageUrls: [portraitOf(candidate.rmId, origin)],
        electionBadgeNec: true,
        electionName: ELECTION_NAME,
        sgTypecode: '4',
      }));
      const registered = ownPromotions(db).flatMap((event) => {
        const { rmId: rm_id, title: rm_title, candidate } = event;
        // Promotions of anything but a candidate are dropped here: flatMap turns the empty array
        // into no item.
        if (!candidate) return [];
        const { candidateName, partyName, region, sgTypecode } = candidate.meta;
        return {
          ...{ rm_id, rm_title, candidateName, party: partyName, region, sgTypecode, election_meta: candidate.meta },
          imageUrls: pictureUrls(event, origin),
          pledgeSummary: rm_title,
        };
      });
      // Promotions from the database stand before the fixed candidates, and the filter keeps that
      // order.
      return ok({ items: [...registered, ...known].filter(({ region }) => standsIn(sentText(region), wanted)) });
    }),
    post('election/detail', ({ body, db, member, origin }) => {
      // The member may be missing, in which case whatVotersRead gets undefined for their id.
      const told = whatVotersRead(db, body.rmId, member?.mb_id, origin);
      return told ? ok(told) : refuse(404, { message: '없는 후보입니다.' });
    }),
    post('election/necDetail', ({ body, origin }) => {
      const standing = standingOf(body.candidateId);
      // An unknown candidate is a normal answer here, with found set to false, whereas
      // election/detail refuses with 404.
      return ok(
        standing ? { ok: true, found: true, election_meta: metaOf(standing, origin) } : { ok: true, found: false },
      );
    }),
    post('election/necAdvertiserDraft', ({ body, origin }) => {
      const standing = standingOf(body.candidateId);
      if (!standing) return ok({ ok: false });
      const { name, party, education, pledges } = standing;
      const region = regionOf(standing);
      // The draft has to hold without pledges too: copywrite and the first choice of the quiz then
      // fall back to fixed wording, and `introduce` has only its two opening lines. With three
      // pledges it has five lines. The right choice always stands first, to match correctIndex 0.
      // The dates run from tomorrow to day 14, which makes 14 days with both ends counted.
      return ok({
        ok: true,
        election_meta: { ...metaOf(standing, origin), officeAddress: `${region} 중앙로 1` },
        event_registration_draft: {
          ...{ categoryTag: 'culture', locationShowRangeTag: 'nationwide', name, host: party, organizer: party },
          title: `${name} 후보의 공약을 소개합니다`,
          copywrite: pledges[0] ?? `${name} 후보 선거 홍보`,
          introduce: [`선거구: ${region}`, `학력: ${education}`, ...pledges].join('\n'),
          benefit: pledges,
          target: `${region} 유권자`,
          method: '선거 홍보 및 공약 안내',
          isExceptProduct: true,
          startDate: day(1),
          endDate: day(14),
        },
        quiz_json: {
          question: `${name} 후보가 내건 공약은 무엇일까요?`,
          choices: [pledges[0] ?? '공약 준비 중', '고속도로 통행료 인상', '공원 입장료 신설', '도서관 운영 시간 단축'],
          correctIndex: 0,
        },
      });
    }),
    openFile('pledges/:id', ({ params }) => {
      // Takes the same huboId that metaOf puts into pdfUrl, so the two paths have to change
      // together. The page also opens for a candidate without pledges, with an empty list.
      const standing = standingOf(params.id);
      if (!standing) return refuse(404, {});
      const lines = standing.pledges.map((pledge) => `<li>${pledge}</li>`).join('');
      const body = `<!doctype html><html lang="ko"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
        <title>${standing.name}</title><style>body{margin:1.5rem;font:1rem/1.7 sans-serif;word-break:keep-all}</style>
        <h1>${standing.name}</h1><p>${standing.party} · ${regionOf(standing)}</p><ol>${lines}</ol></html>`;
      return { status: 200, type: 'text/html; charset=utf-8', body };
    }),
  ],
};
