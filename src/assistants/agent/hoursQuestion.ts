import { isRemark } from '@/core/text/remark';
import { REDUCTION } from '@/core/values/money';
import { readAnswer } from '@/eventForm/offer/answer';
import { daysSaidIn, withoutDays } from '@/eventForm/period/saidPeriod';
import { clausesOf } from '../said/clauses';
import { isHoursAlone } from '../said/hours';
import { replyOf } from './eventSentence';
import type { Talk } from './talk';

const ANSWERS = ['영업시간', '할인 시간'];

/** "영업시간이요", "가게 문 여는 시간이에요" */
const MEANS_SHOP = /영업|가게|매장|문\s?(?:여|열)|장사|오픈/;
/** "할인 시간이요", "그 시간에만 그 가격이에요" */
const MEANS_DISCOUNT = new RegExp(`${REDUCTION}|특가|이벤트|행사|가격|시간에?만|[그이]\\s?때만`);
/** Another clause tells whose they are: "평일 10시부터 9시까지, 주말은 쉬어요". */
const SPEAKS_OF_SHOP = /\d시|영업|휴무|쉬|쉽니다|[열닫]어요/;
const WHOSE = '영업시간인가요, 할인 시간인가요?';
const ASKED = new RegExp(`^「(.+)」, ${WHOSE.replace('?', '')}`);

/** Whose hours were said beside a price: customers would come for it in vain, or find the shop closed. */
export function createHoursQuestion(tell: Talk['tell']) {
  let hours = '';
  let asked = 0;
  let isOpen = false;

  return {
    /** Keeps the hours of a sentence until their owner says whose they are, and answers all else that it says. */
    keepFrom(sentence: string): string {
      const clauses = clausesOf(sentence);
      const found = clauses.find((clause) => isHoursAlone(withoutDays(clause)));
      const others = clauses.filter((clause) => clause !== found);
      if (!found || others.some((clause) => SPEAKS_OF_SHOP.test(clause))) return sentence;
      hours = readAnswer(withoutDays(found)).words;
      asked = 0;
      // "내일부터 일요일까지 11시부터 2시까지요" tells the days as well.
      return [...others, daysSaidIn(found)].filter(Boolean).join(' ').replace(/,$/, '');
    },
    /** False where nothing is to be asked. */
    ask(): boolean {
      isOpen = hours !== '';
      if (!isOpen) return false;
      asked += 1;
      tell(`「${hours}」, ${WHOSE}`, ANSWERS);
      return true;
    },
    /** The answers to this question, which is open again; none where it is another one. */
    resume(question: string): readonly string[] {
      hours = ASKED.exec(question)?.[1] ?? '';
      isOpen = hours !== '';
      return isOpen ? ANSWERS : [];
    },
    /** The hours with what an answer says of them; null where nobody was asked, or they have said something else first. */
    take(answer: string): { hours: string; isOf: 'shop' | 'discount' | 'unclear' } | null {
      if (!isOpen) return null;
      isOpen = false;
      const [isShop, isDiscount] = [MEANS_SHOP.test(answer), MEANS_DISCOUNT.test(answer)];
      const isOf = isShop === isDiscount ? 'unclear' : isShop ? 'shop' : 'discount';
      if (isOf === 'unclear' && asked < 2 && replyOf(answer) === 'other' && !isRemark(answer)) return null;
      const said = isOf === 'shop' ? hours.replace(/만$/, '') : hours;
      hours = '';
      return { hours: said, isOf };
    },
  };
}
