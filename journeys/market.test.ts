import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import { loadCore } from './clientCore.ts';
import { DEMO_PASSWORD, JEONGJA, MEMBER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});

const loadMarket = async () => ({
  ...(await loadCore(world.url())),
  ...(await import('@/market/merchants/nearbyMerchants')),
  ...(await import('@/event/liveEvents')),
});
let market: Awaited<ReturnType<typeof loadMarket>>;

beforeEach(async () => {
  market ??= await loadMarket();
  await world.reset();
  const login = { email: MEMBER, phone: MEMBER, password: DEMO_PASSWORD };
  const reply = await market.callAsGuest('login', login);
  market.writeAtom(market.tokenState, reply.is === 'done' ? reply.said.accessToken : undefined);
});

const around = (coordinate: typeof JEONGJA | null, regionHint = '') =>
  market.loadNearbySmallShops({ coordinate, isNationwide: false, regionHint });

test('the shops around a place are measured from it, and a partner keeps its reward', async () => {
  const near = await around(JEONGJA, '정자동');
  assert.ok(near.ok);
  assert.ok(near.shops.length >= 120);
  assert.equal(near.total, near.shops.length);
  assert.ok(near.shops.every((shop) => (shop.airDistanceMeters ?? Number.NaN) <= 3000));
  const bakery = near.shops.find((shop) => shop.businessName === '정자동빵집');
  assert.deepEqual(
    [bakery?.isRegistered, bakery?.rm_state, bakery?.reward_type, bakery?.reward_point, bakery?.openHour],
    [true, 'run', 'visit', 40, '08:00'],
  );
});

test('the whole country has shops everywhere, with or without a position', async () => {
  for (const coordinate of [JEONGJA, null]) {
    const all = await market.loadNearbySmallShops({ coordinate, isNationwide: true, regionHint: '전국' });
    assert.ok(all.ok);
    assert.deepEqual(new Set(all.shops.map(({ cityName }) => cityName)).size, 10);
  }
});

test('every failure is an answer', async () => {
  const unavailable = { code: 'SOURCE_UNAVAILABLE', ok: false, sourceStatus: 'source_unavailable' };
  await world.answer('loadNearbySmallShops', { status: 503, body: unavailable });
  await world.answer('loadNearbySmallShops', { status: 500 });
  await world.answer('loadNearbySmallShops', { drop: 'before' });
  await world.answer('loadNearbySmallShops', { body: { ok: true, searchItems: [{ businessName: '어딘가' }] } });
  await world.answer('loadNearbySmallShops', { body: { ok: true, searchItems: [] } });
  const sources = [];
  for (let call = 0; call < 5; call++) {
    const result = await around(JEONGJA);
    sources.push(result.ok ? result.shops.length : result.source);
  }
  // Records of which none can be trusted are no shops, and no empty town either.
  const expected = ['source_unavailable', 'shop_unavailable', 'shop_unavailable', 'source_unavailable', 0];
  assert.deepEqual(sources, expected);

  const calls = (await world.calls('loadNearbySmallShops')).length;
  assert.deepEqual(await around(null), { ok: false, source: 'shop_unavailable' });
  assert.equal((await world.calls('loadNearbySmallShops')).length, calls);
});

test('live events come with all that a card shows, down to the picture', async () => {
  const events = await market.loadLiveEvents({ myId: 1001 });
  assert.ok(events.length >= 20);
  for (const event of events) {
    assert.ok(event.title && event.businessName && event.startDate && event.endDate);
    const picture = await fetch(event.cover.address ?? '');
    assert.equal(picture.headers.get('content-type'), 'image/svg+xml');
  }
  await market.APIfetch('changeEventFavor', { rmId: Number(events[3]?.rmId) });
  const marked = (await market.loadLiveEvents({ myId: 1001 })).filter(({ isFavor }) => isFavor);
  assert.deepEqual(
    marked.map(({ rmId }) => rmId),
    [events[3]?.rmId],
  );
  const community = await market.loadLiveEvents({ myId: 1001, community: true });
  assert.deepEqual(community.map(({ communityType }) => communityType).sort(), ['company', 'festival', 'meeting']);

  await world.answer('loadHomeEventList', { body: { success: false, eventList: [] } });
  await assert.rejects(market.loadLiveEvents({ myId: 1001 }), { message: 'live_events_unavailable' });
});
