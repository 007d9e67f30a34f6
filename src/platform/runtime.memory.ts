/**
 * Poses as a browser page at a fixed local address; importers share this one object, so a changed
 * field shows everywhere.
 */
export const runtime: { native: boolean; pageUrl?: string } = { native: false, pageUrl: 'http://localhost:8080/' };
