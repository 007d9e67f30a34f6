import type { PhotoAlbum } from './photoAlbum';

/** Browsers have a folder for downloads. */
export const photoAlbum: PhotoAlbum = {
  mayAdd: async () => true,
  async add(name, photo) {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([photo]));
    link.download = name;
    link.click();
    // The download begins after this.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },
};
