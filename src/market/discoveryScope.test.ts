import { readEvent } from '@/event/eventRecord';
import { matchesRewardMarketLbsScope } from './discoveryScope';

const town = {
  isNationwide: false,
  address: '정자동',
  coordinate: { latitude: 37.3661, longitude: 127.1086 },
  radiusKm: 2,
};
const country = { ...town, isNationwide: true };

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
  ['without address', {}, { ...country, address: '부산광역시' }, false],
  ['anywhere', {}, { ...country, address: '전국' }, true],
])('an event %s', (_name, event, scope, inside) =>
  expect(matchesRewardMarketLbsScope(readEvent(event), scope)).toBe(inside),
);
