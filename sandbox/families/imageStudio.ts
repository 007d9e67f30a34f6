/*
 * Rates and retouches a sent photo and writes captions for a menu. The photo endpoints open the
 * picture with openPhoto first and share one refusal when that fails. An enhanced picture is kept
 * under a fresh name in studio/, from where the file endpoint shows it again.
 */
import { randomUUID } from 'node:crypto';
import { openPhoto, ratePhoto, retouchPhoto } from '../pictures/retouch.ts';
import { createPhotos, keepBytes, showPhoto } from '../records/photos.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';

const unreadable = refuse(422, { ok: false, message: '사진을 읽을 수 없습니다.' });

export const family: Family = {
  seed: createPhotos,
  endpoints: [
    post('ai/image/analyze', async ({ body }) => {
      const photo = await openPhoto(sentText(body.imageUri));
      if (!photo) return unreadable;
      const { brightness, contrast, sharpness, noise } = ratePhoto(photo);
      // Noise counts against the photo, so it enters as 1 - noise. Brightness 0.8, contrast 0.6,
      // sharpness 0.7 and noise 0.1 give 3.0 / 4 = 0.75, which needs no enhancement; with noise
      // 0.5 it is 0.65, below the limit of 0.7.
      const qualityScore = (brightness + contrast + sharpness + 1 - noise) / 4;
      return ok({
        ok: true,
        dimensions: photo.sentSize,
        format: 'jpg',
        qualityScore,
        brightnessScore: brightness,
        contrastScore: contrast,
        sharpnessScore: sharpness,
        noiseScore: noise,
        needsEnhancement: qualityScore < 0.7,
        confidence: 0.9,
      });
    }),
    post('ai/image/enhance', async ({ body, db, origin }) => {
      const started = Date.now();
      const photo = await openPhoto(sentText(body.imageUri));
      if (!photo) return unreadable;
      const enhanced = await retouchPhoto(photo);
      // The slow retouching is awaited above; storing and answering wait in this function until it
      // is called. The time reported therefore runs up to that call.
      return () => {
        const name = `studio/${randomUUID()}.jpg`;
        keepBytes(db, name, 'image/jpeg', enhanced);
        return ok({
          ok: true,
          enhancedImageUrl: `${origin}/uploads/${name}`,
          confidence: 0.9,
          processingTimeMs: Date.now() - started,
        });
      };
    }),
    openFile('uploads/studio/:name', ({ db, params }) => showPhoto(db, `studio/${params.name}`)),
    post('ai/menu/generate-caption', ({ body }) => {
      const title = sentText(body.menuName);
      if (!title) return refuse(400, { ok: false, message: '메뉴명이 없습니다.' });
      // The shop's name is optional: without one the sentence starts at the order itself, with no
      // stray particle in front.
      const shop = sentText(body.storeName);
      const feature = `${shop ? `${shop}에서 ` : ''}주문받고 바로 준비해 드려요`;
      return ok({ ok: true, title, feature, confidence: 0.9 });
    }),
    post('ai/image/analyze-caption-placement', async ({ body }) =>
      (await openPhoto(sentText(body.imageUri)))
        ? ok({ ok: true, recommendedLayout: 'bottom', textReadabilityScore: 0.8, confidence: 0.8 })
        : unreadable,
    ),
  ],
};
