import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import type { RegisteredEvent } from '@/registration/submission/registrationOutcome';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { loadCore, logInCore } from './clientCore.ts';
import { FRIEND, MEMBER, openWorld } from './world.ts';

const world = openWorld();
for (const level of ['log', 'warn'] as const) mock.method(console, level, () => {});

const loadClient = async () => ({
  ...(await loadCore(world.url())),
  ...(await import('@/advertiser/shopSignup/approve')),
  ...(await import('@/advertiser/shopSignup/loadProfile')),
  ...(await import('@/advertiser/shopSignup/review')),
  ...(await import('@/registration/form/formFields')),
  ...(await import('@/registration/form/loadShopDetails')),
  ...(await import('@/registration/submission/submitRegistration')),
  ...(await import('@/event/eventRecord')),
});

const EVENT = {
  title: '떡볶이 함께 만들어요',
  introduce: '매주 토요일에 동네 분들과 떡볶이를 만듭니다.',
  isExceptProduct: true,
  ...{ name: '떡볶이 교실', target: '누구나', method: '가게로 오세요', host: '하늘분식', organizer: '하늘분식' },
  ...{ startDate: '2026-01-01', endDate: '2099-12-31', openHour: '09:00', closeHour: '18:00' },
  category: { name: '음식 & 음료', tag: 'food' },
  locationShowRange: { name: '동네', tag: 'town', radiusKm: 5, radiusConfirmed: true },
};

test('a shop stands where its owner has put the pin: on their next phone, after a correction, and with its events', async () => {
  process.env.EXPO_PUBLIC_TEST_API_URL = world.url();
  const client = await loadClient();
  const consent = { agreed: true, signupPhone: '' };
  await logInCore(client, MEMBER);
  const pin = { latitude: 37.3702, longitude: 127.1102 };
  const shop = {
    ...client.NO_VALUES,
    businessName: '하늘분식',
    address: '경기도 성남시 분당구 정자로 5',
    coordinate: pin,
  };
  assert.equal((await client.approveAdvertiser(shop, consent)).is, 'registered');
  const told = await client.loadEventAdd0AdvertiserProfile();
  assert.deepEqual(told?.coordinate, pin);

  const corner = { ...pin, latitude: 37.3706 };
  const corrected = { ...told, coordinate: corner, detailAddress: '2층' };
  assert.equal((await client.approveAdvertiser(corrected, consent, told)).is, 'registered');

  await client.loadShopDetails();
  assert.partialDeepStrictEqual(client.readForm(), { detailAdress: '2층', coordinate: corner });
  client.writeForm(EVENT);
  let registered: RegisteredEvent | undefined;
  const finishWith = (_route: string, event: RegisteredEvent) => {
    registered = event;
  };
  const navigation = { finishWith, push() {}, setParams() {}, isFocused: () => true } as unknown as Navigation;
  assert.equal(await client.submitRegistration(navigation, { source: 'reward_market' }), true);
  await world.approve();
  await logInCore(client, FRIEND);
  const { data } = await client.APIfetch('loadEvent', { rmId: registered?.event.rmId ?? 0 });
  assert.deepEqual(client.readEvent(data).coordinate, corner);
});
