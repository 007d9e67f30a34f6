import { analyzeSalesImages, buildKioskMenuItemsFromSalesResults } from './analyzeSalesImages';
import { analyzeMenuBoardImageWithFlag } from './menuBoardEndpoint';
import { sha256ImageUri } from './menuPhotos';
import { type MiniHomeMenuItem, readMenuItem } from './miniHome';
import type { AssetType } from './parseSalesAsset';
import { joinMenus } from './typedMenu';

/** Under this the menus that were read are kept while their owner looks them through. */
export const newReadingKey = (): string => `menu-${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;

export type ReadingFailure = 'API_CONNECTION_FAILED' | 'OCR_RESULT_EMPTY';

export const READING_FAILURES: Record<ReadingFailure, { title: string; body: string }> = {
  API_CONNECTION_FAILED: {
    title: 'API 연결 실패',
    body: '분석 서버에 연결하지 못했습니다. 네트워크 상태를 확인한 뒤 다시 분석해 주세요.',
  },
  OCR_RESULT_EMPTY: {
    title: 'OCR 결과가 없습니다',
    body: '분석은 요청됐지만 메뉴 후보를 찾지 못했습니다. 같은 이미지로 재분석하거나 직접 입력해 주세요.',
  },
};

/** The menu on these photos, one after the other. A photo that can't be read costs none of the others. */
export async function readMenuPhotos(
  uris: readonly string[],
  assetType: AssetType,
  onRead: (done: number) => void,
): Promise<MiniHomeMenuItem[] | ReadingFailure> {
  const images = await Promise.all(
    uris.map(async (uri) => ({ uri, sourceImageId: (await sha256ImageUri(uri)) || uri })),
  );
  const results = await analyzeSalesImages(images, analyzeMenuBoardImageWithFlag, ({ current }) => onRead(current), {
    assetType,
  });
  const menus = joinMenus([buildKioskMenuItemsFromSalesResults(results).map(readMenuItem)]);
  if (menus.length > 0) return menus;
  return results.some(({ error }) => error === 'OCR_REQUEST_FAILED') ? 'API_CONNECTION_FAILED' : 'OCR_RESULT_EMPTY';
}
