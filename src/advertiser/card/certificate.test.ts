/*
 * Checks trade and item through wide labels, line breaks and full-width colons, and the cut at 40
 * characters.
 */
import { parseBizRegTypeAndItem } from './certificate';

test.each([
  ['업태 음식점업 종목 한식', '음식점업', '한식'],
  ['업 태 : 도매 및\t소매업\r\n종 목 ： 커피\r\n발급일', '도매 및 소매업', '커피'],
  ['업태\n도소매\n성명 김하나', '도소매', ''],
  [`업태 ${'가'.repeat(50)}`, '가'.repeat(40), ''],
  ['상호 한빛커피', '', ''],
])('%j names the trade %j and %j', (text, bizRegType, bizRegItem) =>
  expect(parseBizRegTypeAndItem(text)).toEqual({ bizRegType, bizRegItem }),
);
