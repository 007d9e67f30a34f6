import { readStanding } from '@/core/wire/rest/advertiserStanding';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { FIRM_REACH } from '../company/companyPromotionDraft';
import { nextQzCompanyTitle, QZ_COMPANY_TITLE_OPTIONS } from '../company/companyTitles';
import { runCompanyStep1Assistant } from './companyStep1';

jest.mock('@/core/config/flags', () => ({ QZ_COMPANY_WEB_HOST: 'pc.example' }));
jest.mock('@/core/config/abilities', () => ({ preparesCompanyPromotions: true }));

const FIRM: EventAddRouteParams = { contentIntent: 'company_promotion', companySourceUrl: 'http://pc.example/a' };

/** Runs the step, and lists what it did on the way. */
async function run(params: EventAddRouteParams, ownerId: number, hasLeft = () => false) {
  const done: string[] = [];
  const outcome = await runCompanyStep1Assistant({
    ...{ params, ownerId: 7, token: 'token' },
    ...FIRM_REACH,
    readProfile: async () => {
      done.push('asked');
      return readStanding({ status: 200, data: { isAdvertiser: 1, advertiserInfo: { ownerId } } });
    },
    apply: ({ eventCategory, eventLocationShowRange }) =>
      void done.push(`${eventCategory.name} ${eventLocationShowRange.name}`),
    advance: async () => void done.push('advanced'),
    isCurrent: () => !hasLeft(),
  }).catch((error: Error) => error.message);
  return [...done, outcome];
}

const CHOSEN = 'IT & 기술 서비스 전국';

test.each([
  ['the firm’s owner', FIRM, 7, ['asked', CHOSEN, 'advanced', { advanced: true }]],
  ['another advertiser', FIRM, 8, ['asked', 'OWNED_ADVERTISER_REQUIRED']],
  ['who comes back', { ...FIRM, eventAddNavDirection: 'back' }, 7, [{ skipped: true }]],
  ['who chooses by themself', { ...FIRM, companyStep1Manual: true }, 7, [{ skipped: true }]],
  ['another company', { ...FIRM, companySourceUrl: 'https://other.example' }, 7, [{ skipped: true }]],
] as const)('the first step of a promotion, for %s', async (_who, params, owner, done) => {
  expect(await run(params, owner)).toEqual(done);
});

test('nothing is chosen or opened for who has gone on meanwhile', async () => {
  expect(await run(FIRM, 7, () => true)).toEqual(['asked', { skipped: true }]);
});

test('suggested titles follow each other, and begin anew after an own one', () => {
  const titles = QZ_COMPANY_TITLE_OPTIONS.map(({ title }) => title);
  expect(['', ...titles, `${titles[2]} `].map(nextQzCompanyTitle)).toEqual([...titles, titles[0], titles[0]]);
});
