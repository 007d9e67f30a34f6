/*
 * Follows photo readings through the whole path: from analyzeSalesImages into one joined draft
 * that is stored and read back, from a confirmed list of packages into the same kind of draft, and
 * from typed corrections into packages that can be kept. Fixed answers take the place of the
 * server, and a map takes the place of the phone's storage.
 */
import { analyzeSalesImages } from '../analyzeSalesImages';
import { importUserConfirmedPackageDraft } from './confirmedPackages';
import DEFAULT_INCENTIVE_PACKAGE_DRAFT from './defaultPackages';
import { incentiveDraftOf, packageFault, typedPackageOf } from './packageReview';
import { buildSalesImagesDraft, saveResultsReadback } from './salesImagesDraft';

/**
 * Keyed by photo id. An id without an entry makes its reading throw, as if the phone were offline.
 */
const ANSWERS: Record<string, object> = {
  board: { rawText: '김밥 3,000원\n漢字漢 4,000원\n회 시가' },
  rows: { rawText: '안내', classification: 'menu', menuItems: [{ name: '라면', price: 0 }] },
  empty: { rawText: '패키지 안내' },
  poster: { rawText: '오픈 기념 이벤트' },
  packages: { rawText: '스타터 1,000원 최대 10회 조건 충족 시 최대 3회' },
};

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

async function readAll(...ids: string[]) {
  const progress: number[] = [];
  const results = await analyzeSalesImages(
    ids.map((sourceImageId) => ({ sourceImageId })),
    async ({ sourceImageId }) => {
      const answer = ANSWERS[sourceImageId];
      if (!answer) throw new Error('offline');
      // A shallow copy, so that a field set on one answer doesn't reach the next test.
      return { ...answer };
    },
    ({ current }) => progress.push(current),
  );
  return { results, progress };
}

test('the photos of one menu make one draft, which is kept only if it can be read again', async () => {
  const { results } = await readAll('board', 'packages', 'poster');
  const kept = new Map<string, string>();
  const store = {
    setItem: async (key: string, text: string) => void kept.set(key, text),
    getItem: async (key: string) => kept.get(key) ?? null,
  };
  const draft = await saveResultsReadback(store, results);
  // The board gives the items and the packages photo gives the packages, which together make it
  // "mixed"; the poster is listed by its id alone.
  expect(draft).toMatchObject({
    assetType: 'mixed',
    provenance: 'ocr',
    promotionImages: [{ sourceImageId: 'poster' }],
  });
  expect(JSON.parse([...kept.values()][0] ?? '')).toMatchObject({ status: 'pending' });
  // Writing still works here but nothing comes back, and that alone has to make the save fail.
  const broken = { ...store, getItem: async () => null };
  await expect(saveResultsReadback(broken, results)).rejects.toThrow('IMAGE_RESULTS_READBACK_FAILED');
  // The same results twice repeat each photo id.
  expect(() => buildSalesImagesDraft([...results, ...results])).toThrow('INVALID_SOURCE_IMAGE_IDS');
});

test('a confirmed list of packages counts like a photo of them', () => {
  const results = importUserConfirmedPackageDraft(DEFAULT_INCENTIVE_PACKAGE_DRAFT);
  const draft = buildSalesImagesDraft(results);
  expect(draft).toMatchObject({
    assetType: 'incentive_package',
    provenance: 'user_confirmed_json',
    title: '퀼로라 인센티브 패키지',
  });
  expect(
    draft.packages.map(({ name, price, maxParticipations, conditionalMax }) => [
      name,
      price,
      maxParticipations,
      conditionalMax,
    ]),
  ).toEqual([
    ['베이직', 5000, 50, null],
    ['스탠다드', 50000, 500, null],
    ['프리미엄', 100000, 1000, null],
    ['스타터', 1000, 10, 3],
  ]);
  // One package without a price makes the import throw, instead of being left out.
  const unpriced = { ...DEFAULT_INCENTIVE_PACKAGE_DRAFT, packages: [{ name: '베이직', maxParticipations: 50 }] };
  expect(() => importUserConfirmedPackageDraft(unpriced)).toThrow('INCOMPLETE_PACKAGE_DRAFT');
});

test('packages are kept once their owner has completed them', async () => {
  const { results } = await readAll('packages');
  const [typed] = results.flatMap(({ incentivePackages }) => incentivePackages).map(typedPackageOf);
  if (!typed) throw new Error('no package');
  const fault = (changes: object) => packageFault([{ ...typed, ...changes }]);
  expect(fault({})).toBe('');
  expect(packageFault([])).toMatch(/확인해/);
  expect(fault({ packageName: ' ' })).toMatch(/확인해/);
  expect(fault({ price: null })).toMatch(/확인해/);
  // Both are filled in, so they pass the first check and fail the second: 2.5 isn't whole and 0 is
  // below 1.
  for (const wrong of [{ participationLimit: '2.5' }, { participationLimit: '0' }]) {
    expect(fault(wrong)).toMatch(/올바른 숫자/);
  }
  // The condition differs from the one that was read, so the old conditional maximum of 3 is
  // cleared and 5 is taken from the new text. The limit was left alone and stays 10.
  const [kept] = incentiveDraftOf([
    { ...typed, packageName: '첫걸음', price: 2000, condition: '조건 충족 시 최대 5회' },
  ]).incentivePackages;
  expect(kept).toMatchObject({
    name: '첫걸음',
    price: 2000,
    displayPrice: '2,000원',
    conditionalMax: 5,
    maxParticipations: 10,
  });
});
