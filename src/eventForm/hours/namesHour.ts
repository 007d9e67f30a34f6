import { NATIVE_COUNT } from '@/core/values/numerals';

const HOUR = new RegExp(
  `\\d{1,2}:\\d{2}|정오|자정|(?:\\d|(?<![가-힣])(?:오전|아침|새벽|오후|낮|저녁|밤)?\\s*${NATIVE_COUNT})\\s?시(?![간대계작])`,
);

/** Whether words tell a time of the day, be it readable or not: "평일 2시~5시", "다섯 시부터", but not "24시간". */
export const namesHour = (words: string): boolean => HOUR.test(words);
