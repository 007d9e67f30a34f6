type Answer = Pick<Response, 'status' | 'text'> & { headers: Pick<Headers, 'get'> };

/**
 * Sends a request as `fetch` does, with the files of its form read from where they lie: a phone's `fetch` gathers them
 * all in memory first, which many photos don't fit into.
 */
export function sendFiles(url: string, { method = 'POST', headers, body, signal }: RequestInit): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers ?? {})) request.setRequestHeader(name, String(value));
    request.onload = () =>
      resolve({
        status: request.status,
        headers: { get: (name) => request.getResponseHeader(name) },
        text: async () => request.responseText,
      });
    request.onerror = () => reject(new TypeError('no answer'));
    request.onabort = request.onerror;
    signal?.addEventListener('abort', () => request.abort());
    request.send(body as FormData);
  });
}
