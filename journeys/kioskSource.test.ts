import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import type { OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { loadCore, logInCore } from './clientCore.ts';
import { ADVERTISER, openWorld } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});

const loadIntake = async () => ({
  ...(await loadCore(world.url())),
  ...(await import('@/kiosk/intake/kioskIntakeSource')),
  ...(await import('@/kiosk/intake/requestKioskSourceAnalysis')),
  ...(await import('@/kiosk/intake/orderboardWorkflow')),
  ...(await import('@/kiosk/intake/saveKioskSourceDraft')),
  ...(await import('@/kiosk/intake/photoOrderboardEvent')),
  ...(await import('@/kiosk/intake/menuCandidates')),
  ...(await import('@/kiosk/intake/prepareOwnedMenuImage')),
  ...(await import('@/core/http/callServer')),
  ...(await import('@/core/http/saidOrFail')),
  ...(await import('@/kiosk/loadKioskSourceDraft')),
  ...(await import('@/kiosk/customer/catalogue')),
  ...(await import('@/kiosk/readKioskItem')),
  ...(await import('@/menuMaking/review/approveMenu')),
  ...(await import('@/menuMaking/review/reviewedMenu')),
  ...(await import('@/platform/files.memory')),
});
let client: Awaited<ReturnType<typeof loadIntake>>;

const OWNER = { ownerId: 1003, environment: 'test' } as const;

beforeEach(async () => {
  // As the built client knows of the local server.
  process.env.EXPO_PUBLIC_MAKES_MENU_IMAGES = 'true';
  client ??= await loadIntake();
  await world.reset();
  await logInCore(client, ADVERTISER);
});

const read = (domain: string) =>
  client.requestKioskSourceAnalysis(client.normalizeKioskIntake({ type: 'domain', domain }), OWNER);

test('a merchant makes an order board of a web site, gives a menu another photo, and finds all of it again', async () => {
  const first = client.prepareFirstDomainDraft(await read('cafe.quillora.example')) as OrderboardWorkflowDraft;
  assert.deepEqual(
    first.menus.map(({ name }) => name),
    ['아메리카노', '느티 라떼', '말차 크림 라떼', '당근케이크'],
  );
  const reviewed = await client.saveKioskSourceDraft(client.confirmKioskReview(first, 3), OWNER);
  const finished = await client.saveKioskSourceDraft(client.confirmKioskReview(reviewed, 4), OWNER);
  assert.equal(finished.serverDraftId, reviewed.serverDraftId);

  client.disk.set('file:///latte.jpg', new Blob(['a photo'], { type: 'image/jpeg' }));
  const menus = finished.menus.map((menu, place) => (place === 1 ? { ...menu, imageUrl: 'file:///latte.jpg' } : menu));
  const { serverDraftId } = await client.saveKioskSourceDraft({ ...finished, menus }, OWNER);
  assert.ok(serverDraftId);

  const kept = await client.loadKioskSourceDraft(serverDraftId, OWNER);
  const photo = await fetch(kept.menus[1]?.imageUrl ?? '');
  assert.equal(await photo.text(), 'a photo');
  const event = client.preparePhotoOrderboardEventDraft(kept, { ownerId: 1003, expectedDraftId: serverDraftId });
  assert.equal(event.title, '아메리카노 메뉴 소개');
});

test('a site that holds a whole town asks for a choice, and one that nobody can read is refused', async () => {
  const many = client.prepareFirstDomainDraft(await read('town.quillora.example'));
  assert.equal(many.status, 'AWAITING_MENU_SELECTION');
  await assert.rejects(read('nobody.quillora.example'), /SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED/);
});

test('a flyer is read for its menus, or waits until its facts are confirmed', async () => {
  const flyer = await (await fetch(`${world.url()}/sample-flyers/menu.pdf`)).blob();
  client.disk.set('file:///flyer.pdf', flyer);
  const assets = [{ uri: 'file:///flyer.pdf', mimeType: 'application/pdf', size: flyer.size }];
  const readFlyer = (workflowTarget?: string) =>
    client.requestKioskSourceAnalysis(client.normalizeKioskIntake({ type: 'pdf', assets, workflowTarget }), OWNER);
  const { menuItems } = await readFlyer('menu_ocr');
  assert.deepEqual([menuItems.length, menuItems[1]?.name, menuItems[1]?.price], [4, '느티 라떼', 5500]);
  const { message } = await readFlyer();
  assert.match(message ?? '', /내용 요약 단계의 미확인 내용/);
});

async function readBoard(name: string) {
  const form = new FormData();
  form.append('photo', await (await fetch(`${world.url()}/sample-boards/${name}.png`)).blob(), 'menu-source.jpg');
  const reply = await client.callServer('merchant/kiosk-source/photo', form);
  return client.saidOrFail(reply, 'unread').menuItems ?? [];
}

test('a board whose prices stand in a column of their own, or change from day to day, loses no dish', async () => {
  const written = async (name: string) =>
    (await readBoard(name)).map(({ name: dish, priceText }) => `${dish} ${priceText}`);
  assert.deepEqual(await written('diner'), [
    '떡볶이 4500',
    '모둠튀김 6000',
    '순대 5000',
    '참치김밥 4000',
    '라볶이 6500',
  ]);
  assert.deepEqual((await written('fish')).slice(0, 3), ['매운탕 15,000원', '광어회 시가', '킹크랩 시가']);
});

test('a photo of a board gives prices whose unit the merchant names, and a menu without a photo gets a picture', async () => {
  const read = client.prepareFirstDomainDraft({ menuItems: await readBoard('cafe') }) as OrderboardWorkflowDraft;
  const draft = client.confirmPhotoPriceUnit(read, 'thousand_krw');
  assert.deepEqual([draft.menus.length, draft.menus[0]?.name, draft.menus[0]?.price], [6, '아메리카노 HOT', 4500]);

  const [first, ...others] = draft.menus;
  assert.ok(first);
  const picture = await client.prepareOwnedMenuImage(first, OWNER);
  const { imageKey, imageUrl, imageSource } = picture;
  const menus = [{ ...first, imageKey, imageUrl, imageSource }, ...others];
  const saved = await client.saveKioskSourceDraft({ ...draft, menus }, OWNER);
  assert.equal((await fetch(saved.menus[0]?.imageUrl ?? '')).headers.get('content-type'), 'image/svg+xml');
});

test('a dish that its owner has hidden is sold out where an event still offers it, until they sell it again', async () => {
  const rmId = 5002;
  const loadOffer = async () => {
    const { data } = await client.APIfetch('loadEvent', { rmId, myId: 1003 });
    return client.readCatalogue(data?.menuItems).products.find(({ name }) => name === '우유식빵')?.qtyAvailable;
  };
  const reply = await client.callServer('merchant/kiosk-menu/load', { myId: 1003 });
  const menu = client.readKioskItems(client.saidOrFail(reply, 'unread').kiosk);
  assert.equal(await loadOffer(), null);
  const loaf = menu.find(({ name }) => name === '우유식빵')?.id ?? '';
  const hidden = await client.approveMenu(client.withoutItem(client.reviewOf(menu), loaf), undefined);
  assert.equal(await loadOffer(), 0);
  assert.ok(hidden && hidden !== 'refused');
  assert.equal(typeof (await client.approveMenu(client.withShown(hidden, loaf), undefined)), 'object');
  assert.equal(await loadOffer(), null);
});
