/*
 * Plays out what happens when a menu with changes waiting meets a kiosk that has changed
 * meanwhile, and when two tabs have changed one menu. A small kiosk becomes a review through
 * `menuOf`, helpers edit that review the way an owner would, and `joinKiosk` or `joinReviews`
 * brings it together with a later state. Most cases compare the dishes on sale, the hidden ones
 * and the disputed fields as short texts. Where a question is left open, `settle` is tried with
 * both answers and joined again, because an answer only holds if the next join doesn't ask once
 * more.
 */
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { Dispute } from './joinDish';
import { joinKiosk, settle } from './joinKiosk';
import { joinReviews } from './joinReviews';
import { beginBeside, isAhead, lostSales, menuOf, othersOf, withSent } from './kioskMenu';
import type { KioskReview } from './kioskReview';

/**
 * The name doubles as `id` and `menuId`. A dish renamed by spreading it keeps its number, so it
 * can still be paired by that; to test pairing by name, `others` has to give it another number.
 */
const dish = (name: string, unitPrice: number | null, others: object = {}): KioskMenuItem => ({
  ...{ id: name, menuId: name, name, unitPrice, introLine: '', description: '', detailDescription: '' },
  ...{ features: [], tags: [], imageUri: null, ...others },
});
/**
 * The first dish stands for the shop unless a test overrides `representativeMenuId`.
 */
const kioskOf = (...menuItems: KioskMenuItem[]) => ({
  ...{ kioskId: 'K', confirmationStatus: 'advertiser_confirmed', menuItems, representativeMenuId: menuItems[0]?.id },
});
const [SOUP, ROLL, RICE] = [dish('국밥', 9000), dish('김밥', 3500), dish('공깃밥', 1000)];
const KIOSK = kioskOf(SOUP, ROLL, RICE);

const change = (review: KioskReview, name: string, changes: Partial<KioskMenuItem>): KioskReview => ({
  ...review,
  editableMenuItems: review.editableMenuItems.map((item) => (item.name === name ? { ...item, ...changes } : item)),
});
/**
 * `place` is the index before the dish is taken out. The list of hidden dishes is replaced, not
 * extended, so of two calls in a row only the second one's dish stays hidden.
 */
const hide = (review: KioskReview, name: string): KioskReview => ({
  ...review,
  editableMenuItems: review.editableMenuItems.filter((item) => item.name !== name),
  hiddenItems: review.editableMenuItems.flatMap((item, place) => (item.name === name ? [{ item, place }] : [])),
});
const add = (review: KioskReview, place: number, ...items: KioskMenuItem[]): KioskReview => ({
  ...review,
  editableMenuItems: review.editableMenuItems.toSpliced(place, 0, ...items),
});
/**
 * `kioskJson: null` is what marks a menu from outside: `compare` then ignores the `id` of its
 * dishes and goes by `menuId` or the name.
 */
const fromOutside = (...editableMenuItems: KioskMenuItem[]): KioskReview => ({
  ...{ editableMenuItems, approvedIds: [], confirmedIndustryKey: '', kioskJson: null },
});
/**
 * Has no `menuId`, so such a dish finds its counterpart on the kiosk by name alone.
 */
const read = (name: string, unitPrice: number | null, others = {}) => ({
  id: `read ${name}`,
  name,
  unitPrice,
  ...others,
});

const soldBy = ({ editableMenuItems }: KioskReview) =>
  editableMenuItems.map((item) => `${item.name} ${item.unitPrice}`);
const hiddenIn = ({ hiddenItems = [] }: KioskReview) => hiddenItems.map(({ item }) => `${item.name} ${item.unitPrice}`);
const disputed = (disputes: Dispute[]) => disputes.map(({ mine, sold, fields }) => [mine.name, sold.name, ...fields]);

test('what waits here stays beside all that has become of the kiosk meanwhile, without a question', () => {
  const tea = { id: 'manual', name: '식혜', unitPrice: 2000 };
  const waiting = add(change(menuOf(KIOSK), '국밥', { unitPrice: 9500 }), 1, tea);
  const changed = { ...ROLL, name: '참치김밥', unitPrice: 4500, introLine: '참치 듬뿍' };
  const now = kioskOf({ ...SOUP, qtyAvailable: 2, category: '식사' }, changed, RICE, dish('라면', 4000));
  const { review, disputes } = joinKiosk(waiting, now);
  // The renamed roll is paired by its number and takes over the new name and price. The drink has
  // no base on the kiosk and goes in behind the soup, which it followed here. The noodles were
  // unknown to this menu, so they are added and not taken for something hidden.
  expect([soldBy(review), disputes]).toEqual([
    ['국밥 9500', '식혜 2000', '참치김밥 4500', '공깃밥 1000', '라면 4000'],
    [],
  ]);
  expect(review.editableMenuItems[0]).toMatchObject({ qtyAvailable: 2, category: '식사' });
  expect(isAhead(review)).toBe(true);
  // Joining with an unchanged kiosk has to change nothing, or each reload would move the menu
  // further.
  expect(joinKiosk(review, now).review).toEqual(review);
  // What came from the kiosk is noted in `soldThen` too, so it doesn't look like a change waiting
  // to be sent.
  expect(isAhead(joinKiosk(menuOf(KIOSK), now).review)).toBe(false);
});

test('one field written in both places is asked about until either answer holds', () => {
  const waiting = change(menuOf(KIOSK), '국밥', { unitPrice: 9500, introLine: '매일 끓여요' });
  const now = kioskOf({ ...SOUP, unitPrice: 9900, introLine: '매일 끓여요' }, ROLL, RICE);
  const opened = joinKiosk(waiting, now);
  // The price went from 9000 to 9500 here and to 9900 there, so it is disputed. The intro line was
  // written alike in both places and needs no question.
  expect([soldBy(opened.review)[0], disputed(opened.disputes)]).toEqual(['국밥 9500', [['국밥', '국밥', 'unitPrice']]]);
  // Whoever closes the question finds it again.
  const again = joinKiosk(opened.review, now);
  // A disputed field isn't noted as agreed, which is why the same question comes up at the next
  // join.
  expect(again).toEqual(opened);
  for (const [takesSold, price] of [
    [false, '국밥 9500'],
    [true, '국밥 9900'],
  ] as const) {
    // Either answer moves the noted price to 9900. Keeping 9500 is then a change made only here,
    // and taking 9900 leaves no difference, so neither is asked about again.
    const settled = joinKiosk(settle(again.review, again.disputes, takesSold), now);
    expect([soldBy(settled.review)[0], settled.disputes]).toEqual([price, []]);
  }
});

test('an own save whose answer got lost is no change from elsewhere, also for who goes back to the first price', () => {
  const sent = { id: '국밥', name: '국밥', unitPrice: 9500, introLine: '매일 끓여요' };
  const now = kioskOf({ ...SOUP, ...sent }, ROLL, RICE);
  // 9000 is the hard case: it equals the price noted before the save, so without `sentItems` the
  // 9500 on the kiosk would pass for a change from elsewhere and win.
  for (const unitPrice of [9000, 9700]) {
    const waiting = { ...change(menuOf(KIOSK), '국밥', { unitPrice, introLine: '' }), sentItems: [sent] };
    const { review, disputes } = joinKiosk(waiting, now);
    expect([review.editableMenuItems[0], disputes]).toMatchObject([{ unitPrice, introLine: '' }, []]);
  }
  // Once it has arrived, the same price comes from elsewhere like any other.
  let review: KioskReview = { ...change(menuOf(KIOSK), '국밥', { unitPrice: 9500 }), sentItems: [sent] };
  const dearer = kioskOf({ ...SOUP, ...sent, unitPrice: 9900 }, ROLL, RICE);
  const prices = [now, dearer, now].map((kiosk) => {
    review = joinKiosk(review, kiosk).review;
    return review.editableMenuItems[0]?.unitPrice;
  });
  // The first join finds 9500 on the kiosk and drops the sent note. By the third one nothing marks
  // 9500 as an own late save, so it replaces 9900 like a price set elsewhere.
  expect(prices).toEqual([9500, 9900, 9500]);
});

test('a price that arrived unheard and was put back elsewhere costs one question', () => {
  const sent = { id: '국밥', name: '국밥', unitPrice: 9500 };
  const waiting = { ...change(menuOf(KIOSK), '국밥', { unitPrice: 9500 }), sentItems: [sent] };
  // The kiosk still shows 9000: either the save never arrived or somebody put the old price back.
  // The sent note stays until then, so the second join asks as well.
  const { review, disputes } = joinKiosk(joinKiosk(waiting, KIOSK).review, KIOSK);
  expect(disputed(disputes)).toEqual([['국밥', '국밥', 'unitPrice']]);
  for (const [takesSold, price] of [[false, '국밥 9500'] as const, [true, '국밥 9000'] as const]) {
    // `settle` also drops the sent notes of the disputed dish. Left in place, they would raise the
    // same question again.
    const settled = joinKiosk(settle(review, disputes, takesSold), KIOSK);
    expect([soldBy(settled.review)[0], settled.disputes]).toEqual([price, []]);
  }
});

test('what a save has hidden or added that nobody heard of is asked about where it may have been undone since', () => {
  const waiting = withSent(add(hide(menuOf(KIOSK), '김밥'), 0, { id: 'manual', name: '식혜', unitPrice: 2000 }));
  const { review, disputes } = joinKiosk(waiting, KIOSK);
  // The roll was sent as taken off and is still on sale; the drink was sent as new and is missing.
  // Questions about dishes that the kiosk sells come first, those about missing ones after them.
  expect(disputed(disputes)).toEqual([
    ['김밥', '김밥', 'isOff'],
    ['식혜', '식혜', 'isOff'],
  ]);
  for (const [takesSold, menu] of [
    [false, ['식혜 2000', '국밥 9000', '공깃밥 1000']],
    [true, ['국밥 9000', '공깃밥 1000', '김밥 3500']],
  ] as const) {
    const settled = joinKiosk(settle(review, disputes, takesSold), KIOSK);
    expect([soldBy(settled.review).sort(), settled.disputes]).toEqual([[...menu].sort(), []]);
  }
  // What is brought back here meanwhile is sold again.
  const again = { ...waiting, editableMenuItems: menuOf(KIOSK).editableMenuItems, hiddenItems: [] };
  // The kiosk lacks the roll because this menu's own save hid it. The sent note says so; otherwise
  // the roll would count as taken off elsewhere and be hidden.
  expect(soldBy(joinKiosk(again, kioskOf(SOUP, RICE)).review)).toEqual(['국밥 9000', '김밥 3500', '공깃밥 1000']);
  // Where it surely has arrived, what follows is a change from elsewhere.
  const arrived = joinKiosk(waiting, kioskOf(SOUP, RICE, dish('식혜', 2000))).review;
  // The join before it found both changes on the kiosk, cleared their sent notes and noted the
  // roll as off sale. Its return is therefore news from elsewhere, and so is the loss of the
  // drink.
  const undone = joinKiosk(arrived, KIOSK);
  expect([soldBy(undone.review), undone.disputes]).toEqual([['국밥 9000', '김밥 3500', '공깃밥 1000'], []]);
});

test('a dish that was hidden unheard and is sold again elsewhere, under another number, costs one question', () => {
  const waiting = withSent(hide(menuOf(KIOSK), '김밥'));
  const now = kioskOf(SOUP, { ...ROLL, id: 'again', menuId: 'again', unitPrice: 3900 }, RICE);
  const opened = joinKiosk(waiting, now).review;
  const { review, disputes } = joinKiosk(change(opened, '국밥', { unitPrice: 9500 }), now);
  // The new price of 3900 isn't listed, because while a dish stays hidden only `isOff` is asked
  // about. It shows once the roll is sold again.
  expect(disputed(disputes)).toEqual([['김밥', '김밥', 'isOff']]);
  for (const [takesSold, menu] of [
    [false, ['국밥 9500', '공깃밥 1000']],
    [true, ['국밥 9500', '공깃밥 1000', '김밥 3900']],
  ] as const) {
    const settled = joinKiosk(settle(review, disputes, takesSold), now);
    expect([soldBy(settled.review).sort(), settled.disputes]).toEqual([[...menu].sort(), []]);
  }
});

test('the short and the long description are each as their owner wrote it, though the kiosk fills one with the other', () => {
  const waiting = change(menuOf(KIOSK), '국밥', { description: '든든한 한 그릇' });
  const long = '열두 시간 끓인 국밥';
  const now = kioskOf({ ...SOUP, description: long, detailDescription: long }, ROLL, RICE);
  const { review, disputes } = joinKiosk(waiting, now);
  // The kiosk has the long text in both fields. That doesn't count as a rewritten short
  // description, so the own one stays without a dispute.
  expect([review.editableMenuItems[0], disputes]).toMatchObject([
    { description: '든든한 한 그릇', detailDescription: long },
    [],
  ]);
});

test('of two own photos, and two lists of features, neither replaces the other unasked; a way to order stays as it was changed', () => {
  const here = { imageUri: 'here.jpg', features: ['국물'], tags: ['#한식'] };
  const waiting = change(menuOf(KIOSK), '국밥', here);
  const there = { imageUri: 'there.jpg', features: ['고기'], pickupEnabled: false };
  const { review, disputes } = joinKiosk(waiting, kioskOf({ ...SOUP, ...there }, ROLL, RICE));
  // Tags were changed only here and pickup only there, so both pass without a question.
  expect(disputed(disputes)).toEqual([['국밥', '국밥', 'features', 'imageUri']]);
  // Taking the kiosk's answer replaces the disputed fields alone, so the tags written here survive
  // it.
  expect(settle(review, disputes, true).editableMenuItems[0]).toMatchObject({ ...there, tags: ['#한식'] });
  expect(isAhead(change(menuOf(KIOSK), '국밥', { pickupEnabled: false }))).toBe(true);
});

test('what one tab writes of a dish stays, though the other one hides it, and what both add is sold once', () => {
  const before = menuOf(KIOSK);
  const [hidden, written] = [hide(before, '김밥'), change(before, '김밥', { unitPrice: 4000 })];
  // Both orders are tried, since either tab may be the one that saves last.
  for (const [here, newer] of [[hidden, written] as const, [written, hidden] as const]) {
    const joined = joinReviews(here, before, newer);
    expect([soldBy(joined), hiddenIn(joined)]).toEqual([['국밥 9000', '공깃밥 1000'], ['김밥 4000']]);
  }
  // The two new dishes differ in `id`, so only their equal name and price can show that they are
  // one.
  const [here, there] = ['here', 'there'].map((id) => add(before, 3, { ...dish('라면', 4000), id })) as [
    KioskReview,
    KioskReview,
  ];
  expect(soldBy(joinReviews(here, before, there))).toEqual([...soldBy(before), '라면 4000']);
});

test('what was taken off elsewhere waits among the hidden dishes, and what was taken off here stays away', () => {
  const waiting = hide(change(menuOf(KIOSK), '김밥', { unitPrice: 4000 }), '국밥');
  const { review } = joinKiosk(waiting, kioskOf({ ...SOUP, unitPrice: 9900 }, RICE));
  // A hidden dish still follows the kiosk: the soup goes from 9000 to 9900 while it is off sale
  // here.
  expect([soldBy(review), hiddenIn(review)]).toEqual([['공깃밥 1000'], ['김밥 4000', '국밥 9900']]);
  // Its owner is told of the one that they have changed.
  expect(lostSales(waiting, review)).toEqual(['김밥']);
  // Sold again elsewhere.
  const back = joinKiosk(review, kioskOf(RICE, ROLL)).review;
  expect([soldBy(back), hiddenIn(back)]).toEqual([['공깃밥 1000', '김밥 4000'], ['국밥 9900']]);
  const both = kioskOf(RICE, { ...SOUP, unitPrice: 10000 }, { ...ROLL, unitPrice: 3900 });
  // The join in between matters: it notes the soup as off sale on the kiosk too, so its return
  // counts as a change from elsewhere and shows it again. The roll was noted at 3500 and is now
  // 4000 here and 3900 there, hence the dispute.
  const dearer = joinKiosk(joinKiosk(review, kioskOf(RICE)).review, both);
  expect([soldBy(dearer.review), disputed(dearer.disputes)]).toEqual([
    ['공깃밥 1000', '국밥 10000', '김밥 4000'],
    [['김밥', '김밥', 'unitPrice']],
  ]);
});

test('a photo that a dish has got elsewhere stays, whatever stood in for it here', () => {
  const standIn = { imageUri: 'drawn.png', imageSource: 'ai_generated', imageDisclosure: 'AI 생성 예시 이미지' };
  const waiting = change(menuOf(KIOSK), '국밥', standIn);
  const photo = { ...SOUP, imageUri: 'own.jpg' };
  const now = joinKiosk(waiting, kioskOf(photo, ROLL, RICE)).review;
  const tabs = joinReviews(waiting, menuOf(KIOSK), change(menuOf(KIOSK), '국밥', { imageUri: 'own.jpg' }));
  for (const [soup] of [now.editableMenuItems, tabs.editableMenuItems]) {
    expect([soup?.imageUri, soup?.imageDisclosure]).toEqual(['own.jpg', undefined]);
  }
  // Chosen in place of the photo, it counts.
  const chosen = change(menuOf(kioskOf(photo, ROLL)), '국밥', standIn);
  expect(joinKiosk(chosen, kioskOf(photo, ROLL)).review.editableMenuItems[0]).toMatchObject(standIn);
});

test('another dish that stands for the shop by now stays in front', () => {
  const now = { ...KIOSK, representativeMenuId: '김밥' };
  expect(joinKiosk(menuOf(KIOSK), now).review.approvedIds[0]).toBe('김밥');
  const chosen = { ...menuOf(KIOSK), approvedIds: ['공깃밥', '국밥'] };
  // The owner had already put another dish in front than the kiosk's former one, so the kiosk's
  // new choice doesn't displace it.
  expect(joinKiosk(chosen, now).review.approvedIds[0]).toBe('공깃밥');
  // A new dish that waits here doesn't follow one whose whole menu was replaced.
  const tea = dish('식혜', 2000);
  const waiting = { ...add(menuOf(KIOSK), 3, tea), approvedIds: ['국밥', '식혜'] };
  const replaced = joinKiosk(waiting, kioskOf(dish('우동', 7000), dish('어묵', 3000))).review;
  // The soup in front is gone, which leaves the drink as the first marked dish still on sale. It
  // was only marked second, so the kiosk's new first dish goes ahead of it.
  expect([soldBy(replaced), replaced.approvedIds[0]]).toEqual([['우동 7000', '어묵 3000', '식혜 2000'], '우동']);
});

describe('a menu from outside', () => {
  const own = { imageUri: 'own.jpg', description: '푹 끓인 국밥', extra: { size: 'L' } };
  const kiosk = kioskOf(dish('국밥', 9000, own), ROLL);
  const drawn = { imageUri: 'drawn', imageSource: 'ai_generated', imageDisclosure: 'AI 생성 예시 이미지' };

  test('gives a dish its price, and else what the kiosk lacks', () => {
    const menu = fromOutside(
      read('국 밥', 9500, {
        ...drawn,
        description: '국밥',
        origin: '국산',
        extra: { spicy: '순한맛' },
        qtyAvailable: 9,
      }),
      read('김밥', null, drawn),
    );
    const began = beginBeside(kiosk, menu);
    const [soup, roll] = joinKiosk(began, kiosk).review.editableMenuItems;
    // The price read from outside wins, the kiosk's photo and description stay, and `extra` is
    // merged key by key.
    expect(soup).toMatchObject({ ...own, unitPrice: 9500, origin: '국산', extra: { size: 'L', spicy: '순한맛' } });
    expect(soup).not.toHaveProperty('imageDisclosure');
    expect(soup?.qtyAvailable).toBeUndefined();
    // The kiosk has no photo of the roll, so the drawn one stays; the missing price is filled with
    // 3500.
    expect(roll).toMatchObject({ unitPrice: 3500, ...drawn });
    // What its owner then writes counts.
    const written = joinKiosk(change(began, '국밥', { description: '맑은 국밥' }), kiosk);
    expect([written.review.editableMenuItems[0]?.description, written.disputes]).toEqual(['맑은 국밥', []]);
  });

  test('that has known a price brings it back on no kiosk where it has changed since', () => {
    const began = beginBeside(kiosk, fromOutside(read('국밥', 9000), read('김밥', 4000)));
    const now = kioskOf(dish('국밥', 9900, own), ROLL, RICE);
    const { review, disputes } = joinKiosk(began, now);
    // The soup still has the 9000 it began with, so the kiosk's 9900 counts. The roll's 4000
    // already differed from the 3500 noted at the start, so it is a change of this menu.
    expect([soldBy(review), disputes]).toEqual([['국밥 9900', '김밥 4000', '공깃밥 1000'], []]);
    expect(review.kioskJson).toBeNull();
    // Without `beginBeside` there is no `soldThen` to tell which side has changed, so each
    // differing price becomes a question.
    const unknown = joinKiosk(fromOutside(read('국밥', 9000), read('김밥', 4000)), now);
    expect(disputed(unknown.disputes)).toEqual([
      ['국밥', '국밥', 'unitPrice'],
      ['김밥', '김밥', 'unitPrice'],
    ]);
  });

  test('is asked only about the dishes that the kiosk had when it began', () => {
    const began = beginBeside(kiosk, fromOutside(read('라면', 4000), read('국밥', 9000)));
    const now = kioskOf(...kiosk.menuItems, RICE);
    // The rice came after the menu began and isn't in `soldThen`, so it isn't asked about.
    expect(othersOf(began, now)).toMatchObject([{ name: '김밥' }]);
    const replaced = { ...began, hiddenItems: [{ item: ROLL, place: 1 }] };
    expect(othersOf(replaced, now)).toEqual([]);
    const { review } = joinKiosk(replaced, now);
    // The order of a menu from outside says nothing about the kiosk's, so its own noodles go to
    // the end.
    expect([soldBy(review), hiddenIn(review)]).toEqual([['국밥 9000', '공깃밥 1000', '라면 4000'], ['김밥 3500']]);
  });

  test('counts its dishes as it likes', () => {
    const menu = beginBeside(kiosk, fromOutside({ id: '김밥', name: '라면', unitPrice: 4000 }));
    const { editableMenuItems } = joinKiosk(menu, kiosk).review;
    // The noodles carry the roll's number by chance. They must neither be paired with it nor pass
    // it on as a `menuId`.
    expect(editableMenuItems.map(({ name, menuId }) => [name, menuId])).toEqual([
      ['국밥', '국밥'],
      ['김밥', '김밥'],
      ['라면', undefined],
    ]);
    // The noodles keep the `id` they came with, and the kiosk's roll gets the prefix `kiosk-` in
    // front of its own.
    expect(new Set(editableMenuItems.map(({ id }) => id)).size).toBe(3);
  });
});
