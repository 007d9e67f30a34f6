/** What a caught failure says of itself; empty when it isn't an error. */
export const messageOf = (failure: unknown): string => (failure instanceof Error ? failure.message : '');
