import { analyzeSalesImages, buildKioskMenuItemsFromSalesResults } from './analyzeSalesImages';

const ANSWERS: Record<string, object> = {
  board: {
    rawText: '김밥 3,000원\n漢字漢 4,000원\n회 시가\n공기밥 무료\n라떼 4,000 4,500\n독채 주중 90,000 토 120,000',
  },
  rows: {
    rawText: '안내',
    classification: 'menu',
    menuItems: [
      { name: '라면', price: 0 },
      { name: '中', price: 25000 },
    ],
  },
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
      return { ...answer };
    },
    ({ current }) => progress.push(current),
  );
  return { results, progress };
}

test('each photo tells what it gave, or why it gave nothing', async () => {
  const { results, progress } = await readAll('board', 'lost', 'empty', 'poster', 'rows');
  expect(results.map(({ classification, error }) => [classification, error])).toEqual([
    ['menu', null],
    ['error', 'OCR_REQUEST_FAILED'],
    ['incentive_package', 'OCR_EMPTY'],
    ['promotion', null],
    ['menu', null],
  ]);
  expect(progress).toEqual([1, 2, 3, 4, 5]);
});

test('the owner finds all dishes, with what they have to write themselves left open', async () => {
  const { results } = await readAll('board', 'rows', 'packages');
  expect(buildKioskMenuItemsFromSalesResults(results)).toMatchObject([
    { id: 'ocr-menu-board-0', name: '김밥', unitPrice: 3000 },
    { name: '', rawOcrName: '漢字漢', unitPrice: 4000 },
    { name: '회', unitPrice: null },
    { name: '공기밥', unitPrice: 0, priceSource: 'advertiser_confirmed' },
    { name: '라떼', unitPrice: null, rawOcrName: '라떼 4,000 4,500' },
    { name: '독채 주중', unitPrice: 90000 },
    { name: '', rawOcrName: '독채 주중 90,000 토 120,000', unitPrice: 120000 },
    { id: 'ocr-menu-rows-0', name: '라면', unitPrice: null },
    { name: '', rawOcrName: '中', unitPrice: 25000 },
    { id: 'ocr-package-packages-0', category: '인센티브 패키지', participationLimit: 10, unitPrice: 1000 },
  ]);
});
