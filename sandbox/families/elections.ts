import type { OfficialWinnerRow } from '../../src/core/wire/rest/elections.ts';
import { listRow } from '../eventRow.ts';
import { runningEvents } from '../events.ts';
import { type Family, ok, post, textOf } from '../family.ts';
import { OFFICIALS } from '../town/officials.ts';

const ELECTION = '20260603';
const PAGE = 50;

export const family: Family = {
  endpoints: [
    post('election/officialWinners', ({ body }) => {
      const all = textOf(body.sgId) === ELECTION ? OFFICIALS.filter(({ code }) => code === body.sgTypecode) : [];
      const start = (Math.max(1, Number(body.pageNo) || 1) - 1) * PAGE;
      const items = all.slice(start, start + PAGE).map(
        ({ id, name, position, region, party, code }): OfficialWinnerRow => ({
          ...{ id, name, position, region, partyName: party },
          source: 'nec_official_winner',
          isWinnerVerified: true,
          sgId: ELECTION,
          sgTypecode: code,
        }),
      );
      return ok({ ok: true, source: 'nec_official_winner', items, totalCount: all.length });
    }),
    post('election/necCatalog', ({ body }) => {
      const items = OFFICIALS.filter(({ election }) => election === body.electionCategory).map(
        ({ id, name, position, region, party }) => ({
          ...{ id, name, positionName: position, partyName: party, districtName: region, region },
          winner: true,
          winnerVerifySource: 'nec_official',
          sgId: ELECTION,
        }),
      );
      return ok({ ok: true, items });
    }),
    post('election/listV2', ({ body, db, origin }) => {
      const races = Array.isArray(body.sgTypecodes) ? body.sgTypecodes.map(textOf) : [];
      const items = runningEvents(db)
        .filter(
          ({ candidate }) => candidate && (races.length === 0 || races.includes(textOf(candidate.meta.sgTypecode))),
        )
        .map((event) => listRow(event, origin));
      return ok({ items, favorEventIDList: [], totalCount: items.length, hasMore: false });
    }),
  ],
};
