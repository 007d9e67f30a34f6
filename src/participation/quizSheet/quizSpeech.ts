import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { wonText } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import type { EventPageModel } from '@/event/eventRecord';
import { t } from '@/ui/copy/t';
import { productLine, rangeWord } from './learningMedia';

export const WRONG_ANSWER_NARRATION =
  '오답이에요. 괜찮아요. 방금 들은 메뉴와 혜택을 잠깐 떠올려 보세요. 잠시 후 다른 문제로 다시 도전할게요.';

export function introductionNarration(event: EventPageModel): string {
  const shop = withParticle(event.businessName || '이 매장', '은/는');
  const offer = `${shop} ${rangeWord(event)} 범위에서 ${event.title} 이벤트를 안내합니다.`;
  return `이벤트 안내입니다. ${offer} ${productLine(event)}`;
}

/** Reads the question out; one that only names what to pick is put into words. */
export function questionNarration(question: string, subjectName: string, isFirst: boolean, isPreview: boolean): string {
  const opening = isFirst ? '퀴즈입니다. ' : isPreview ? '다시 풀어보세요. ' : '';
  return opening + (question || `${withParticle(subjectName, '을/를')} 맞춰 주세요.`);
}

/** Names points only when some were paid. */
export function rewardNarration(paidPoints: number): string {
  const paid = paidPoints > 0 ? `${paidPoints}포인트가 적립되었습니다.` : '';
  return ['정답입니다.', '축하합니다.', paid].filter(Boolean).join('\n');
}

export const PREVIEW_REWARD_NARRATION = `정답입니다. ${EVENT_REWARD_INFO.USER_GET_POINT} 포인트 적립했어요. 미리보기에서는 실제 포인트가 지급되지 않습니다.`;

/** What is said of points that are held back. Only elections do so, and most say no more about it. */
export const heldReward = (message: string): string => message || t('RM_ELECTIONLIST_C5CA7F39');

const LONGEST_SPOKEN_COPY = 85;
const SERVICE_NAME = /퀼로라|quillora/i;
const SERVICE_COPY = /인센티브 패키지|Pay 퀼로라페이|광고주 등록/;

/** The first sentence that is short enough to listen to. Copy that sells the service itself belongs to the service alone. */
function spokenCopy(copy: string, name: string): string {
  if (SERVICE_COPY.test(copy) && !SERVICE_NAME.test(name)) return '';
  const sentence = copy.split(/(?<=[.!?。])\s+/).find((part) => part.length <= LONGEST_SPOKEN_COPY);
  // Copy often ends without a mark, and the voice would run on.
  return sentence?.replace(/[^.!?。]$/, '$&.') ?? '';
}

/** Introduces a menu in one go, in one of three openings. */
export function buildMenuPreviewNarration(event: EventPageModel, variant = 0): string {
  const name = normalizeText(event.productName) || normalizeText(event.title) || '이번 이벤트';
  const openers = [
    `오늘 소개할 ${event.communityType === 'company' ? '제품은' : '메뉴는'} ${name}입니다.`,
    `${name}, 이번 행사에서 만나보세요.`,
    `이번 행사의 주인공, ${withParticle(name, '을/를')} 소개합니다.`,
  ];
  const { origin, sale, isExceptProduct } = event;
  const price = sale ? wonText(sale) : origin && sale === 0 && '무료';
  return [
    openers[Math.abs(variant) % openers.length],
    spokenCopy(normalizeText(event.copywrite) || normalizeText(event.introduce), name),
    !isExceptProduct && price && `행사 가격은 ${price}입니다.`,
    `소개를 확인한 뒤 네 가지 보기에서 정답을 골라 주세요. 적립 조건을 충족하면 ${POINT_PER_PARTICIPANT}포인트를 받을 수 있습니다.`,
  ]
    .filter(Boolean)
    .join(' ');
}
