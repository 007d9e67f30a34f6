/**
 * Builds a new id from `Math.random` on each call, so it needs no crypto and never returns
 * undefined.
 */
export const randomUuid = (): string | undefined => `uuid-in-memory-${Math.random()}`;
