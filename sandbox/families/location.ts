/*
 * Turns points into addresses and addresses into points, and draws the events around a point on a
 * map. Every endpoint reads its input through pointOf or sentText first. setLocation only checks
 * that the body holds a point and stores nothing.
 */
import { eventsAround, NEAR_KM } from '../records/marketEvents.ts';
import { pointOf } from '../records/places.ts';
import { type Family, ok, openGet, post, refuse, sentText } from '../server/family.ts';
import { addressAt, findPlace, searchAddresses } from '../town/gazetteer.ts';
import { mapAround } from '../town/nearbyMap.ts';

/** What a map shows that has just been opened. */
const FIRST_ZOOM = 14;

export const family: Family = {
  endpoints: [
    post('reverseGeocodingNaver', ({ body }) => {
      const point = pointOf(body);
      return point ? ok({ adress: addressAt(point) }) : refuse(400, { message: '좌표가 없습니다.' });
    }),
    post('geocodingNaver', ({ body }) => {
      const place = findPlace(sentText(body.address));
      if (!place) return refuse(404, { message: '주소를 찾지 못했습니다.' });
      // x is the longitude and y the latitude, both as text; swapping them would move the place.
      return ok({ x: String(place.longitude), y: String(place.latitude) });
    }),
    post('searchPostalAddress', ({ body }) => ok({ addresses: searchAddresses(sentText(body.keyword)) })),
    openGet('map/nearby-markers', ({ query, db }) => {
      const from = pointOf({ latitude: query.lat, longitude: query.lng });
      if (!from) return refuse(400, { message: '좌표가 없습니다.' });
      // The page leads on to the market, which has to hold what it promises.
      const radiusKm = Math.min(Number(query.radiusKm) || 2, NEAR_KM);
      const limit = Number(query.limit) || 100;
      // The radius is 2 km if none or zero was asked for, and never more than NEAR_KM: a request
      // for a larger one is cut down to it.
      const events = eventsAround(db, { coordinate: from }, radiusKm);
      const zoom = Number(query.zoom) || FIRST_ZOOM;
      // radiusKm stands last, so the answer names the radius that was really used, not the one
      // asked for.
      return ok({ ...mapAround({ from, radiusKm, limit, zoom }, events), radiusKm });
    }),
    post('setLocation', ({ body }) => (pointOf(body) ? ok({ ok: true }) : refuse(400, { ok: false }))),
  ],
};
