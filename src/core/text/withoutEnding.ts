import { REDUCTION } from '@/core/values/money';
import { MAKES_THING, withParticle } from '@/core/values/withParticle';

/** "가을 잔치로 해 주세요", "온드레비아라고 적어 주세요" */
export const AS_TOLD =
  /\s*(?:으로|로|이?라고)\s*(?:(?:해|정해|등록해|넣어|적어|바꿔|고쳐|변경해|수정해|지어|붙여|써)\s*(?:주세요|줘요?|주실래요|줄래요?|요)|할게요|할래요|하겠습니다|하고\s*싶어요|(?:정|바꾸기로\s*|변경)했어요|바꿨어요|바꿀게요|부탁(?:해요|드려요|드립니다))[\s.!]*$/;

/** The 이 of 떡볶이 and 구이 belongs to the name. */
const JOINT = `(?<!구|${MAKES_THING})이`;
/** "라떼라고요" tells a name, and "만원 받을라고요" ends in a verb. */
const SAID = new RegExp(
  String.raw`\s*(?:(?:${JOINT})?(?:[에예][요여]|(?<![을할줄팔])라(?:고|니까)요|라고\s*(?:해요|합니다|불러요))|${JOINT}(?:요|[고구]요?|며)|입니다|인데요?|(?<=다)(?:고|니까)요|(?<=원|${REDUCTION}|반값|%)요)[\s,.!]*$`,
);
/** "온드레비아요", "번개모터스고요", but not "최고요", "가구요" or "해드리려고요". */
const SHORT = /(?:(?<![최보재이빼하려\s]|드리)고|(?<![가야도\s])구)?요[\s,.!]*$/;
/** Behind a consonant a name takes "이고요": "냉장고요" and "받고요" end in it themselves. */
const ENDS_IN_AND = /^(.*[가-힣])[고구]요[\s,.!]*$/;

/** Behind a price, what somebody means to do with it: "7천원에 드리려고요", "20% 할인해 드리고 싶어요". */
const MEANS_TO = new RegExp(
  String.raw`(?<=원|${REDUCTION}|반값|%)(?:에|으로)?\s*(?:해\s?)?(?:(?:드리|하|팔|주|받으)(?:려고\s?(?:요|해요|합니다|하는데요?)|고\s?싶(?:어요|습니다|은데요?))|(?:드릴|할|팔|줄|받을)까\s?(?:해요|합니다|하는데요?))[\s.!]*$`,
);

/** A text without what only tells it to somebody: "매일 굽는 빵입니다". Its verbs stay: "맛있어요". */
export const withoutSaying = (text: string): string => text.replace(MEANS_TO, '').replace(SAID, '');

/** A name without what only makes a sentence of it: "소금빵이에요", "라떼요". */
export function withoutEnding(name: string): string {
  const named = withoutSaying(name);
  if (named !== name) return named;
  const before = ENDS_IN_AND.exec(name)?.[1];
  const isPart = before !== undefined && withParticle(before, '이/가') === `${before}이`;
  return name.replace(isPart ? /요[\s,.!]*$/ : SHORT, '');
}
