import { createElement, Fragment, type ReactNode } from 'react';

/**
 * Where browsers turn a line that no reader would: within 2027-01-16 and 10:00–20:00, before the 를 of 100%를 and the 에서
 * of ‘홈’에서, 「홈」에서 and (홈)에서, and before the dot of 봄·가을 and 봄 · 가을. A member may write an endless row of numbers, which has to break somewhere.
 */
const PIECES = /(\d[\d:]{0,7}(?:[-–][\d:]{1,8}){1,3}|%[가-힣]|\S[’”」』)][가-힣]|\S ?·)/u;

export function unbroken(text: string): ReactNode {
  const parts = text.split(PIECES);
  if (parts.length === 1 || parts[1] === text) return text;
  // Every second one is a piece.
  const shown = parts.map((part, place) =>
    place % 2 === 1 ? createElement('span', { style: { whiteSpace: 'nowrap' } }, part) : part,
  );
  return createElement(Fragment, null, ...shown);
}
