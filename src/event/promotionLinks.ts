import { isEmptyString } from '@/core/values/read';

type Link = string | null | undefined;

export const isExistLink = (...links: Link[]): boolean => links.some((link) => !isEmptyString(link));

/** How many inputs the links need. An empty text is an input that the advertiser has opened; only null is none. */
export const getNullArrayLength = (links: readonly Link[]): number => links.findLastIndex((link) => link !== null) + 1;
