/**
 * Reads the address once, as the module loads: `pageUrl` doesn't follow later navigation, and is
 * undefined where there is no `location`.
 */
export const runtime: { native: boolean; pageUrl?: string } = { native: false, pageUrl: globalThis.location?.href };
