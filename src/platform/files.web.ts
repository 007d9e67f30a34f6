import type { Files } from './files';

export const files: Files = {
  // What a page was given stays readable for as long as the page lives.
  copyToCache: async (uri) => uri,
  async formPart(uri) {
    const answer = await fetch(uri);
    if (!answer.ok) throw new Error('FILE_NOT_FOUND');
    return answer.blob();
  },
};
