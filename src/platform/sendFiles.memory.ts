/**
 * Hands the request to the global `fetch` unchanged, so a replaced `fetch` sees it too.
 */
export const sendFiles = (url: string, options: RequestInit): Promise<Response> => fetch(url, options);
