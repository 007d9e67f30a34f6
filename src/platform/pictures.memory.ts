import type { PickOptions, Picture, PictureSource, Pictures } from './pictures';

/** What the member picks next, what they allow, and what the picker was asked for. */
export const gallery = {
  pictures: [] as Picture[],
  allowed: true,
  leftOver: [] as Picture[],
  opened: [] as { source: PictureSource; options?: PickOptions }[],
};

export const pictures: Pictures = {
  mayUse: async () => gallery.allowed,
  pick: async (source, options) => {
    gallery.opened.push({ source, options });
    return gallery.pictures;
  },
  leftOver: async () => gallery.leftOver.splice(0),
};
