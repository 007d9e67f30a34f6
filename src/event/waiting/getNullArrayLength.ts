import type { Link } from '../promotionLinks';

/** How many inputs the links need. An empty text is an input that the advertiser has opened; only null is none. */
export const getNullArrayLength = (links: readonly Link[]): number => links.findLastIndex((link) => link !== null) + 1;
