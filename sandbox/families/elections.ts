/*
 * Answers the election pages from two sources. Winners, pledges and the candidate search come from
 * fixed lists of the town, while the list of candidates' events is read from the database and
 * carries the member's favourites and counts per race. The last endpoint is separate from both: it
 * cuts a symbol out of an uploaded picture and returns it as base64.
 */
import type { OfficialWinnerRow } from '../../src/core/wire/rest/elections.ts';
import { ELECTION_NAME, NEC_REGISTRATION_SG_ID } from '../../src/event/candidates/electionCalendar.ts';
import { cutSymbol } from '../pictures/symbol.ts';
import { listRow } from '../records/eventRow.ts';
import { favourites, type StoredEvent } from '../records/events.ts';
import { countCandidates, portraitsOf, promotions } from '../records/promotions.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';
import { CANDIDATES } from '../town/candidates.ts';
import { findPlace } from '../town/gazetteer.ts';
import { OFFICIALS, PLEDGES } from '../town/officials.ts';

const PAGE = 50;

/**
 * The codes are texts because they are compared strictly with the code in a candidate's details.
 */
const RACES = {
  nationalAssembly: '2',
  metropolitanMayor: '3',
  municipalMayor: '4',
  metropolitanCouncil: '5',
  municipalCouncil: '6',
  educationGovernor: '10',
  educationCouncil: '11',
};

export const family: Family = {
  endpoints: [
    post('election/officialWinners', ({ body }) => {
      // Any other election id gives an empty list, not an error. The type code must be sent as
      // text that matches exactly.
      const all =
        sentText(body.sgId) === NEC_REGISTRATION_SG_ID ? OFFICIALS.filter(({ code }) => code === body.sgTypecode) : [];
      // A missing, unreadable, zero or negative page becomes the first. Page 3 starts at (3 - 1) *
      // 50 = 100.
      const start = (Math.max(1, Number(body.pageNo) || 1) - 1) * PAGE;
      const items = all.slice(start, start + PAGE).map(
        ({ id, name, position, region, party, code }): OfficialWinnerRow => ({
          ...{ id, name, position, region, partyName: party },
          source: 'nec_official_winner',
          isWinnerVerified: true,
          sgId: NEC_REGISTRATION_SG_ID,
          sgTypecode: code,
        }),
      );
      return ok({ ok: true, source: 'nec_official_winner', items, totalCount: all.length });
    }),
    post('election/necCatalog', ({ body }) => {
      // Winners and pledges of the same category go out in one list. Only winners carry `winner`,
      // and only pledges carry `policyTitle`, which tells them apart.
      const winners = OFFICIALS.filter(({ election }) => election === body.electionCategory).map(
        ({ id, name, position, region, party }) => ({
          ...{ id, name, positionName: position, partyName: party, districtName: region, region },
          winner: true,
          winnerVerifySource: 'nec_official',
          sgId: NEC_REGISTRATION_SG_ID,
        }),
      );
      const pledges = PLEDGES.filter(({ election }) => election === body.electionCategory).map(
        ({ id, name, position, region, party, title, summary }) => ({
          ...{ id, policyTitle: title, candidateName: name, positionName: position, partyName: party, region, summary },
          // The assembly has an election of its own.
          electionName: body.electionCategory === 'nationalAssembly' ? '2026년 6월 3일 재·보궐선거' : ELECTION_NAME,
        }),
      );
      return ok({ ok: true, items: [...winners, ...pledges] });
    }),
    post('election/listV2', ({ body, db, member, origin }) => {
      // An empty list of codes means every race.
      const wanted = Array.isArray(body.sgTypecodes) ? body.sgTypecodes.map(sentText) : [];
      // The region matters only in local mode, where it must begin with the name that was sent, so
      // a province also finds its districts.
      const isNear = ({ candidate }: StoredEvent) =>
        body.mode !== 'local' || sentText(candidate?.meta.region).startsWith(sentText(body.sdName));
      // Kept apart from `found` because the counts per race must not shrink when the reader picks
      // one race.
      const all = promotions(db).filter(isNear);
      const raceOf = ({ candidate }: StoredEvent) => sentText(candidate?.meta.sgTypecode);
      const found = all.filter((event) => wanted.length === 0 || wanted.includes(raceOf(event)));
      // Page 2 with 30 per page takes the events from 30 up to, but not including, 60.
      const [page, size] = [Number(body.page) || 1, Number(body.pageSize) || 30];
      const items = found.slice((page - 1) * size, page * size).map((event) => {
        const row = listRow(event, origin);
        // The candidate's first portrait stands in for the event's picture; the usual thumbnail is
        // used only when there is no portrait.
        const [portrait = row.thumbnailUrl] = portraitsOf(event, origin);
        return { ...row, imageUrls: portrait ? [portrait] : [], thumbnailUrl: portrait };
      });
      // A request for counts alone gets no items, and its total is what `countCandidates` makes of
      // all nearby events; otherwise the total is the number of events in the chosen races.
      return ok({
        items: body.countOnly === true ? [] : items,
        favorEventIDList: member ? favourites(db, member.mb_id) : [],
        totalCount: body.countOnly === true ? countCandidates(all) : found.length,
        categoryCounts: Object.fromEntries(
          Object.entries(RACES).map(([race, code]) => [
            race,
            countCandidates(all.filter((event) => raceOf(event) === code)),
          ]),
        ),
        hasMore: page * size < found.length,
      });
    }),
    post('election/candidateSearch', ({ body, origin }) => {
      const wanted = sentText(body.name);
      // The name must match exactly, and the first candidate who has it is taken.
      const found = CANDIDATES.find(({ name }) => name === wanted);
      const candidate = found && {
        candidateName: found.name,
        candidateAddress: found.office,
        coordinate: findPlace(found.office),
        partyName: found.party,
        districtName: found.region,
        homepageUrl: `${origin}/candidates/${found.rmId}`,
      };
      // Finding nobody is a normal answer with `found` false and a null candidate.
      return ok({ ok: true, found: candidate !== undefined, candidate: candidate ?? null, source: 'nec_api' });
    }),
    post('election/smartCropSymbol', async ({ files: [image] }) => {
      // A missing upload and a picture that can't be cut end the same way, in the refusal below,
      // because a failure while cutting is turned into null.
      const cut = image && (await cutSymbol(image.bytes).catch(() => null));
      if (!cut) return refuse(400, { message: '읽을 수 없는 이미지입니다.' });
      const { jpeg, size } = cut;
      const imageBase64 = jpeg.toString('base64');
      return ok({ imageBase64, bytes: jpeg.length, width: size, height: size, cropEngine: 'border' });
    }),
  ],
};
