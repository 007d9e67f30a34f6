/*
 * Writes the election texts that a language model would otherwise supply, from fixed sentences
 * filled with the candidate's name, region and pledges. All pieces are prepared first, and
 * `copyType` then picks the sentence and the shape of the answer. Kinds that can't be served are
 * answered with `ok: false` rather than an error status.
 */
import { isRow } from '../../src/core/values/read.ts';
import { withParticle } from '../../src/core/values/withParticle.ts';
import { type Family, ok, post, sentText } from '../server/family.ts';

/** A candidate's text has room for so many. */
const MOST_QUOTED = 4;

export const family: Family = {
  endpoints: [
    post('recommendElectionCopyFromGPT', ({ body }) => {
      // Anything but an object counts as an empty context, so the general words for name and place
      // below step in.
      const context = isRow(body.context) ? body.context : {};
      const name = sentText(context.candidateName) || '후보자';
      const place = sentText(context.region) || '우리 동네';
      // A summary has its keywords in front. A candidate without pledges is given none here.
      const pledges = sentText(context.pledges).split('\n').filter(Boolean);
      // Only the part after the last dash is kept: `A — B` gives `B`. Without pledges this is an
      // empty text, which the rest of the handler takes as the sign that there are none.
      const pledge = pledges[0]?.split(' — ').at(-1) ?? '';
      // The shortened first pledge and up to three more as they were sent, which makes four at
      // most. Without pledges an empty pair of brackets remains, so this must only be used inside
      // `ifAny`.
      const quoted = [pledge, ...pledges.slice(1, MOST_QUOTED)].map((one) => `「${one}」`).join('·');
      // Nothing is said in a candidate's name that they haven't said themselves.
      const ifAny = (text: string) => (pledge ? `${text} ` : '');
      // Slogans name only the person and the place, so they need no pledge; the other texts drop
      // the sentence about pledges or use general words.
      switch (body.copyType) {
        case 'slogan':
          return ok({
            ok: true,
            candidates: [`${name}, 이웃의 말부터 듣습니다`, `${place} 생활을 더 가깝게`, `함께 정하는 ${place}`],
          });
        case 'intro':
          return ok({
            ok: true,
            text: `${place} ${name} 후보입니다. ${ifAny(`${withParticle(quoted, '을/를')} 약속합니다.`)}궁금한 점은 언제든 물어봐 주세요.`,
          });
        case 'features':
          return ok({
            ok: true,
            features: {
              tags: ['생활 편의', '주민 참여'],
              keywords: '생활 편의, 주민 참여',
              summary: pledge || '주민 참여',
              topic: place,
            },
          });
        case 'promo_strategy':
          return ok({
            ok: true,
            variants: [
              {
                tone: 'emotional',
                text: `${ifAny(`${quoted}, ${name} 후보의 약속입니다.`)}${place}의 하루가 어떻게 달라질지 함께 나눕니다.`,
              },
              {
                tone: 'practical',
                text: `${ifAny(`${withParticle(quoted, '을/를')} 추진합니다.`)}${name} 후보에게 궁금한 점을 물어봐 주세요.`,
              },
              {
                tone: 'vision',
                text: `${ifAny(`${quoted}에서 ${place}의 다음 10년이 시작됩니다.`)}${name} 후보의 제안을 살펴보고 의견을 들려주세요.`,
              },
            ],
          });
        case 'pdf_strategy':
          return ok({
            ok: true,
            draftLines: [
              pledge ? `${pledge}: 첫해에 시작할 일` : '첫해에 시작할 일',
              '주민과 함께 진행 상황을 점검하는 방법',
              '예산과 일정을 공개하는 방법',
            ],
          });
        case 'quiz':
          // The pledge is the right answer of the quiz, so without one there is no question to
          // ask.
          if (!pledge) return ok({ ok: false });
          return ok({
            ok: true,
            question: `${name} 후보가 먼저 꺼낸 약속은 무엇일까요?`,
            choices: ['해저 도시 건설', '모든 도로 철거', pledge, '달 여행 지원'],
            correctIndex: 2,
          });
        // An unknown or missing kind ends here.
        default:
          return ok({ ok: false });
      }
    }),
  ],
};
