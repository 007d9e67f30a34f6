import { loadShopProfile } from '@/advertiser/profile/loadShopProfile';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { gotNoAnswer, ranOutOfTime } from '@/core/http/request';
import { toldReason } from '@/core/http/toldReason';
import { messageOf } from '@/core/values/messageOf';
import { uniqueBy } from '@/core/values/uniqueBy';
import { analyzeMenuBoardImage, UnreadableBoard } from '@/menu/analyzeMenuBoard';
import type { MiniHomePayload } from '@/menu/miniHome';
import { buildMiniHomeFromScan } from '@/menu/miniHomeFromScan';
import { t } from '@/ui/copy/t';
import { newShopPage, type ShopPage } from './shopPage';

const MOST_ITEMS = 20;
const TOO_SLOW = '메뉴/가격 분석이 오래 걸려 자동 종료했습니다. 네트워크 상태를 확인하고 다시 시도해주세요.';

/** What the merchant reads of a photo that gave nothing. */
export function readingFailure(error: unknown): string {
  console.warn('[MiniHomepageCreate]', messageOf(error));
  if (ranOutOfTime(error)) return TOO_SLOW;
  if (gotNoAnswer(error)) return t('RM_MINIHOMEPAGECREATE_F2821B2E');
  return (error instanceof UnreadableBoard && toldReason(error)) || t('RM_MINIHOMEPAGECREATE_42C99034');
}

/** A shop's page out of readings of its boards, which tell of the shop only what its advertiser hasn't confirmed. */
export function pageOfReadings(
  [first, ...others]: readonly (MiniHomePayload | null)[],
  shop: AdvertiserProfile | null,
): ShopPage {
  const items = [first, ...others].flatMap((reading) => reading?.menuItems ?? []);
  const address = shop?.roadAddress || (shop?.address ?? '');
  return {
    ...newShopPage(readAtom(idState), shop),
    businessName: shop?.businessName || (first?.businessName ?? ''),
    address: address || (first?.address ?? ''),
    // The floor of one address says nothing of another.
    detailAdress: address && shop ? shop.detailAddress : '',
    statusTags: [
      t('RM_MINIHOMEPAGECREATE_F6C383C2'),
      t('RM_MINIHOMEPAGECREATE_C417391E'),
      t('RM_MINIHOMEPAGECREATE_C394F0EB'),
    ],
    copywrite: t('RM_MINIHOMEPAGECREATE_C1F013A0'),
    menuItems: uniqueBy(items, ({ name, unitPrice, unit }) => `${name.trim()}-${unitPrice}-${unit}`)
      .slice(0, MOST_ITEMS)
      // Each board counts its items from one.
      .map((item, place) => ({ ...item, id: `menu-${place + 1}` })),
  };
}

/**
 * The page with another menu. What its merchant has written of the shop stays: a reading fills only what is empty, and
 * the page begins anew, so that it isn't taken for the one before.
 */
export function renewedPage(kept: ShopPage | null, read: ShopPage): ShopPage {
  if (!kept) return read;
  const { id, createdAt, expiresAt, savedAt, menuItems, representativeMenuId, confirmationStatus } = read;
  const { address, detailAdress } = kept.address ? kept : read;
  return {
    ...kept,
    ...{ id, createdAt, expiresAt, savedAt, address, detailAdress },
    ...{ menuItems, soldThen: null, offSale: [], representativeMenuId, confirmationStatus },
    businessName: kept.businessName || read.businessName,
    copywrite: kept.copywrite || read.copywrite,
  };
}

/**
 * Reads the boards one after the other, until there are enough items. A photo that can't be read costs none of the
 * others; fails when none of them could.
 */
export async function readShopPhotos(uris: readonly string[], isStopped: () => boolean): Promise<ShopPage> {
  const shop = await loadShopProfile(readAtom(idState));
  const readings: (MiniHomePayload | null)[] = [];
  let failure: unknown;
  for (const [place, uri] of uris.entries()) {
    if (isStopped() || pageOfReadings(readings, shop).menuItems.length >= MOST_ITEMS) break;
    console.log('[MiniHomepageCreate]', `이미지 ${place + 1}/${uris.length} 인식 중...`);
    try {
      readings.push(buildMiniHomeFromScan(await analyzeMenuBoardImage({ uri, shopName: shop?.businessName })));
    } catch (error) {
      failure = error;
      readings.push(null);
    }
  }
  if (failure && readings.every((reading) => reading === null)) throw failure;
  return pageOfReadings(readings, shop);
}
