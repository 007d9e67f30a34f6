/**
 * Draws one random id when loaded and answers with it from then on.
 */
const id = `phone-in-memory-${Math.random()}`;

export const installationId = async (): Promise<string | null> => id;
