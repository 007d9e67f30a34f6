import { findShop } from '@/advertiser/profile/findShop';
import { readShopRecord } from '@/advertiser/profile/shopRecord';
import { readForm, writeForm } from '@/eventForm/formFields';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { prefillStepOne } from '@/registration/steps/reach/stepOnePrefill';
import { prepareDomainGeneralEventSample } from './domainSample';
import { startFromSite } from './startFromSite';

jest.mock('@/menu/loadOwnedKioskMenu');
jest.mock('@/advertiser/profile/findShop');
jest.mock('@/core/config/flags', () => ({
  ...jest.requireActual('@/core/config/flags'),
  QZ_COMPANY_WEB_HOST: 'pc.example',
}));

const analysis = {
  ownerId: 7,
  menuItems: [
    { id: 'a', name: '미니 PC', source: { url: 'https://pc.example/a' } },
    { id: 'b', name: '슬림 PC', source: { url: 'https://pc.example/b' } },
  ],
  representativeMenuId: 'b',
};
const SITE = { analysis, domain: 'https://www.pc.example', ownerId: 7, board: { serverDraftId: 12, serverVersion: 3 } };

test('the firm’s site becomes a sample that nobody has applied for or checked', () => {
  const { routeParams, applicationSubmitted, introduction } = prepareDomainGeneralEventSample(SITE);
  expect(applicationSubmitted).toBe(false);
  // Members read it, once it is approved.
  expect(introduction).not.toMatch(/초안|실행하지 않/);
  expect(routeParams).toMatchObject({
    workflowMode: 'draft_until_step11',
    sourceDraftId: 12,
    sampleEventCard: { menuCount: 2, representativeMenuId: 'b', published: false, totalSteps: 11 },
  });
  const prepared = routeParams.domainEventSteps.filter(({ status }) => status === 'draft_prepared');
  expect(prepared.map(({ step }) => step)).toEqual([1, 2, 3, 7, 8]);
});

test.each([
  [{ ownerId: 8 }, 'OWNER_MISMATCH'],
  [{ analysis: { ...analysis, representativeMenuId: 'c' } }, 'REPRESENTATIVE_REVIEW_REQUIRED'],
  [{ domain: 'https://pc.example.org' }, 'COMPANY_PROFILE_REVIEW_REQUIRED'],
])('with %j there is no sample: %s', (change, code) =>
  expect(() => prepareDomainGeneralEventSample({ ...SITE, ...change })).toThrow(code),
);

const shopWith = (homepage: string) =>
  jest.mocked(findShop).mockResolvedValue(readShopRecord({ name: '맑은소프트', homepageUrl: homepage }));

test('nobody but the firm begins with its site', async () => {
  writeForm({ title: '맑은소프트 소식' });
  shopWith('https://malgeun.example');
  await expect(startFromSite(SITE)).rejects.toThrow('COMPANY_OWNER_UNCONFIRMED');
  expect(readForm().title).toBe('맑은소프트 소식');
});

test('the firm’s promotion isn’t filed under what its owner’s shop sells', async () => {
  shopWith('pc.example');
  const menuItems = [{ id: 'm1', name: '소금빵', unitPrice: 3000 }];
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ kioskId: 'k1', categoryKey: 'cafe', menuItems });
  await prefillStepOne(await startFromSite(SITE));
  expect(readForm()).toMatchObject({ category: { tag: 'it' }, kioskId: 'k1' });
});
