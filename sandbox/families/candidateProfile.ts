/*
 * Finds a candidate in STANDING and answers with a finished profile: the plain data, an
 * introduction, titled sections and, if there is a pledge, a quiz. All of it is put together from
 * that one entry, apart from the election's id and fixed wording.
 */
import { NEC_REGISTRATION_SG_ID } from '../../src/event/candidates/electionCalendar.ts';
import { type Family, ok, post, sentText } from '../server/family.ts';
import { STANDING } from '../town/standing.ts';

/** What the election commission's data say of a candidate who promotes themselves. */
export const family: Family = {
  endpoints: [
    post('election/necAgenticProfile', ({ body }) => {
      const id = sentText(body.candidateId);
      // The name counts only when no id was sent. An unknown id isn't tried again by name, and of
      // two candidates with one name the first in the list is taken.
      const candidate = STANDING.find(({ huboId, name }) =>
        id ? huboId === id : name === sentText(body.candidateName),
      );
      if (!candidate) return ok({ ok: true, found: false, message: 'candidate_not_found' });
      const { huboId, sgTypecode, sdName, sggName, name, party, job, education, career, pledges } = candidate;
      const region = `${sdName} ${sggName}`.trim();
      // Their criminal records are no part of these data.
      const record = '중앙선거관리위원회가 공개한 후보자 정보에서 확인하실 수 있습니다.';
      // Without pledges this is undefined, and the spread below leaves out the quiz. Otherwise the
      // pledge stands second among the choices, which is why correctIndex is 1.
      const [pledge] = pledges;
      return ok({
        ok: true,
        found: true,
        election_meta: {
          ...{ candidateName: name, partyName: party, region, sgTypecode, huboId, education, career, job, pledges },
          sgId: NEC_REGISTRATION_SG_ID,
        },
        profileIntro: `${region} ${name} 후보(${party})입니다.\n\n학력: ${education}\n\n핵심 경력\n${career.map((line) => `• ${line}`).join('\n')}\n\n공적 기록: ${record}`,
        profileSections: {
          education: { key: 'education', label: '학력', items: [education] },
          career: { key: 'career', label: '주요 경력', items: [job, ...career] },
          publicRecord: { key: 'publicRecord', label: '공적 기록', items: [record] },
        },
        ...(pledge && {
          internal_quiz_json: {
            question: `${name} 후보의 공약은 무엇일까요?`,
            choices: ['해저 도시 건설', pledge, '모든 도로 철거', '달 여행 지원'],
            correctIndex: 1,
          },
        }),
      });
    }),
  ],
};
