/*
 * Turns a photo of a menu board into menu rows with the server's help, and separately condenses
 * loose rows into a short list of candidate dishes. extractMenuFromImage reads the photo as
 * base64, sends it, maps the rows under `mappedData` to items and lets the owner settle decimal
 * prices before it returns. buildMenuCandidates stays off that path: it sends nothing, asks nobody
 * and relies on isMeaningfulMenuName to drop words that name no dish.
 */
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { ask } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { wonText } from '@/core/values/money';
import { isRow, normalizeText, numberOf, type Row, readNumber, readRows, readText, textOf } from '@/core/values/read';
import { files } from '@/platform/files';
import { normalizeOcrMenuPrice } from '../menuPrice';

export interface DetectedMenuItem {
  id: string;
  name: string;
  /** The price as it stands on the board. */
  priceRaw: string;
  /** Whole won; null where the board shows none. */
  priceNumber: number | null;
  /**
   * The server's own value, of whatever type, or null; a number of won once settleUnits has
   * converted it.
   */
  price: unknown;
  category: string;
  description: string;
  convertedUnitApplied: boolean;
}

export interface MenuDetectResult {
  menus: DetectedMenuItem[];
  rawText?: string;
  detectedCount?: number;
  error?: string;
}

/**
 * The index keeps ids apart when several rows are mapped within the same millisecond. `priceRaw`
 * turns to `priceNumber` only where `price` is null or undefined.
 */
const itemOf = (row: Row, index: number): DetectedMenuItem => ({
  id: `${Date.now()}-${index}`,
  name: readText(row, 'name') || `메뉴 ${index + 1}`,
  priceRaw: textOf(row.price ?? row.priceNumber),
  priceNumber: readNumber(row, 'priceNumber', 'unitPrice'),
  price: row.price ?? null,
  category: readText(row, 'category') || '기타',
  description: readText(row, 'description'),
  convertedUnitApplied: false,
});

const TITLE = '가격 단위 확인';
const NO = { text: '아니요', style: 'cancel' } as const;

/** Cafés write 5.0 for 5,000 won; only the owner knows whether this one does. */
async function settleUnits(menus: DetectedMenuItem[]): Promise<DetectedMenuItem[]> {
  // One entry for each menu in the same order, because the loop below looks it up by index. "5.0원"
  // gives "5.0"; "5,000" has no decimal point and gives undefined.
  const thousands = menus.map(({ priceRaw }) => /\d+\.\d+/.exec(priceRaw)?.[0]);
  if (!thousands.some(Boolean)) return menus;
  const question = '메뉴판에서 5.0처럼 적힌 가격을 찾았습니다. 모두 1,000원 단위로 바꿀까요?\n(5.0 → 5,000원)';
  // The answer is compared with the button's place in the list, so 1 is the second button. Another
  // order of buttons would turn a refusal into consent. Without consent here, the loop asks about
  // each price by itself.
  const isForAll = (await ask(TITLE, question, [NO, { text: '모두 바꾸기' }])) === 1;
  const settled: DetectedMenuItem[] = [];
  for (const [index, menu] of menus.entries()) {
    const written = thousands[index];
    const won = normalizeOcrMenuPrice(written);
    const single = `"${written}"을 1,000원 단위로 바꿀까요?\n(${written} → ${wonText(won)})`;
    // The order of the tests decides who is asked: a row without a decimal brings up no question,
    // nor does any row after a yes for all. Awaiting inside the loop shows one question at a time.
    const isThousands = written && (isForAll || (await ask(TITLE, single, [NO, { text: '예' }])) === 1);
    settled.push(isThousands ? { ...menu, price: won, priceNumber: won, convertedUnitApplied: true } : menu);
  }
  return settled;
}

/** Lets the server find the dishes on a photo of a menu board. Never fails: `error` says why there are none. */
export async function extractMenuFromImage(uri: string): Promise<MenuDetectResult> {
  if (!uri) return { menus: [], error: 'EMPTY_URI' };
  try {
    const reply = await callServer('ai/menu-detect', { imageBase64: await files.readBase64(uri) }, { tellsLoss: true });
    const answer = saidOrFail(reply, 'SERVER_MENU_DETECT_FAILED');
    // The owner's answers are awaited inside the `try`, so a question that fails also ends as an
    // `error` with no menus.
    const menus = await settleUnits(readRows(answer, 'mappedData').map(itemOf));
    return { menus, rawText: readText(answer, 'rawText'), detectedCount: menus.length };
  } catch (error) {
    console.error('[Menu Client] Error:', messageOf(error));
    return { menus: [], error: messageOf(error) || 'MENU_DETECT_FAILED' };
  }
}

const NO_DISH = ['원', 'vat', '세트', '주문', '메뉴', '추가', '포장', '배달'];

/**
 * A name needs two characters and a letter of some script, and must not be one of the NO_DISH
 * words as a whole. "12" fails for want of a letter and "VAT" by its lower case, while "김밥 세트"
 * passes because only the entire name is compared.
 */
export function isMeaningfulMenuName(text: string): boolean {
  const name = normalizeText(text);
  return name.length >= 2 && /\p{L}/u.test(name) && !NO_DISH.includes(name.toLowerCase());
}

export interface MenuCandidate {
  id: string;
  name: string;
  priceNumber: number | null;
  priceText: string;
  confidence: number;
}

const MOST_CANDIDATES = 20;

/** The first dishes that any list of menu rows names, each once. */
export function buildMenuCandidates(rows: readonly unknown[] = []): MenuCandidate[] {
  const candidates = new Map<string, MenuCandidate>();
  for (const row of rows.filter(isRow)) {
    const name = normalizeText(readText(row, 'name', 'menu', 'title'));
    // The first row with a name wins; a later one is skipped even if it has a price that the first
    // lacks.
    if (!isMeaningfulMenuName(name) || candidates.has(name)) continue;
    candidates.set(name, {
      id: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
      name,
      priceNumber: readNumber(row, 'priceNumber', 'unitPrice'),
      priceText: normalizeText(row.priceText),
      confidence: numberOf(row.confidence) ?? 0,
    });
  }
  // A Map keeps the order of insertion, so the cut leaves the earliest accepted names. Refused and
  // repeated rows take up none of the places.
  return [...candidates.values()].slice(0, MOST_CANDIDATES);
}
