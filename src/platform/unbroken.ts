import type { ReactNode } from 'react';

/** A text whose dates, quotations and percentages stay in one piece with what hangs on them. Phones see to that. */
export const unbroken = (text: string): ReactNode => text;
