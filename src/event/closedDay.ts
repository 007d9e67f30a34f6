import { IS } from '@/core/text/polite';
import type { EventPageModel } from './eventRecord';

const CLOSED = new RegExp(
  String.raw`(?:쉽니다|쉬어요|쉽니당|쉬겠습니다|쉴게요|문을? (?:닫습니다|닫아요|안 열어요)|휴무|휴업|휴점)(?:일)?(?:\s?(?:입니다|${IS}|합니다|해요|안내|공지|알림))?[\s.!~]*$`,
);

/** Whether news tell that a shop is closed: nobody takes part in that, at whatever hour. */
export const tellsClosedDay = (title: string): boolean => CLOSED.test(title);

/** The same of an event as members read it. */
export const isClosedDay = ({ isCommunity, title }: Pick<EventPageModel, 'isCommunity' | 'title'>): boolean =>
  isCommunity && tellsClosedDay(title);
