/** A page that came over plain HTTP has no generator. */
export const randomUuid = (): string | undefined => globalThis.crypto?.randomUUID?.();
