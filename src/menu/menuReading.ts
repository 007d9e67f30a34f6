import { messageOf } from '@/core/values/messageOf';
import type { MiniHomeMenuItem } from './miniHome';
import { NoMenuOnPhoto, readMenuPhoto } from './readMenuBoard';
import type { AssetType } from './salesText';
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
  const readings: MiniHomeMenuItem[][] = [];
  let isLost = false;
  for (const [index, uri] of uris.entries()) {
    try {
      readings.push((await readMenuPhoto(uri, assetType)).menuItems);
    } catch (error) {
      isLost ||= !(error instanceof NoMenuOnPhoto);
      console.warn('[MENU_PHOTO_UNREAD]', messageOf(error));
    }
    onRead(index + 1);
  }
  const menus = joinMenus(readings);
  if (menus.length > 0) return menus;
  return isLost ? 'API_CONNECTION_FAILED' : 'OCR_RESULT_EMPTY';
}
