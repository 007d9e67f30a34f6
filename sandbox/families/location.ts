import { type Family, ok, post, refuse, textOf } from '../family.ts';
import { pointOf } from '../places.ts';
import { addressAt, findPlace } from '../town/gazetteer.ts';

export const family: Family = {
  endpoints: [
    post('reverseGeocodingNaver', ({ body }) => {
      const point = pointOf(body);
      return point ? ok({ adress: addressAt(point) }) : refuse(400, { message: '좌표가 없습니다.' });
    }),
    post('geocodingNaver', ({ body }) => {
      const place = findPlace(textOf(body.address));
      if (!place) return refuse(404, { message: '주소를 찾지 못했습니다.' });
      return ok({ x: String(place.longitude), y: String(place.latitude) });
    }),
    post('setLocation', ({ body }) => (pointOf(body) ? ok({ ok: true }) : refuse(400, { ok: false }))),
  ],
};
