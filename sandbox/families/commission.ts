/*
 * Answers candidate queries in the nested response shape of the public service, from the fixed
 * list of standing candidates. The list is filtered by the query, and each match is reshaped into
 * the service's field names with links back to this server. One of those links leads to the
 * portrait endpoint, which draws a picture only for an id that is found to be standing.
 */
import { NEC_REGISTRATION_SG_ID } from '../../src/event/candidates/electionCalendar.ts';
import { drawPortrait } from '../pictures/portrait.ts';
import { type Family, openFile, refuse, sentText } from '../server/family.ts';
import { STANDING, standingOf } from '../town/standing.ts';

/** The election commission's open service, as the public data portal answers for it. */
export const family: Family = {
  endpoints: [
    openFile('portraits/:id', ({ params }) =>
      standingOf(params.id)
        ? { status: 200, type: 'image/svg+xml', body: drawPortrait(Number(params.id)) }
        : refuse(404, {}),
    ),
    openFile('9760000/PofelcddInfoInqireService/getPofelcddInfoInqire', ({ query, origin }) => {
      const { sgTypecode, sdName, sggName } = query;
      // A filter that was left out or is empty lets every name through; one that was given must
      // match exactly.
      const isAsked = (name: string, asked: string | undefined) => !asked || name === sentText(asked);
      const found = STANDING.filter(
        (one) => one.sgTypecode === sgTypecode && isAsked(one.sdName, sdName) && isAsked(one.sggName, sggName),
      );
      // Career lines become numbered fields, so two lines give `career1` and `career2`. The PDF
      // link is added only when there are pledges.
      const item = found.map(({ huboId, sdName, sggName, giho, name, party, job, education, career, pledges }) => ({
        ...{
          sgId: NEC_REGISTRATION_SG_ID,
          sgTypecode,
          huboId,
          sdName,
          sggName,
          giho,
          huboNm: name,
          jdName: party,
          job,
        },
        edu: education,
        ...Object.fromEntries(career.map((line, place) => [`career${place + 1}`, line])),
        prmsList: pledges,
        jpgUrl: `${origin}/portraits/${huboId}`,
        ...(pledges.length > 0 && { prmsPdfUrl: `${origin}/pledges/${huboId}` }),
      }));
      // Finding nobody is still an answer with status 200: callers have to read `resultCode` to
      // notice it.
      const header =
        found.length > 0 ? { resultCode: 'INFO-00', resultMsg: 'NORMAL SERVICE' } : { resultCode: 'INFO-03' };
      const body = { items: found.length > 0 ? { item } : '', numOfRows: 500, pageNo: 1, totalCount: found.length };
      return { status: 200, body: { response: { header, body } } };
    }),
  ],
};
