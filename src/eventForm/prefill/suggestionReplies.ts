/*
 * Turns the server's replies to requests for titles, introductions and feature texts into plain
 * strings, and words a feature text from the form alone. A reply given as a string is parsed
 * first, then its possible places are searched in a fixed order. Unusable shapes end as an empty
 * string or list, so callers test for emptiness.
 */
import { parseBody } from '@/core/http/answer';
import { wonOf, wonText } from '@/core/values/money';
import { isRow, readRecord, readRows } from '@/core/values/read';
import type { RegistrationForm } from '../formFields';
import { shownRate } from '../offer/discountRate';

const words = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

const messageIn = (choice: unknown): string => words(readRecord(choice, 'message')?.content);

/**
 * The first non-empty reading wins: the string itself, then its chat message, `title` and `text`.
 */
const titleIn = (item: unknown): string =>
  words(item) || (isRow(item) ? messageIn(item) || words(item.title) || words(item.text) : '');

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** The titles of a reply, each once. The model behind the server answers in several forms. */
export function normalizeRecommendTitleResponse(answer: unknown): string[] {
  const reply = typeof answer === 'string' ? parseBody(answer) : answer;
  const places = isRow(reply)
    ? [listOf(reply.candidates), listOf(reply.recommendTitle), [reply.title]]
    : [listOf(reply)];
  // `titleIn` trims before the Set compares, so ' 소금빵 반값 ' and '소금빵 반값' count as one title.
  const titles = places.map((items) => [...new Set(items.map(titleIn).filter(Boolean))]);
  // Places are never merged: usable `candidates` hide whatever `recommendTitle` holds.
  return titles.find((found) => found.length > 0) ?? [];
}

function extractText(answer: unknown, ...names: string[]): string {
  const reply = typeof answer === 'string' ? parseBody(answer) : answer;
  if (!isRow(reply)) return '';
  // Only the first that is there counts: behind an empty text, "message" tells how the call went.
  const written = words(names.map((name) => reply[name]).find((value) => value != null));
  // Chat choices count only when the named text is blank, those at the top before those under
  // `data`.
  return written || messageIn(readRows(reply, 'choices')[0]) || messageIn(readRows(reply.data, 'choices')[0]);
}

export const extractIntroduceFromPayload = (answer: unknown): string =>
  extractText(answer, 'recommendIntroduce', 'introduce', 'message', 'result', 'text');

export const extractCopywriteFromPayload = (answer: unknown): string =>
  extractText(answer, 'recommendCopywrite', 'message', 'result', 'text');

type Offer = Pick<RegistrationForm, 'productName' | 'salePercent' | 'salePrice'>;

/** What can be said of an offer without any help. */
export function plainFeatureCopy({ productName, salePercent, salePrice }: Offer): string {
  const percent = shownRate(salePercent);
  const price = wonOf(salePrice);
  const saving = percent ? `${percent}% 할인` : '등록된 혜택';
  // Without a price the whole clause goes, comma included, so the sentence still reads well.
  const payment = price ? `, 결제 예상 금액 ${wonText(price)}` : '';
  const offer = `${productName.trim() || '승인 상품'} ${saving}${payment}`;
  return `${offer}. 참여 방법은 이벤트 페이지에서 확인하세요.`;
}
