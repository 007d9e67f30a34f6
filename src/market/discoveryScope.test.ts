/*
 * Checks which events fall within a browsed scope. Raw records pass through readEvent first, so
 * the reading of their fields is covered along with the rule. Rows around a town test the
 * distance, rows across the country compare addresses.
 */
import { readEvent } from '@/event/eventRecord';
import { matchesRewardMarketLbsScope } from './discoveryScope';

/**
 * The near event lies 0.0179 degrees of latitude to the north, about 1.99 km, and the far one
 * 0.0181, about 2.01 km, so they sit on either side of the 2 km radius.
 */
const town = {
  isNationwide: false,
  address: '정자동',
  coordinate: { latitude: 37.3661, longitude: 127.1086 },
  radiusKm: 2,
};
const country = { ...town, isNationwide: true };

// 달서구 against 서구 and 광주시 against 광주광역시 show that a shared ending or beginning is no match.
test.each([
  ['near', { ad_latitude: '37.3840', ad_longitude: '127.1086' }, town, true],
  ['far', { ad_latitude: '37.3842', ad_longitude: '127.1086' }, town, false],
  [
    'near, for those who are nearer',
    { ad_latitude: '37.3840', ad_longitude: '127.1086', rm_radius_km: 1 },
    town,
    false,
  ],
  ['far, for those from afar, too', { latitude: 37.3842, longitude: 127.1086, radiusKm: '3' }, town, true],
  ['nowhere', {}, town, false],
  ['everywhere', { rm_location_show_range: 'nationwide' }, town, true],
  ['in Haeundae', { ad_adress: '해운대구 부산광역시 중동' }, { ...country, address: '부산광역시 해운대구' }, true],
  ['in Gangnam', { ad_adress: '서울 강남구 테헤란로 1' }, { ...country, address: '서울특별시' }, true],
  ['in Mapo', { ad_adress: '서울시 마포구 동교로 1' }, { ...country, address: '서울특별시 마포구' }, true],
  ['in Gangneung', { ad_adress: '강원도 강릉시 경강로 1' }, { ...country, address: '강원특별자치도 강릉시' }, true],
  ['in Jeonju', { ad_adress: '전북특별자치도 전주시' }, { ...country, address: '전라북도' }, true],
  ['in Dalseo', { ad_adress: '대구광역시 달서구 1' }, { ...country, address: '대구광역시 서구' }, false],
  ['in the town of Gwangju', { ad_adress: '광주시 오포읍 1' }, { ...country, address: '광주광역시' }, false],
  ['without address', {}, { ...country, address: '부산광역시' }, false],
  ['anywhere', {}, { ...country, address: '전국' }, true],
])('an event %s', (_name, event, scope, inside) =>
  expect(matchesRewardMarketLbsScope(readEvent(event), scope)).toBe(inside),
);
