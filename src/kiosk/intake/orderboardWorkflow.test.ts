import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { normalizeKioskIntake } from './kioskIntakeSource';
import {
  confirmKioskReview,
  prepareFirstDomainDraft,
  startDomainGeneralEventSampleWorkflow,
  startKioskOrderboardWorkflow,
} from './orderboardWorkflow';

const menu = (id: string, more: Partial<KioskSourceMenu> = {}): KioskSourceMenu => ({
  id,
  name: id,
  source: {},
  ...more,
});
const draftOf = (...menuItems: KioskSourceMenu[]) => prepareFirstDomainDraft({ menuItems }) as OrderboardWorkflowDraft;
const page = { url: 'https://cafe.example.kr/1' };

test('a board begins with every menu in its place, and proposes the one that is shown best', () => {
  const best = { description: '진해요', source: page };
  const draft = draftOf(menu('a', { price: 12000 }), menu('b', best), menu('c', { ...best, price: 0 }));
  expect(draft).toMatchObject({ representativeMenuId: 'b', autoSubmit: false, serverSaved: false });
  expect(draft.menus.map(({ id, price, priceLabel }) => [id, price, priceLabel])).toEqual([
    ['a', 12000, '12000원'],
    ['b', null, '가격 미정'],
    ['c', 0, '0원'],
  ]);
  expect(draft.eventSteps?.map(({ step }) => step)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  expect(draftOf(menu('a', best), menu('b', { imageVerified: true, source: page })).representativeMenuId).toBe('b');
});

test('its merchant confirms the menus, then the one that stands for them', () => {
  const drafted = draftOf(menu('a', { description: '진해요', imageVerified: true }), menu('b', { imageUrl: '/b.png' }));
  const reviewed = confirmKioskReview(drafted, 3);
  expect([drafted.representativeMenuId, reviewed.representativeMenuId]).toEqual(['a', 'b']);
  expect(reviewed).toMatchObject({ reviewStep: 4, menuReviewConfirmed: true, representativeConfirmed: false });
  const finished = confirmKioskReview({ ...reviewed, representativeMenuId: 'a' }, 4);
  expect(finished).toMatchObject({ reviewStep: 5, representativeMenuId: 'a', representativeConfirmed: true });

  const refused = 'REPRESENTATIVE_REVIEW_REQUIRED';
  expect(() => confirmKioskReview(finished, 5)).toThrow(refused);
  expect(() => confirmKioskReview(drafted, 4)).toThrow(refused);
  expect(() => confirmKioskReview({ ...reviewed, representativeMenuId: 'gone' }, 4)).toThrow(refused);
  expect(() => confirmKioskReview(draftOf(menu('a'), menu(' ')), 3)).toThrow('MENU_REVIEW_REQUIRED');
});

test('a source without menus, with too many, or with one that nobody can trace makes no board', async () => {
  const many = Array.from({ length: 31 }, (_, place) => menu(`menu ${place}`));
  expect(draftOf(...many)).toEqual({ status: 'AWAITING_MENU_SELECTION', maxMenus: 30, count: 31 });
  expect(() => draftOf()).toThrow('SOURCE_CANDIDATES_REQUIRED');
  expect(() => draftOf(menu('a'), menu('b', { source: undefined }))).toThrow('SOURCE_EVIDENCE_REQUIRED');

  const site = normalizeKioskIntake({ type: 'domain', domain: 'cafe.example.kr' });
  const start = (menuItems: KioskSourceMenu[]) =>
    startKioskOrderboardWorkflow(site, async () => ({ environment: 'test', ownerId: 7, menuItems }));
  await expect(start(many)).rejects.toThrow('MENU_SELECTION_REQUIRED');
  expect(await start([menu('a')])).toMatchObject({ reviewStep: 3, ownerId: 7, autoSubmit: false });
});

test('a site that no introduction can be made of isn’t even read', async () => {
  const read = jest.fn();
  const site = normalizeKioskIntake({ type: 'domain', domain: 'cafe.example.kr' });
  await expect(startDomainGeneralEventSampleWorkflow(site, read)).rejects.toThrow('COMPANY_PROFILE_REVIEW_REQUIRED');
  expect(read).not.toHaveBeenCalled();
});
