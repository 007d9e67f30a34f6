/*
 * Puts together the Korean introduction and the quiz question for a candidate from one shared
 * context. A missing slogan or an empty list of pledges gets a general wording, so neither text is
 * left with a gap.
 */
import { withParticle } from '@/core/values/withParticle';
import type { ElectionStoryQuizContext } from '../profile/registrationSnapshot';

function pledgeBlock({ pledgeLines, region }: ElectionStoryQuizContext): string {
  // At most three pledges are listed: five of them give the heading and the first three as
  // bullets.
  if (pledgeLines.length > 0) return ['핵심 공약', ...pledgeLines.slice(0, 3).map((line) => `• ${line}`)].join('\n');
  return `${region}의 교통·복지·일자리 등 생활 밀착 과제를 가장 가깝게 듣고, 실천 가능한 정책으로 답하겠습니다.`;
}

/** A candidate's introduction out of what the promotion says already. */
export function buildLocalCandidateStory(context: ElectionStoryQuizContext): string {
  const { candidateName, region, slogan } = context;
  // Only a real slogan is quoted; the general phrase stands without brackets.
  const phrase = slogan ? `「${slogan}」` : '지역과 함께하는 새로운 변화';
  return [
    `${withParticle(region, '을/를')} 지키고 키워 나갈 ${candidateName} 후보입니다.`,
    `${candidateName} 후보의 홍보 슬로건은 ${phrase}입니다. 유권자 여러분의 목소리를 정책의 중심에 두겠습니다.`,
    pledgeBlock(context),
    '아래 소개를 읽어 보신 뒤, 간단한 참여 퀴즈로 후보의 비전을 함께 확인해 주세요.',
  ].join('\n\n');
}

/** Asks voters whether they have read it. */
export const buildDefaultQuizQuestion = ({ candidateName, slogan }: ElectionStoryQuizContext): string =>
  `위 소개를 읽으셨다면, ${candidateName} 후보${slogan ? '의 핵심 슬로건은' : '가 가장 강조하는 지역 비전은'} 무엇일까요?`;
