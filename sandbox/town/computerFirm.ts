import { LOCAL_CLIENT } from '../../scripts/localClient.ts';
import type { KioskSourceDraft, KioskSourceMenu } from '../../src/core/wire/rest/kioskSource.ts';

export const FIRM_BOARD = LOCAL_CLIENT.EXPO_PUBLIC_QZ_OWNED_SOURCE_DRAFT_ID;

const SITE = `https://${LOCAL_CLIENT.EXPO_PUBLIC_QZ_COMPANY_WEB_HOST}`;
/** Where its site has the photos of its products. */
/** Written as on its pages: the relay of product photos knows no other form. */
export const FIRM_PHOTOS = `https://www.${LOCAL_CLIENT.EXPO_PUBLIC_QZ_COMPANY_WEB_HOST}/img/notebook/`;

const USES = ['사무용', '게임용', '영상 편집용', '설계용', '학습용'];
const CASES = ['미니 PC', '슬림 PC', '데스크톱', '워크스테이션', '무소음 PC'];

/** The products of the computer firm that sells by consultation, none with a price. */
export const firmMenus = (): KioskSourceMenu[] =>
  USES.flatMap((use) => CASES.map((kind) => `${use} ${kind}`)).map((name, place) => ({
    id: `pc-${place + 1}`,
    name,
    description: `${name}입니다.`,
    source: { url: `${SITE}/products` },
    productUrl: `${SITE}/products/${place + 1}`,
    imageUrl: `${FIRM_PHOTOS}${place + 1}.png`,
    status: 'pending',
  }));

/** Its order board. Here it belongs to whichever advertiser asks. */
export const firmBoard = (ownerId: number): KioskSourceDraft => ({
  draftId: FIRM_BOARD,
  ownerId,
  version: 1,
  sourceDomain: `${SITE}/products`,
  menus: firmMenus(),
  representativeMenuId: 'pc-1',
  menuReviewConfirmed: true,
  representativeConfirmed: true,
  readbackVerified: true,
  reviewStep: 5,
});
