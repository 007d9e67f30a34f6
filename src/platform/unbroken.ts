import type { ReactNode } from 'react';

/**
 * A text whose dates, quotations and percentages stay in one piece with what hangs on them. Phones see to that, but for a
 * dot that a space parts from what it follows.
 */
export const unbroken = (text: string): ReactNode => text.replaceAll(' · ', '\u00a0· ');
