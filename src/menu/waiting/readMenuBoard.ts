import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { type Row, readText } from '@/core/values/read';
import { analyzeMenuBoardImage, type MenuBoardAnalysis, UnreadableBoard } from '../analyzeMenuBoard';
import type { MiniHomeMenuItem, MiniHomePayload } from '../miniHome';
import { buildMiniHomeFromScan } from '../miniHomeFromScan';

export interface MenuBoard {
  shop: MiniHomePayload;
  /** How a kiosk would show the menu; null when the server has made nothing of it. */
  kiosk: Row | null;
}

/** Reads the shop and its menu from one photo of the board. */
export async function readMenuBoard(uri: string): Promise<MenuBoard> {
  const shop = buildMiniHomeFromScan(await analyzeMenuBoardImage({ uri }));
  if (shop.menuItems.length === 0) {
    throw new UnreadableBoard('메뉴를 찾지 못했어요. 메뉴와 가격이 잘 보이는 사진으로 다시 시도해 주세요.');
  }
  return { shop, kiosk: await fetchKioskPreviewJson(shop.businessName, shop.menuItems) };
}

/** How the server would show this menu; null when it has made nothing of it. */
export async function fetchKioskPreviewJson(storeName: string, menuItems: MiniHomeMenuItem[]): Promise<Row | null> {
  const body = {
    myId: readAtom(idState),
    store_name: storeName || '매장',
    menu_items: menuItems,
    theme: 'default' as const,
  };
  const reply = await callServer('merchant/kiosk-preview', body, { tellsLoss: true, timeoutMs: 20_000 });
  return reply.is === 'done' ? reply.said.kiosk : null;
}

/** A coarse answer to what a photo shows. */
export function classifyImageFromOcrResult({
  menuItems,
  homepageData,
}: Pick<MenuBoardAnalysis, 'homepageData' | 'menuItems'>): 'menuBoard' | 'promotionImage' | 'eventPoster' {
  if (menuItems.length > 0 || homepageData.menuItems.length > 0) return 'menuBoard';
  return readText(homepageData, 'businessName') ? 'promotionImage' : 'eventPoster';
}

/** Each dish once, whatever its spaces and its price. */
export function mergeAndDeduplicateMenuItems<Item extends { name: string }>(
  rows: readonly Item[],
): { merged: Item[]; duplicateCount: number } {
  const named = rows.filter(({ name }) => name.trim());
  const merged = new Map<string, Item>();
  for (const row of named) {
    const key = row.name.toLowerCase().replace(/\s/g, '');
    if (!merged.has(key)) merged.set(key, row);
  }
  return { merged: [...merged.values()], duplicateCount: named.length - merged.size };
}
