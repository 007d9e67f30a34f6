import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import { setImmediate } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import type { CompanyPart } from '@/registration/parts/companyPart';
import type { RegisteredEvent } from '@/registration/submission/registrationOutcome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { dayFromNow } from '../sandbox/records/events.ts';
import { loadCore, logInCore } from './clientCore.ts';
import { ADVERTISER, button, finishRegistration, isAtHome, JEONGJA, logIn, MEMBER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});
mock.method(console, 'warn', () => {});

const loadClient = async () => ({
  ...(await loadCore(world.url())),
  ...(await import('@/core/http/registerEvent')),
  ...(await import('@/advertiser/shopSignup/approve')),
  ...(await import('@/advertiser/shopSignup/loadProfile')),
  ...(await import('@/assistants/hybrid/hybridForm')),
  ...(await import('@/assistants/hybrid/startPreparedEvent')),
  ...(await import('@/menu/loadOwnedKioskMenu')),
  ...(await import('@/registration/submission/submitRegistration')),
  ...(await import('@/companyPromotion/media/loadCompanyProduct')),
  ...(await import('@/companyPromotion/media/makeCompanyMedia')),
  ...(await import('@/companyPromotion/application/picturesToSend')),
  ...(await import('@/registration/parts/companyPart')),
  ...(await import('@/eventForm/formFields')),
  ...(await import('@/eventForm/prefill/loadShopDetails')),
  ...(await import('@/eventForm/offer/chooseKioskMenu')),
  ...(await import('@/registration/drafts/ownedDraft')),
  ...(await import('@/core/storage/eventDraft')),
  ...(await import('@/registration/steps/final/kioskEvent')),
  ...(await import('@/eventForm/flowContext')),
  ...(await import('@/editing/editor/editorCalls')),
  ...(await import('@/event/eventRecord')),
  ...(await import('@/platform/files.memory')),
});
let client: Awaited<ReturnType<typeof loadClient>>;

const PARAMS = { source: 'reward_market' };
const HOURS = { openHour: '09:00', closeHour: '18:00' };
const REACH = {
  category: { name: '음식 & 음료', tag: 'food' },
  locationShowRange: { name: '동네', tag: 'town', radiusKm: 5, radiusConfirmed: true },
};
const PHOTOS = ['file:///1.jpg', 'file:///2.png'];

/** What took the place of all open screens. */
let opened: [route: string, params: Record<string, unknown>][] = [];
const open = (...screen: (typeof opened)[number]) => opened.push(screen);
const navigation = { finishWith: open, push: open, setParams() {}, isFocused: () => true } as unknown as Navigation;

/** What the completion screen is told. */
function registered(): RegisteredEvent {
  assert.equal(opened[0]?.[0], 'EventAddComplete');
  return opened[0]?.[1] as unknown as RegisteredEvent;
}

const submit = (params: EventAddRouteParams = PARAMS) => client.submitRegistration(navigation, params);

/** Reads the dialog that is open and closes it with one of its buttons. */
function readNotice(button = 0): string | undefined {
  const [notice] = client.readAtom(client.noticesState);
  notice?.answer(button);
  return notice?.message;
}

const sends = async () => (await world.calls('registEvent')).length;

beforeEach(async () => {
  // As the built client sees the server that it came from.
  process.env.EXPO_PUBLIC_TEST_API_URL = world.url();
  client ??= await loadClient();
  await world.reset();
  opened = [];
  client.resetForm();
  await client.removeOwnDraft();
  await logInCore(client, ADVERTISER);
  await client.loadShopDetails();
  for (const photo of PHOTOS) client.disk.set(photo, new Blob([photo], { type: 'image/jpeg' }));
  client.writeFields({
    title: '소금빵 한 상자, 갓 구운',
    copywrite: '소금빵, 아침마다 새로 굽습니다.',
    introduce: '아침에 구운 소금빵을 하나 더 드립니다.',
    productName: '소금빵',
    isExceptProduct: false,
    canonicalSubject: {
      subjectType: 'menu',
      subjectId: 'menu-1',
      noticeTopic: null,
      canonicalSubjectKey: 'menu:menu-1',
      normalizedMenuIds: ['menu-1'],
    },
    kioskConfirmedRegularPrice: 3000,
    originPrice: '3000',
    salePercent: '50',
    salePrice: '1500',
    startDate: dayFromNow(0),
    endDate: '2099-12-31',
    ...HOURS,
    ...REACH,
    images: PHOTOS.map((uri) => ({ uri })),
  });
});

test('a registration arrives with its photos, waits for its review, and is gone from the phone', async () => {
  await client.keepOwnDraft(PARAMS);
  assert.equal(await submit(), true);
  const event = registered();
  assert.deepEqual(
    [event.pendingReview, event.reviewQueuePosition, event.registResultCode],
    [true, 1, 'MULTIPART_IMAGE_SUCCESS_PENDING'],
  );
  assert.equal(await (await fetch(String(event.event.pictures[0]))).text(), PHOTOS[0]);
  assert.deepEqual([client.readForm().title, await client.loadOwnDraft()], ['', null]);
});

test('members are told of a drawn picture wherever the event shows it, also after its owner has changed the order', async () => {
  const drawn = { uri: PHOTOS[0] ?? '', kind: 'ai_generated' };
  client.writeFields({ images: [drawn, { uri: PHOTOS[1] ?? '' }] });
  assert.equal(await submit(), true);
  const { rmId } = registered().event;
  assert.ok(rmId);
  const notesOf = async () => {
    const { data } = await client.APIfetch('loadEvent', { rmId, myId: 1003 });
    const { pictures, pictureNotes, cover } = client.readEvent(data);
    return [...pictures.map((address) => pictureNotes[address] ?? ''), cover.note];
  };
  assert.deepEqual(await notesOf(), ['AI 생성 예시 이미지', '', 'AI 생성 예시 이미지']);
  const edited = await client.fetchEditEvent(rmId);
  assert.ok(typeof edited === 'object');
  const [first, second] = edited.saved.pictures;
  assert.ok(first && second);
  for (const { uri } of [first, second]) client.disk.set(uri, new Blob([uri], { type: 'image/jpeg' }));
  const changed = { ...edited.changed, pictures: [second, first] };
  assert.equal(await client.submitEditEvent({ ...edited, changed }), 'done');
  assert.deepEqual(await notesOf(), ['', 'AI 생성 예시 이미지', '']);
});

for (const [name, answer, presses] of [
  ['the first answer is lost', { drop: 'after', times: 1 }, 1],
  ['the gateway is in trouble', { status: 503, times: 1 }, 1],
  ['every answer to the first press is lost', { drop: 'after', times: 4 }, 2],
  ['the server fails', { status: 500, times: 1 }, 2],
  ['the answer to a taken event can’t be read', { body: { success: true }, times: 1 }, 2],
] as const) {
  test(`there is one event when ${name}`, async () => {
    await world.answer('registEvent', answer);
    for (let press = 1; press < presses; press += 1) {
      assert.equal(await submit(), false);
      assert.match(readNotice() ?? '', /네트워크 오류|서버 처리 중|결과를 확인하지 못/);
    }
    assert.equal(await submit(), true);
    assert.equal(readNotice(), undefined, 'the server has what was sent last');
    assert.equal((await world.approve()).approved, 1);
    assert.equal(registered().savedImageCount, 2);
  });
}

test('a registration that its advertiser left behind never becomes the next member’s', async () => {
  const question = world.hold('registEvent');
  const goOn = mock.fn();
  submit().then(goOn, goOn);
  await question.isAsked;
  client.forgetMember();
  await logInCore(client, MEMBER);
  await question.deliver();
  assert.equal(goOn.mock.callCount(), 0);
  assert.deepEqual([await sends(), client.readAtom(client.noticesState)], [1, []]);
});

test('an event whose answers were lost is the same one after a restart', async () => {
  await world.answer('registEvent', { drop: 'after', times: 4 });
  await submit();
  readNotice();
  client.resetForm();
  const draft = await client.loadOwnDraft();
  client.writeFields(client.formOf(draft?.draft));
  assert.equal(await submit(), true);
  assert.equal((await world.approve()).approved, 1);
});

for (const [what, change, told] of [
  ['title', { title: '소금빵 고친 제목' }, /이미 접수되어 있어, 고치기 전 내용으로/],
  ['phone number', { phoneNumber: '01099990000' }, /이미 접수되어 있어, 고치기 전 내용으로/],
  ['closing time', { closeHour: '20:00' }, /이미 접수되어 있어, 고치기 전 내용으로/],
  ['benefit', { benefit: ['커피 한 잔', '', '', '', ''] }, /이미 접수되어 있어, 고치기 전 내용으로/],
  [
    'distance',
    { locationShowRange: { ...REACH.locationShowRange, radiusKm: 1 } },
    /이미 접수되어 있어, 고치기 전 내용으로/,
  ],
  // The event has as many photos as before: nobody can tell which.
  ['photo', { images: [{ uri: PHOTOS[1] }, { uri: 'file:///3.jpg' }] }, /먼저 접수되었다면 고치기 전 내용으로/],
] as const) {
  test(`a ${what} that was corrected after a lost answer is kept, and its advertiser knows which one was taken`, async () => {
    client.disk.set('file:///3.jpg', new Blob(['another'], { type: 'image/jpeg' }));
    client.writeFields({ isInquirePhone: true, phoneNumber: ADVERTISER });
    await world.answer('registEvent', { drop: 'after', times: 4 });
    await submit();
    readNotice();
    const { traceId } = client.readForm();
    client.writeFields(change as Parameters<typeof client.writeFields>[0]);
    assert.equal(await submit(), true);
    assert.match(readNotice() ?? '', told);
    assert.equal(registered().event.title, '소금빵 한 상자, 갓 구운');
    const kept = client.formOf((await client.loadOwnDraft())?.draft);
    assert.deepEqual({ ...kept, ...change }, kept);
    assert.notEqual(kept.traceId, traceId);
  });
}

test('what was corrected before anything had arrived is what the server has, and nothing is left to do', async () => {
  await world.answer('registEvent', { drop: 'before', times: 4 });
  await submit();
  readNotice();
  const { draftId } = client.readForm();
  client.writeFields({ closeHour: '20:00' });
  assert.equal(await submit(), true);
  assert.deepEqual([readNotice(), await client.loadOwnDraft(draftId)], [undefined, null]);
});

test('one draft in two tabs becomes one event, and nobody loses what they changed in the second', async () => {
  await client.keepOwnDraft(PARAMS);
  const draft = client.formOf((await client.loadOwnDraft())?.draft);
  assert.equal(await submit(), true);
  client.writeFields({ ...draft, title: '소금빵 고친 제목' });
  assert.equal(await submit(), true);
  assert.match(readNotice() ?? '', /고치기 전 내용으로 심사됩니다/);
  assert.equal((await world.approve()).approved, 1);
  assert.equal((await client.loadOwnDraft())?.draft.title, '소금빵 고친 제목');
});

test('what another tab has just saved is shown before it is sent', async () => {
  await client.keepOwnDraft(PARAMS);
  const draft = (await client.loadOwnDraft())?.draft;
  const savedAt = new Date(Date.now() + 1000).toISOString();
  const newer = { ...draft, title: '옆 탭에서 고친 제목', savedAt };
  await client.saveTempRewardMarketInfo(client.readAtom(client.idState) ?? '', String(draft?.draftId), newer);
  assert.equal(await submit(), false);
  assert.match(readNotice() ?? '', /확인한 뒤 다시 신청해 주세요/);
  assert.equal(await sends(), 0);
  assert.equal(await submit(), true);
  assert.equal(await sends(), 1);
});

test('two presses send one registration', async () => {
  await world.answer('registEvent', { delayMs: 100 });
  assert.deepEqual(await Promise.all([submit(), submit()]), [true, false]);
  assert.equal(await sends(), 1);
});

test('who is refused reads why, keeps the form, and may register anew', async () => {
  await world.answer('registEvent', { status: 200, body: { success: false, message: '금지된 표현이 있습니다.' } });
  assert.equal(await submit(), false);
  assert.equal(readNotice(), '금지된 표현이 있습니다.');
  assert.equal(client.readForm().title, '소금빵 한 상자, 갓 구운');
  assert.equal(await submit(), true);
  const ids = (await world.calls('registEvent')).map(({ body }) => JSON.parse(String(body.CSRegistEvent)).traceId);
  assert.equal(new Set(ids).size, 2);
});

test('an event that lost its photos on the way is said to have none, and not made twice', async () => {
  const body = { success: true, rmId: 6001, rm_state: 'pending', code: 'MULTIPART_IMAGE_SUCCESS', imageNum: '0' };
  await world.answer('registEvent', { body });
  assert.equal(await submit(), true);
  assert.equal(registered().registResultCode, 'TEXT_ONLY_FALLBACK_SUCCESS_PENDING');
});

test('a draft that is taken up after its event has ended isn’t sent, and the server takes no such event either', async () => {
  client.writeFields({ startDate: dayFromNow(-9), endDate: dayFromNow(-2) });
  assert.equal(await submit(), false);
  assert.equal(readNotice(), '시작일은 오늘 이후로 선택해 주세요.');
  assert.equal(await sends(), 0);

  const form = new FormData();
  const registration = { title: '소금빵', coordinate: JEONGJA, startDate: dayFromNow(-9), endDate: dayFromNow(-2) };
  form.append('CSRegistEvent', JSON.stringify(registration));
  const { status, data } = await client.APIfetchMediaRegistEvent(() => form);
  assert.deepEqual([status, data?.message], [400, '이미 끝난 기간이에요. 이벤트 기간을 다시 정해 주세요.']);
});

test('an event doesn’t go out with fewer photos than its advertiser chose', async () => {
  client.writeFields({ images: [{ uri: 'file:///gone.jpg' }, { uri: PHOTOS[0] }] });
  assert.equal(await submit(), false);
  assert.match(readNotice() ?? '', /2장 중 1장/);
  assert.equal(await sends(), 0);
});

for (const [busyWith, goOn, isSame] of [
  ['their event', () => client.writeFields({ title: '소금빵 두 상자' }), true],
  ['another registration', () => client.resetForm(), false],
] as const) {
  test(`who doesn’t wait for the answer goes on with ${busyWith}`, async () => {
    const answer = world.hold('registEvent');
    const sent = submit();
    await answer.isAsked;
    goOn();
    await answer.deliver();
    assert.equal(await sent, true);
    assert.match(readNotice() ?? '', /^앞서 보낸 신청이 (이미 )?접수되/);
    assert.equal(opened.length, isSame ? 1 : 0);
    assert.equal((await client.loadOwnDraft())?.draft.title === '소금빵 두 상자', isSame);
    await client.removeOwnDraft(String((await client.loadOwnDraft())?.draft.draftId));
  });
}

test('a refusal leads to the step that mends it', async () => {
  client.writeFields({ endDate: '' });
  await submit();
  readNotice(1);
  while (opened.length === 0) await setImmediate();
  assert.equal(opened[0]?.[0], 'EventAdd5');
});

for (const [asked, title] of [
  [{ hybridMode: 'kiosk' }, '소금빵 특별 할인'],
  [{ source: 'server_event_draft_restore' }, '소금빵 10% 할인'],
] as const) {
  test(`the kiosk brings a whole event but for its photos, distance and hours for ${JSON.stringify(asked)}`, async () => {
    client.endRegistration();
    assert.equal(await client.startFromKiosk(PARAMS), false);
    assert.equal(await client.startFromKiosk(asked), true);
    const { kioskConfirmedRegularPrice, salePrice, businessName } = client.readForm();
    assert.deepEqual([kioskConfirmedRegularPrice, salePrice, businessName], [3000, '2700', '정자동빵집']);
    client.writeFields({ locationShowRange: REACH.locationShowRange, images: [{ uri: PHOTOS[0] }] });
    assert.equal(await submit(asked), false);
    readNotice(1);
    while (opened.length === 0) await setImmediate();
    assert.equal(opened.pop()?.[0], 'EventAdd6');
    client.writeFields(HOURS);
    assert.equal(await submit(asked), true);
    assert.equal(registered().event.title, title);
  });
}

test('what a draft lacks comes from the kiosk, and what its advertiser chose stays', async () => {
  const { images, startDate } = client.readForm();
  client.writeFields({ canonicalSubject: null, endDate: '' });
  await client.completeFromKiosk(() => true);
  const form = client.readForm();
  assert.equal(form.canonicalSubject?.subjectId, 'menu-1');
  assert.match(form.endDate, /^\d{4}-\d\d-\d\d$/);
  assert.deepEqual([form.images, form.startDate], [images, startDate]);
});

test('what a shop sells for the first time goes out under its own name, and comes to its kiosk', async () => {
  client.endRegistration();
  const typed = {
    ...client.EMPTY_HYBRID_FORM,
    ...{ name: '무화과 깜빠뉴', description: '무화과를 넣어 하루 동안 천천히 구운 빵입니다.', price: '7000' },
    ...{ startDate: dayFromNow(0), endDate: dayFromNow(7), place: '정자동', target: '동네 주민' },
    ...{ contact: '010-1234-5678', addToKioskMenu: true },
  };
  const { draft } = await client.startPreparedEvent(client.inputOf('manual', typed, { kiosk: null, menu: null }), {
    kiosk: null,
    menu: null,
  });
  client.writeFields({ images: [{ uri: PHOTOS[0] }], ...REACH, ...HOURS, coordinate: JEONGJA, adress: '정자일로 95' });
  assert.equal(await submit({ ...PARAMS, hybridDraft: draft }), true, readNotice());
  const { event } = registered();
  assert.deepEqual([event.isExceptProduct, event.productName], [false, '무화과 깜빠뉴']);
  const menu = await client.loadOwnedKioskMenu();
  assert.match(JSON.stringify(menu?.menuItems), /무화과 깜빠뉴/);
});

test('a company promotion goes out with pictures that were made for its product, and with no others', async () => {
  const { picturesToSend } = client;
  // The rest of it is screens.
  client.joinCompany(async () => ({ picturesToSend }) as CompanyPart);
  const promotion = { ...PARAMS, contentIntent: 'company_promotion', sourceDraftId: 1003 };
  const { title } = client.readForm();
  const subject = await client.loadCompanyProduct(1003);
  const job = { subject, title, retry: false, isWanted: () => true, onProgress: () => {}, onUnreached: () => {} };
  const [made] = await client.makeCompanyMedia(job);
  assert.ok(made?.uri);
  client.disk.set(made.uri, await (await fetch(made.uri)).blob());
  client.writeFields({ images: [made, { uri: PHOTOS[0] }] });
  assert.equal(await submit(promotion), false);
  readNotice();
  client.writeFields({ images: [made], copywrite: '인센티브 광고 패키지로 시작하세요' });
  assert.equal(await submit(promotion), false);
  assert.match(readNotice() ?? '', /홍보 초안으로 바로잡았어요/);
  assert.equal(await submit(promotion), true);
  assert.equal(registered().savedImageCount, 1);
});

test('once approved, other members find the event with its offer', async () => {
  client.writeFields({
    submissionMeta: {
      ...client.readForm().submissionMeta,
      ownerConfirmedFields: { promotionType: 'one_plus_one', benefitAudienceLimit: 30 },
    },
  });
  await submit();
  const rmId = registered().event.rmId ?? 0;
  await logInCore(client, MEMBER);
  const find = async (place: { isNationwide: boolean; coordinate?: typeof JEONGJA } = { isNationwide: true }) => {
    const reply = await client.callServer('loadHomeEventList', place);
    assert.ok(reply.is === 'done');
    return reply.said.events.map(client.readEvent).find((event) => String(event.rmId) === String(rmId));
  };
  assert.deepEqual([await find(), (await client.APIfetch('loadEvent', { rmId })).status], [undefined, 404]);

  await world.approve();
  const { promotionLabel, sale, audienceLimit } = (await find()) ?? {};
  assert.deepEqual([promotionLabel, sale, audienceLimit], ['1+1', 3000, 30]);

  const { latitude, longitude } = JEONGJA;
  const isShownAt = async (km: number) =>
    Boolean(await find({ coordinate: { latitude: latitude + km / 111, longitude }, isNationwide: false }));
  assert.deepEqual([await isShownAt(4.5), await isShownAt(5.5)], [true, false]);
});

test('an event stands where its shop’s owner has put the pin, also within the same address', async () => {
  const corner = { latitude: 37.3702, longitude: 127.1102 };
  const shop = await client.loadEventAdd0AdvertiserProfile();
  assert.ok(shop);
  const consent = { agreed: true, signupPhone: '' };
  const approval = await client.approveAdvertiser({ ...shop, coordinate: corner }, consent, shop);
  assert.equal(approval.is, 'registered');
  assert.deepEqual(await client.loadEventAdd0AdvertiserProfile(), { ...shop, coordinate: corner });

  client.resetForm('businessName', 'adress', 'detailAdress', 'coordinate');
  await client.loadShopDetails();
  await submit();
  const rmId = registered().event.rmId ?? 0;
  await world.approve();
  await logInCore(client, MEMBER);
  assert.deepEqual(client.readEvent((await client.APIfetch('loadEvent', { rmId })).data).coordinate, corner);
});

test('a price that the kiosk has changed since is shown to the owner before anything goes out', async () => {
  client.chooseKioskMenu({ id: 'menu-1', name: '소금빵', unitPrice: 2800 });
  client.writeFields({ salePercent: '50' });
  await submit();
  assert.match(readNotice() ?? '', /‘소금빵’ 가격이 3,000원으로 바뀌어/);
  assert.equal(await sends(), 0);
  await submit();
  assert.deepEqual([registered().event.origin, registered().event.sale], [3000, 1500]);
});

test('members find an event until its last day is over', async () => {
  // It may be a Sunday, or late in the evening.
  const hours = { openHour: '09:00', closeHour: '02:00' };
  const weekend = { isHolidayWeekend: true, weekendOpenHour: hours.openHour, weekendCloseHour: hours.closeHour };
  client.writeFields({ endDate: dayFromNow(0), ...hours, ...weekend });
  await submit();
  const rmId = registered().event.rmId ?? 0;
  await world.approve();
  const isFound = async () => {
    await logInCore(client, MEMBER);
    const reply = await client.callServer('loadHomeEventList', { isNationwide: true });
    return reply.is === 'done' && reply.said.events.some((event) => String(event.rm_id) === String(rmId));
  };
  assert.equal(await isFound(), true);
  // Its last night ends at two.
  mock.timers.enable({ apis: ['Date'], now: Date.now() + 27 * 3_600_000 });
  try {
    assert.equal(await isFound(), false);
    assert.equal(client.readEvent((await client.APIfetch('loadEvent', { rmId })).data).rm_state, 'end');
  } finally {
    mock.timers.reset();
  }
});

test('customers are told the contacts that the shop has chosen, and no others', async () => {
  client.writeFields({
    isInquireChat: false,
    phoneNumber: ADVERTISER,
    email: 'bread@example.com',
    isInquireEmail: true,
  });
  client.writeFields({ hasChatbot: true, isLandlineSelected: true, landlinePhoneNumber: '031-555-0101' });
  await submit();
  const rmId = registered().event.rmId ?? 0;
  await world.approve();
  await logInCore(client, MEMBER);
  const event = client.readEvent((await client.APIfetch('loadEvent', { rmId })).data);
  assert.deepEqual(
    [event.phoneNumber, event.email, event.isInquireChat, event.hasChatbot],
    ['031-555-0101', 'bread@example.com', false, true],
  );
});

const isAt = (page: Page, route: string) => page.waitForURL(new RegExp(`/${route}(\\?|$)`));

/** Fills all nine steps by thumb, sees the preview and applies. */
async function register(title: string): Promise<Page> {
  const page = await world.phone();
  const press = (name: string | RegExp) => button(page, name).last().click();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await press('새 이벤트 등록');
  await press('다음');
  await isAt(page, 'EventAdd2');
  await page.getByLabel('이벤트 제목').filter({ visible: true }).last().fill(title);
  await press('다음');
  await page.getByLabel('할인율', { exact: true }).filter({ visible: true }).last().fill('50');
  await press('다음');
  // The kiosk has proposed a picture.
  await press('사진 수정');
  await finishRegistration(page);
  return page;
}

test('what an advertiser registers, another member finds in the market, visits the shop for, is paid and orders', async () => {
  const title = '갓 구운 소금빵 반값';
  const advertiser = await register(title);
  assert.equal((await world.approve()).approved, 1);
  // The page that has waited for it says so, and so does a chat.
  await advertiser.getByText('이벤트가 승인되었습니다!').waitFor();
  await advertiser.goBack();
  await isAtHome(advertiser);
  await advertiser.getByRole('tab', { name: '채팅' }).click();
  await button(advertiser, '퀼로라 비즈니스').click();
  await advertiser.getByText(`‘${title}’ 심사가 끝나 승인되었어요.`, { exact: false }).last().waitFor();

  const { coordinate: shop } = client.readForm();
  const member = await world.phone({ geolocation: shop || undefined });
  await logIn(member, MEMBER);
  await member.getByRole('tab', { name: '보상마켓' }).click();
  await member.getByText(title).filter({ visible: true }).first().click();
  await button(member, /참여하기$/).click();
  await button(member, '확인').click();
  await button(member, '방문 인증하기').click();
  await member.getByText('방문 인증 성공').waitFor();
  assert.equal((await world.member(MEMBER)).points, 1040);

  await button(member, '확인').click();
  await button(member, '주문판 보기').click();
  await button(member, /소금빵.*1,500원/).click();
  await button(member, '주문 진행').click();
  await member.getByText('장바구니 1개').waitFor();
});
