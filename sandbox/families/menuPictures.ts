/*
 * Offers pictures for a dish: candidates as from a web search, and one drawn as a generator would
 * make it. The candidates' addresses lead back to the photo endpoint at the end, which draws the
 * dish when it is opened.
 */
import type { SCMenuImageCandidates } from '../../src/core/wire/rest/menuPictures.ts';
import { drawDish } from '../pictures/dish.ts';
import { drawPhoto } from '../pictures/photo.ts';
import { type Family, ok, openFile, openPost, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';

/**
 * Used both in the candidates' addresses and in the route that serves them, so the two can't drift
 * apart.
 */
const PHOTOS = 'uploads/dishes';

/** What a picture search finds on the web for a dish. */
function findPhotos({ body, origin }: SandboxRequest<{ readonly menuName?: unknown }>) {
  const name = sentText(body.menuName);
  if (!name) return refuse(400, { ok: false, code: 'MENU_NAME_REQUIRED' });
  const items = ['pexels', 'pixabay', 'pexels', 'pixabay'].map((provider, shot) => {
    // The name is encoded so that a slash or a question mark in it stays part of the name. Shots
    // run from 1 to 4, while providerImageId counts from 0.
    const imageUrl = `${origin}/${PHOTOS}/${encodeURIComponent(name)}?shot=${shot + 1}`;
    const licence = { license: 'source_page_required', attributionRequired: true };
    return { provider, providerImageId: `${provider}-${shot}`, title: name, imageUrl, searchQuery: name, ...licence };
  });
  return ok<Partial<SCMenuImageCandidates>>({ ok: true, items, usePlaceholder: false });
}

/** Each picture is another, as a generator's are. */
let made = 0;

export const family: Family = {
  endpoints: [
    post('merchant/menu-image-candidates', findPhotos),
    openPost('ai/menu-item/image-candidates', findPhotos),
    openPost('ai/image/menu-item', ({ body }) => {
      if (!sentText(body.name)) return refuse(400, { ok: false, code: 'MENU_NAME_REQUIRED' });
      const size = body.requireGeneratedSquare === true ? 1024 : 640;
      // The counter is shared by all requests and rises with each picture; after 15 the drawings
      // start over.
      const imageBase64 = drawPhoto(made++ % 15, size).toString('base64');
      return ok({ ok: true, imageBase64, source: 'dalle3', width: size, height: size });
    }),
    // The public photographs of dishes, too: nothing here asks the outside world.
    openFile(`${PHOTOS}/:name`, ({ params, query }) => ({
      status: 200,
      type: 'image/svg+xml',
      body: drawDish(params.name ?? '', Number(query.shot) || 0),
    })),
  ],
};
