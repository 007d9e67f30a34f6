import type { PhotoAlbum } from './photoAlbum';

/** What was added, and whether the member allows it. */
export const album = { names: [] as string[], allowed: true };

export const photoAlbum: PhotoAlbum = {
  mayAdd: async () => album.allowed,
  add: async (name) => {
    album.names.push(name);
  },
};
