import { LOCAL_CLIENT } from '../../scripts/localClient.ts';
import type { KioskSourceDraft } from '../../src/core/wire/rest/kioskSource.ts';

export const FIRM_BOARD = LOCAL_CLIENT.EXPO_PUBLIC_QZ_OWNED_SOURCE_DRAFT_ID;

const USES = ['사무용', '게임용', '영상 편집용', '설계용', '학습용'];
const CASES = ['미니 PC', '슬림 PC', '데스크톱', '워크스테이션', '무소음 PC'];

/** The order board of the computer firm that sells by consultation. Here it belongs to whichever advertiser asks. */
export function firmBoard(ownerId: number): KioskSourceDraft {
  const source = `https://${LOCAL_CLIENT.EXPO_PUBLIC_QZ_COMPANY_WEB_HOST}/products`;
  const names = USES.flatMap((use) => CASES.map((kind) => `${use} ${kind}`));
  return {
    draftId: FIRM_BOARD,
    ownerId,
    version: 1,
    sourceDomain: source,
    menus: names.map((name, place) => ({
      id: `pc-${place + 1}`,
      name,
      source: { url: source },
      description: `${name}입니다.`,
    })),
    representativeMenuId: 'pc-1',
    menuReviewConfirmed: true,
    representativeConfirmed: true,
    readbackVerified: true,
    reviewStep: 5,
  };
}
