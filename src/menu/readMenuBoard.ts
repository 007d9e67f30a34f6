import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { toldReason } from '@/core/http/toldReason';
import { APIfetchMedia } from '@/core/http/upload';
import { type Row, readRecord, readRows, readText } from '@/core/values/read';
import type { SCAnalyzeBusinessImage } from '@/core/wire/rest/kiosk';
import { files } from '@/platform/files';
import { sha256ImageUri } from './menuPhotos';
import { type MiniHomePayload, normalizeMiniHomePayload } from './miniHome';
import { type AssetType, readSalesText } from './salesText';

export interface MenuBoard {
  shop: MiniHomePayload;
  /** How a kiosk would show the menu; null when the server has made nothing of it. */
  kiosk: Row | null;
}

/** What the server couldn't make out, as a sentence to the advertiser. */
export class UnreadableBoard extends Error {}

/** The photo was read, but shows no menu. */
export class NoMenuOnPhoto extends UnreadableBoard {}

/** Servers put the rows in several places. Their text is read anew here: it also tells packages from dishes. */
function menusIn(data: Partial<SCAnalyzeBusinessImage>, assetType?: AssetType): unknown[] {
  const ofText = readSalesText(readText(data, 'rawText'), assetType);
  if (ofText.length > 0) return ofText;
  const places = [data, readRecord(data, 'data'), readRecord(data, 'result')];
  const lists = places.flatMap((place) => [
    readRows(readRecord(place, 'homepageData'), 'menuItems'),
    ...['menuItems', 'menus', 'items'].map((name) => readRows(place, name)),
  ]);
  return lists.find(({ length }) => length > 0) ?? [];
}

/** Reads the shop and its menu from one photo of the board. */
export async function readMenuBoard(uri: string): Promise<MenuBoard> {
  const shop = await readMenuPhoto(uri);
  return { shop, kiosk: await loadKioskPreview(shop) };
}

/** The same without its kiosk. */
export async function readMenuPhoto(uri: string, assetType?: AssetType): Promise<MiniHomePayload> {
  const myId = readAtom(idState);
  const name = `eventadd0-menu-${myId}-${Date.now()}.jpg`;
  const form = new FormData();
  form.append('image', await files.formPart(uri, name, 'image/jpeg'), name);
  form.append('userId', String(myId));
  const digest = await sha256ImageUri(uri);
  if (digest) form.append('imageSha256', digest);

  const { ok, data } = await APIfetchMedia('analyzeBusinessImage', form, { timeoutMs: 60_000 });
  if (!ok || data?.ok !== true) throw new UnreadableBoard(toldReason(data));
  const shop = normalizeMiniHomePayload({ ...readRecord(data, 'homepageData'), menuItems: menusIn(data, assetType) });
  if (shop.menuItems.length === 0) {
    throw new NoMenuOnPhoto('메뉴를 찾지 못했어요. 메뉴와 가격이 잘 보이는 사진으로 다시 시도해 주세요.');
  }
  return shop;
}

async function loadKioskPreview({ businessName, menuItems }: MiniHomePayload): Promise<Row | null> {
  const body = {
    myId: readAtom(idState),
    store_name: businessName || '매장',
    menu_items: menuItems,
    theme: 'default' as const,
  };
  const { ok, data } = await APIfetch('merchant/kiosk-preview', body, { timeoutMs: 20_000 });
  return ok && data?.ok === true ? readRecord(data, 'kiosk_json') : null;
}
