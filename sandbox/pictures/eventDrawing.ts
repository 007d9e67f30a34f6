import { FIRST_EVENT_ID, OFFERS } from '../town/offers.ts';
import { drawPicture } from './scene.ts';

/** The drawing of a demonstration event, by its key and the number behind it. */
export function drawingByName(name: string): string | undefined {
  const [key, view, ...others] = name.replace(/\.\w+$/, '').split('_');
  if (others.length > 0) return undefined;
  const index = OFFERS.findIndex((_, place) => `event${FIRST_EVENT_ID + place}` === key);
  const offer = OFFERS[index];
  return offer && drawPicture(offer.picture, index, Number(view) || 1);
}
