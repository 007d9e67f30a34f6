import { isMissing } from '@/core/values/read';

/** As many rows as it takes to show every benefit: nothing that can't be seen is published. */
export const rowsNeeded = (benefits: string[]): number =>
  Math.max(1, benefits.findLastIndex((benefit) => !isMissing(benefit)) + 1);

export const withBenefit = (benefits: string[], row: number, text: string): string[] =>
  benefits.map((benefit, place) => (place === row ? text : benefit));

/** Those behind it move up. */
export const withoutBenefit = (benefits: string[], row: number): string[] => [
  ...benefits.filter((_, place) => place !== row),
  '',
];
