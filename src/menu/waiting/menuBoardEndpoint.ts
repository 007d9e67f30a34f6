/*
 * Reads the menu and the shop's details from one board photo, asking a second endpoint when the
 * first has no answer. fetchMenuFromImage202601 does the reading: it cleans the server's rows,
 * parses the raw text here as well and keeps the better list. analyzeMenuBoard202601 wraps that
 * reading for its caller, and analyzeMenuBoardImageWithFlag chooses between it and the general
 * analysis. A failure of the second endpoint is not caught here, so callers must be ready for a
 * throw.
 */
import { callServer } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { firstPresent, type Row, readRecord, readText } from '@/core/values/read';
import { ENABLE_EVENTADD0_MENU_OCR_202601 } from '@/core/waiting/flags';
import { files } from '@/platform/files';
import {
  analyzeMenuBoardImage,
  isLocalReadingBetter,
  pickMenuItemsPayload,
  READING_TIME_MS,
  sendBoardPhoto,
  UnreadableBoard,
} from '../analyzeMenuBoard';
import { withoutHeadings } from '../boardText/headings';
import { parseLocalMenuTextItems } from '../boardText/localMenuText';
import { withWholeNames } from '../boardText/wholeNames';
import { normalizeOcrMenuPrice } from '../menuPrice';
import { readRowName, readRowPrice } from '../ocrMenuItem';
import { rankAndLimitMenuItems } from '../rankMenuItems';

/**
 * The one list behind the `Shop` type, shopOf and the log; a field added here appears in all
 * three.
 */
const SHOP = ['businessName', 'address', 'phone', 'ownerName'] as const;
export type Shop = Record<(typeof SHOP)[number], string>;

/** The menu on one photo and the shop above it, without packages, and with names as they were read. */
export type MenuReading = Shop & { menuItems: Row[]; rawText: string; confidence: unknown };

interface Photo {
  imageUri: string;
  userId?: MemberId;
}

/** Null when the endpoint for menu boards doesn't answer with a menu: another one can read them too. */
async function readAtMenuBoard(imageUri: string): Promise<Row | null> {
  // Judged by the file's ending alone; whatever doesn't end in .png is sent as JPEG.
  const mimeType = /\.png$/i.test(imageUri) ? 'image/png' : 'image/jpeg';
  // A photo that can't be read becomes an empty text, which skips the request and ends in null
  // like a failed one. `reply` may therefore be null below.
  const imageBase64 = await files.readBase64(imageUri).catch(() => '');
  const options = { timeoutMs: READING_TIME_MS };
  const reply = imageBase64 ? await callServer('ocr/menu-board', { imageBase64, mimeType }, options) : null;
  if (reply?.is === 'done') return reply.said;
  console.warn('[EVENTADD0_MENU_OCR_202601_PRIMARY_FAILED]', reply?.is);
  return null;
}

async function readElsewhere({ imageUri, userId }: Photo, timeoutMs: number): Promise<Row> {
  // The first endpoint may have used up the whole time; then no second request is started.
  if (timeoutMs <= 0) throw new UnreadableBoard('ANALYZE_TIMEOUT');
  return sendBoardPhoto({ uri: imageUri, userId }, { prefix: 'menu-202601', timeoutMs });
}

/**
 * Texts fall back with `||`, so an empty unit gives way to the one in `meta` and then to '개'. The
 * quantity uses `??`, because 0 is a real stock and must not turn into null.
 */
function rowOf(row: Row, place: number) {
  const meta = readRecord(row, 'meta');
  return {
    name: readRowName(row, place),
    unitPrice: normalizeOcrMenuPrice(readRowPrice(row)),
    unit: readText(row, 'unit') || readText(meta, 'unit') || '개',
    qtyAvailable: row.qtyAvailable ?? meta?.stock ?? null,
    description: readText(row, 'description'),
    category: readText(row, 'category') || '기타',
    ocrConfidence: firstPresent(row, 'confidence', 'ocrConfidence'),
  };
}

export const shopOf = (answer: unknown) =>
  Object.fromEntries(SHOP.map((field) => [field, readText(readRecord(answer, 'homepageData'), field)])) as Shop;

/** Reads one photo within a minute, whichever endpoint does it. */
export async function fetchMenuFromImage202601(photo: Photo): Promise<MenuReading> {
  // Taken before the first request, so that both endpoints share one allowance: if the first fails
  // after 20 seconds, the second gets 20 seconds less than READING_TIME_MS.
  const start = Date.now();
  const answer =
    (await readAtMenuBoard(photo.imageUri)) ?? (await readElsewhere(photo, READING_TIME_MS - (Date.now() - start)));
  // A sample board in place of the member's own.
  if (answer.source === 'isolated_local_windows_menu_ocr_fallback')
    throw new UnreadableBoard('MENU_OCR_REQUIRES_REVIEW');
  // The rows are rebuilt in one shape first, since the steps below rely on `name` and a numeric
  // `unitPrice`.
  const written = pickMenuItemsPayload(answer).map(rowOf);
  // withWholeNames runs first and so still sees the rows that withoutHeadings takes out. A
  // `unitPrice` of 0 stands for no price: it is handed on as null to the one and as not priced to
  // the other.
  const rows = withoutHeadings(
    withWholeNames(written, ({ unitPrice }) => unitPrice || null),
    ({ name, unitPrice }) => ({ name, isPriced: unitPrice !== 0 }),
  );
  const ofServer = rankAndLimitMenuItems(rows).items;
  // The raw text passes through the same ranking and limit as the server's rows, so that the two
  // lists are compared on equal terms.
  const local = rankAndLimitMenuItems(parseLocalMenuTextItems(answer.rawText)).items;
  return {
    ...shopOf(answer),
    menuItems: isLocalReadingBetter(local, ofServer) ? local : ofServer,
    rawText: readText(answer, 'rawText'),
    confidence: answer.confidence,
  };
}

/** Which parts of a board were found, without what they say. */
export function logMenuOcrFields202601(reading: Shop, { length: menuCount }: readonly unknown[]) {
  // A field of nothing but spaces counts as not found.
  const found = { ...Object.fromEntries(SHOP.map((field) => [field, reading[field].trim() !== ''])), menuCount };
  console.log('[EVENTADD0_MENU_OCR_202601_FIELDS]', found);
  return found;
}

export async function analyzeMenuBoard202601({ uri, userId }: { uri: string; userId?: MemberId }) {
  const reading = await fetchMenuFromImage202601({ imageUri: uri, userId });
  // With the three named fields taken out, `shop` holds just the SHOP fields. The result carries
  // the same `menuItems` array twice, inside `homepageData` and beside it, so a change to one
  // shows in the other.
  const { menuItems, confidence, rawText, ...shop } = reading;
  logMenuOcrFields202601(reading, menuItems);
  return {
    homepageData: { ...shop, menuItems },
    ...{ menuItems, confidence, allowEmptyMenu: true, source: 'menu_ocr_202601' },
  };
}

/** Reads one photo; `legacyFoodOnly` where it shows a menu and nothing else. */
export const analyzeMenuBoardImageWithFlag = ({
  legacyFoodOnly = false,
  ...photo
}: {
  uri: string;
  userId?: MemberId;
  legacyFoodOnly?: boolean;
}) =>
  ENABLE_EVENTADD0_MENU_OCR_202601 && legacyFoodOnly ? analyzeMenuBoard202601(photo) : analyzeMenuBoardImage(photo);
