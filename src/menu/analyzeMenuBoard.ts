import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { extensionOf, typeOfPicture } from '@/core/images/pictureFile';
import type { MemberId } from '@/core/records/member';
import { firstPresent, type Row, readFlag, readNumber, readRecord, readRows, readText } from '@/core/values/read';
import { files } from '@/platform/files';
import { parseLocalMenuTextItems } from './boardText/localMenuText';
import { isShopName } from './boardText/shopName';
import { normalizeMenuItemsForDisplay } from './menuName';
import { buildMenuOcrReviewModel, type MenuOcrReviewModel } from './menuOcrReview';
import { sha256ImageUri } from './menuPhotos';
import { normalizeOcrMenuPrice } from './menuPrice';
import { mergeMultiEngineMenuResults } from './mergeReadings';
import { normalizeMenuItemsFromVision } from './ocrMenuItem';
import { parseSalesAsset } from './parseSalesAsset';
import { rankAndLimitMenuItems } from './rankMenuItems';
import { traceMenuStage } from './traceMenuStage';

/** What one photo of a menu board, a price list or a list of packages says. */
export type MenuBoardAnalysis = Row & {
  /** What it shows; null when that can't be found out. */
  classification: string | null;
  /** `SaleItem`s where the phone read the photo's text, `OcrMenuItem`s where the server read its rows. */
  menuItems: Row[];
  incentivePackages: Row[];
  homepageData: Row & { menuItems: Row[] };
  rawText: string;
  /** What the owner has to check; absent where the phone read the text. */
  reviewModel?: MenuOcrReviewModel;
};

/** The server couldn't read the photo. The message is its own, or a code. */
export class UnreadableBoard extends Error {}

const ROWS = ['menuItems', 'menus', 'items'];

/** Servers put the rows in several places. */
export function pickMenuItemsPayload(answer: unknown): Row[] {
  const places = [answer, readRecord(answer, 'data'), readRecord(answer, 'result')];
  const lists = places.flatMap((place) => [
    readRows(readRecord(place, 'homepageData'), 'menuItems'),
    ...ROWS.map((name) => readRows(place, name)),
  ]);
  return lists.find(({ length }) => length > 0) ?? [];
}

const nameKey = (row: Row) => readText(row, 'name').toLowerCase().replace(/\s/g, '');

/** Whether the phone's own reading of the text is the better one: the server's has nothing to do with it. */
export function isLocalReadingBetter(local: readonly Row[], ofServer: readonly Row[]): boolean {
  const names = new Set(ofServer.map(nameKey));
  return (
    local.length > 0 && (ofServer.length === 0 || (local.length >= 3 && !local.some((row) => names.has(nameKey(row)))))
  );
}

export function recoverMenuItemsFromRawText(answer: Row, rows: Row[]): Row[] {
  const local = parseLocalMenuTextItems(readText(answer, 'rawText'));
  const isSample = readText(answer, 'source') === 'isolated_local_windows_menu_ocr_fallback' && local.length > 0;
  if (!isSample && !isLocalReadingBetter(local, rows)) return rows;
  return normalizeMenuItemsForDisplay(rankAndLimitMenuItems(local).items);
}

const SHOP = ['businessName', 'phone', 'address', 'ownerName'];

/** What the server's own rows tell, with what the phone finds in the text beside them. */
function readServerRows(answer: Row, shopNames: readonly string[]): MenuBoardAnalysis {
  const inner = [answer, readRecord(answer, 'data'), readRecord(answer, 'result')];
  const shop = inner.map((place) => readRecord(place, 'homepageData')).find(Boolean);
  const diagnostics = readRecord(answer, 'ocrDiagnostics');
  const rawText = readText(answer, 'rawText');
  const read = mergeMultiEngineMenuResults([
    {
      ...{ engine: 'vision', rawText, confidence: answer.confidence },
      menuItems: recoverMenuItemsFromRawText(answer, normalizeMenuItemsFromVision(pickMenuItemsPayload(answer))),
    },
    { engine: 'local-text', rawText, menuItems: parseLocalMenuTextItems(readText(answer, 'rawText', 'text')) },
  ]);
  // With a price, it is a dish of which the shop has its name.
  const isDish = ({ name, price }: (typeof read.items)[number]) =>
    normalizeOcrMenuPrice(price) > 0 || !isShopName(name, shopNames);
  const merged = { ...read, items: read.items.filter(isDish) };
  const isWithoutEngine = readText(answer, 'source') === 'isolated_local_windows_menu_ocr_review';
  const reasonFor = (field: string) => readText(answer, field) || (isWithoutEngine ? 'OCR_ENGINE_UNAVAILABLE' : null);
  return {
    classification: readText(answer, 'classification', 'assetType') || null,
    incentivePackages: readRows(answer, 'incentivePackages'),
    homepageData: {
      ...Object.fromEntries(SHOP.map((field) => [field, readText(shop, field)])),
      menuItems: merged.items,
    },
    menuItems: merged.items,
    rawText,
    confidence: answer.confidence,
    ocrStatus: reasonFor('ocrStatus'),
    uiEmptyReason: reasonFor('uiEmptyReason'),
    ocrDiagnostics: diagnostics,
    reviewModel: buildMenuOcrReviewModel({ merged, image: answer }),
    extractionMetadata:
      readRecord(answer, 'extractionMetadata') ?? readRecord(answer.homepageData, 'extractionMetadata'),
    requiresReview: readFlag(
      { flag: firstPresent(answer, 'requiresReview') ?? readRecord(answer, 'data')?.requiresReview },
      'flag',
    ),
    recoveredCount:
      readNumber(answer, 'recoveredCount') ??
      readNumber(diagnostics, 'recoveredCount') ??
      readNumber(readRecord(readRecord(answer, 'data'), 'ocrDiagnostics'), 'recoveredCount') ??
      0,
  };
}

/** The photo's text decides. Where it offers nothing, the rows that the server made of the photo do. */
export function readBoardAnswer(answer: Row, sourceImageId: string, shopName = ''): MenuBoardAnalysis {
  const shopNames = [shopName, readText(readRecord(answer, 'homepageData'), 'businessName')];
  const parse = parseSalesAsset(answer.rawText, { sourceImageId, shopNames });
  if (typeof answer.rawText !== 'string' || (!parse.canContinue && pickMenuItemsPayload(answer).length > 0)) {
    return readServerRows(answer, shopNames);
  }
  const homepageData = { ...readRecord(answer, 'homepageData'), menuItems: parse.menuItems };
  return { ...answer, ...parse, rawText: answer.rawText, homepageData };
}

interface BoardPhoto {
  uri: string;
  /** Whose it is: a member, or an advertiser. */
  userId?: MemberId;
  /** What their shop is called, which may stand on the board as well. */
  shopName?: string;
}

/** Sends the photo to be read, under a name that begins with `prefix`, and answers what stands on it. */
export async function sendBoardPhoto(
  { uri, userId = readAtom(idState) }: BoardPhoto,
  { prefix, digest = '', timeoutMs }: { prefix: string; digest?: string; timeoutMs: number },
): Promise<Row> {
  const name = `${prefix}-${userId}-${Date.now()}.${extensionOf(uri)}`;
  const form = new FormData();
  form.append('image', await files.formPart(uri, name, typeOfPicture(uri)), name);
  form.append('userId', String(userId));
  if (digest) form.append('imageSha256', digest);
  const reply = await callServer('analyzeBusinessImage', form, { timeoutMs });
  if (reply.is === 'done') return reply.said;
  throw reply.is === 'refused' ? new UnreadableBoard(reply.why) : reply.failure;
}

export const READING_TIME_MS = 60_000;

/** Lets the server read one photo, and finds in its answer what the photo offers. */
export async function analyzeMenuBoardImage(photo: BoardPhoto): Promise<MenuBoardAnalysis> {
  const digest = await sha256ImageUri(photo.uri);
  const answer = await sendBoardPhoto(photo, {
    ...{ prefix: 'eventadd0-menu', digest, timeoutMs: READING_TIME_MS },
  });
  const analysis = readBoardAnswer(answer, digest, photo.shopName);
  traceMenuStage({ runId: digest, stage: 'photo', items: analysis.menuItems });
  return analysis;
}
