/** The phone's fetch is native code: the machine's own stands in for it, once the preset has put its own there. */
const { fetch, FormData, Headers, Request, Response, URL, URLSearchParams, AbortController, AbortSignal } = globalThis;
const ownNetwork = { fetch, FormData, Headers, Request, Response, URL, URLSearchParams, AbortController, AbortSignal };
Object.assign(globalThis, { ownNetwork });
