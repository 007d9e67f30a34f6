import type { OfficialWinnerRow } from '../../src/core/wire/rest/elections.ts';
import { listRow } from '../eventRow.ts';
import { runningEvents } from '../events.ts';
import { type Family, ok, post, refuse, textOf } from '../family.ts';
import { cutSymbol } from '../pictures/symbol.ts';
import { CANDIDATES } from '../town/candidates.ts';
import { findPlace } from '../town/gazetteer.ts';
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
    post('election/candidateSearch', ({ body, origin }) => {
      const wanted = textOf(body.name);
      const found = CANDIDATES.find(({ name }) => name === wanted);
      const candidate = found && {
        candidateName: found.name,
        candidateAddress: found.office,
        coordinate: findPlace(found.office),
        partyName: found.party,
        districtName: found.region,
        homepageUrl: `${origin}/candidates/${found.rmId}`,
      };
      return ok({ ok: true, found: candidate !== undefined, candidate: candidate ?? null, source: 'nec_api' });
    }),
    post('election/smartCropSymbol', async ({ files: [image] }) => {
      const cut = image && (await cutSymbol(image.bytes).catch(() => null));
      if (!cut) return refuse(400, { message: '읽을 수 없는 이미지입니다.' });
      const { jpeg, size } = cut;
      const imageBase64 = jpeg.toString('base64');
      return ok({ imageBase64, bytes: jpeg.length, width: size, height: size, cropEngine: 'border' });
    }),
  ],
};
