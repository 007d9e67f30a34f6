/** Where the code runs; a browser page also knows its own address. */
export const runtime: { native: boolean; pageUrl?: string } = { native: true };
