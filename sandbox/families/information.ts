/*
 * Puts candidates and events into one information list, answers the details of a single entry and
 * renders a candidate's page. The list joins three sources: registered promotions that have a
 * candidate, the fixed CANDIDATES and the events around the place in the body. All are brought to
 * a pair of kind and row, so that one filter serves for the category. KINDS holds the badge and
 * the reward label for a kind, and toldOf corrects that label for the asking member.
 */
import type { DatabaseSync } from 'node:sqlite';
import { listRow } from '../records/eventRow.ts';
import { asPayable } from '../records/eventRules.ts';
import { eventFor, pictureUrls, type StoredEvent } from '../records/events.ts';
import { eventsAround } from '../records/marketEvents.ts';
import { officialMeta, whatVotersRead } from '../records/promotedCandidates.ts';
import { ownPromotions } from '../records/promotions.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';
import { CANDIDATES, candidateOf } from '../town/candidates.ts';
import { portraitOf } from '../town/standing.ts';

const KINDS = {
  election: { typeBadge: { label: '선거정보' } },
  public: { typeBadge: { label: '공지/정책' }, rewardPolicy: { label: '보상 없음' } },
  local: { typeBadge: { label: '지역소식' }, rewardPolicy: { label: '보상 없음' } },
  campaign: { typeBadge: { label: '이벤트' }, rewardPolicy: { label: '참여 시 적립' } },
};

/** What taking part in it pays this member by now. */
const toldOf = (db: DatabaseSync, memberId: number, event: StoredEvent) => {
  const told = KINDS[kindOf(event)];
  // Points that asPayable has brought down to 0 turn the label into "no reward". This changes only
  // a campaign, since the other kinds an event can have carry that label already.
  return asPayable(db, memberId, event).rewardPoint > 0 ? told : { ...told, rewardPolicy: KINDS.local.rewardPolicy };
};

function kindOf({ communityType }: StoredEvent): keyof typeof KINDS {
  // Without a communityType an event is a campaign. Festivals and notices are public, and any
  // other type falls to local, so a new type lands there unless it is named below.
  if (!communityType) return 'campaign';
  return communityType === 'festival' || communityType === 'notice' ? 'public' : 'local';
}

export const family: Family = {
  endpoints: [
    post('information/list', ({ body, db, member, origin }) => {
      const wanted = sentText(body.category);
      // A promotion without a candidate returns an empty list, which flatMap drops; the others are
      // brought to the same fields as the known candidates.
      const registered = ownPromotions(db).flatMap((event) => {
        const { rmId, candidate } = event;
        if (!candidate) return [];
        const { candidateName, partyName, region } = candidate.meta;
        const [portrait] = pictureUrls(event, origin);
        const meta = candidate.meta;
        return {
          rmId,
          name: sentText(candidateName),
          party: sentText(partyName),
          region: sentText(region),
          portrait,
          meta,
        };
      });
      // Portrait and meta follow the spread, so they hold even where the record has fields of
      // these names.
      const known = CANDIDATES.map((candidate) => ({
        ...candidate,
        portrait: portraitOf(candidate.rmId, origin),
        meta: officialMeta(candidate),
      }));
      // Registered candidates come first. A missing portrait gives an empty list instead of one
      // with a hole, and a missing party or region leaves no lone dot: with a region only, the
      // subline is just the region.
      const candidates = [...registered, ...known].map(({ rmId, name, party, region, portrait, meta }) => ({
        kind: 'election',
        row: {
          rm_id: rmId,
          rm_title: `${name} 후보`,
          imageUrls: portrait ? [portrait] : [],
          election_mode: true,
          election_meta: meta,
          informationHub: { ...KINDS.election, subline: [party, region].filter(Boolean).join(' · ') },
        },
      }));
      const events = eventsAround(db, body).map((event) => {
        const kind = kindOf(event);
        return { kind, row: { ...listRow(event, origin), informationHub: toldOf(db, member?.mb_id ?? 0, event) } };
      });
      // Kinds and categories are compared as they are, so a category that is neither 'all' nor a
      // kind gives an empty list, not an error.
      const shown = [...candidates, ...events].filter(({ kind }) => wanted === 'all' || kind === wanted);
      return ok({ items: shown.map(({ row }) => row) });
    }),
    post('information/detail', ({ body, db, member, origin }) => {
      // The candidate's text is asked for first; only an id without one is looked up as an event.
      // In the other order a candidate stored as an event could be answered as a plain one.
      const told = whatVotersRead(db, body.rmId, member?.mb_id, origin);
      if (told) return ok({ ...told, information: KINDS.election });
      const event = eventFor(db, body.rmId, member?.mb_id);
      if (!event) return refuse(404, { message: '없는 정보입니다.' });
      const rm_type = event.communityType ? 'community' : 'commercial';
      return ok({
        event: { rm_id: event.rmId, rm_title: event.title, rm_type, rm_introduce: event.introduce },
        information: toldOf(db, member?.mb_id ?? 0, event),
      });
    }),
    openFile('candidates/:id', ({ params }) => {
      const candidate = candidateOf(params.id);
      if (!candidate) return refuse(404, {});
      const pledges = candidate.pledges.map((pledge) => `<li>${pledge}</li>`).join('');
      const body = `<!doctype html><html lang="ko"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
        <title>${candidate.name}</title><style>body{margin:1.5rem;font:1rem/1.7 sans-serif;word-break:keep-all}</style>
        <h1>${candidate.name}</h1><p>${candidate.slogan}</p><ol>${pledges}</ol></html>`;
      return { status: 200, type: 'text/html; charset=utf-8', body };
    }),
  ],
};
