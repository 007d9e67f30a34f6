import { industrySelling } from '@/core/industries/findIndustry';
import { hasPhone } from '@/core/text/phoneNumbers';
import { REDUCTION } from '@/core/values/money';
import { CATEGORY_HEADING_RE, OF_THE_SHOP, SECTION_LABEL_RE } from './boardText/boardLines';
import { IN_CAPITALS, isAnnouncement, isNote, withoutHeadings } from './boardText/headings';
import { inBrackets } from './boardText/marks';
import { isShopName } from './boardText/shopName';
import { sizesOver } from './boardText/sizes';
import { standsOver } from './boardText/standsOver';
import { type MenuLine, readMenuLines } from './menuLines';
import { holdsPrice, PRICE_ALONE } from './menuPrice';
import type { PackageItem } from './packages/packageItem';
import { isPackageText, readPackages } from './packages/readPackages';
import { cleanAssetText, inferSaleCategory, isInvalidAssetLabel, type SaleItem, saleItem } from './saleItem';

/** What the owner says that a photo shows; "auto" leaves it to the text. */
export type AssetType = 'auto' | 'menu' | 'incentive_package' | 'promotion';

/** What a photo turned out to show. */
export type SalesClassification = Exclude<AssetType, 'auto'> | 'mixed';

export interface SalesAssetParse {
  assetType: SalesClassification;
  classification: SalesClassification;
  menuItems: SaleItem[];
  /** What its owner may bring back. */
  setAside: SaleItem[];
  incentivePackages: PackageItem[];
  engineRoute: string[];
  requiresReview: true;
  /** Whether there is anything to look through. */
  canContinue: boolean;
  salesDraft: { items: SaleItem[] } | null;
  rewardDraft: { packages: PackageItem[] } | null;
  /** What its owner has to do. */
  message: string;
}

const HEADER =
  /^(?:메뉴(?:\s*가격)?|(?:\S+\s*)?(?:메뉴판|차림표|가격표|요금표|가격)|상품(?:\s*목록)?|서비스|카탈로그)$/;
const PACKAGE_HEADER = /^(?:인센티브|(?:인센티브\s*)?패[키기]지(?:\s*(?:결제|선택))?)$/;
/** Buttons of an app whose page was photographed. */
const OF_A_SCREEN = /선택해|눌러|결제하기|취소|다시\s*촬영|사진을|이\s*사진|다른\s*사진|패키지를?\s*선택/;
const TIME = '(?:(?:오전|오후|아침|낮|저녁|밤|새벽)\\s*)?\\d{1,2}(?::\\d\\d|시(?!간)(?:\\s*(?:\\d{1,2}분|반))?)';
/** Of the shop, or of a dish for lunch: "10:00", "(11:30~14:00)", "10시부터 21시까지", "15~17시". */
const HOURS = new RegExp(`\\(?(?:(?:${TIME}|\\d{1,2})\\s*(?:[~∼-]|부터)\\s*${TIME}(?:까지)?|\\d{1,2}:\\d\\d)\\)?`, 'g');
/** Its amount is taken off a price. */
const REBATE = new RegExp(`(?:${REDUCTION}|쿠폰|적립|이벤트)$`);
const SHOP_NAME =
  /^카페\s|(?:분식|식당|카페|다방|횟집|반점|회관|가든|포차|본점|베이커리|미용실|헤어샵?|호텔|펜션|세탁소|[가-힣]{2,}(?<!똥)집)$/;
const LONGEST_NAME = 45;
/** So many words in a row describe the dish above them. */
const WORDS_OF_A_SENTENCE = 4;
const UNIT = /(?:^|\s)((?:\d+\s*)?(?:kg|ml|시간|개월|박|개|회))$/i;

/** Stands over the dishes, or over some of them. */
const isTitle = (line = '') =>
  HEADER.test(line) || SECTION_LABEL_RE.test(line) || CATEGORY_HEADING_RE.test(line) || /^\S+류$/.test(line);

const linesOf = (text: unknown): string[] =>
  cleanAssetText(text)
    .split('\n')
    .map((line) => line.replace(/[\s|]+/g, ' ').trim());

/** Sold by many, but called so only where dishes follow. */
const GROUP = /^(?:논\s*커피|디저트|베이커리|(?:마른\s*)?안주|후식|간식)$/;

/** Whether a name without a price surely is something to buy. */
const namesDish = (name: string) => industrySelling(name) !== null && !GROUP.test(name) && !isAnnouncement(name);

const isCertain = ({ price, written }: MenuLine) => price !== null || written !== undefined;

/** What stands without a price before or behind all that has one speaks of the shop, unless it is known to be sold. */
function notesAmong(lines: readonly MenuLine[]): MenuLine[] {
  const [first, last] = [lines.findIndex(isCertain), lines.findLastIndex(isCertain)];
  const isWhole = first >= 0 && lines.slice(first, last).every(isCertain);
  return isWhole ? lines.filter((line) => !isCertain(line) && !namesDish(line.name)) : [];
}

/** The first item stands for the shop: what may be its name rather than a dish comes last. */
function withShopNameLast<Line extends MenuLine>(lines: Line[]): Line[] {
  const [top, ...others] = lines;
  return top && !isCertain(top) && others.some(isCertain) ? [...others, top] : lines;
}

export interface TypedLine extends MenuLine {
  /** It may be a dish whose price is missing all the same: only its owner can say so. */
  isHeading: boolean;
}

/** The lines of a menu that its owner has typed, without what they say of the shop. */
export function readTypedLines(text: string): TypedLine[] {
  const lines = readOffers(linesOf(text).filter(Boolean), 'menu', true);
  const read = lines.map((line, place) => {
    const below = lines.slice(place + 1);
    const end = below.findIndex((other) => !isCertain(other));
    const dishes = (end < 0 ? below : below.slice(0, end)).map(({ name }) => name);
    return { ...line, isHeading: !isCertain(line) && standsOver(line.name, dishes) };
  });
  return read[0]?.isHeading ? read : withShopNameLast(read);
}

/**
 * What a text without packages offers. A dish whose price can't be read is kept: its owner is asked for it. What they have
 * typed themselves is no misreading, nor a remark, a heading or the shop's name where it names something to buy.
 */
function readOffers(lines: readonly string[], assetType: AssetType, isTyped = false): MenuLine[] {
  const header = lines.findIndex((line) => HEADER.test(line));
  const [first = '', second] = lines;
  const isMeant = (name: string) => isTyped && namesDish(name);
  const isOverMenu = isTyped ? header === 1 && !isMeant(first) : header > 0 || isTitle(second);
  // "카페 라떼" is no café.
  const isShop = SHOP_NAME.test(first) && !(first.startsWith('카페 ') && isMeant(first));
  const isShopFirst = !holdsPrice(first) && (isOverMenu || isShop);
  const offers = lines
    .slice(isShopFirst ? 1 : 0)
    .map((line) => (holdsPrice(line.replace(HOURS, '')) ? line.replace(HOURS, ' ') : line))
    .filter((line) => !OF_THE_SHOP.test(line) && !hasPhone(line) && line.search(HOURS) < 0);
  const read = readMenuLines(offers.map(inBrackets).filter((line) => !isTitle(line) || sizesOver(line).length > 0));
  const found = withoutHeadings(
    read.filter((line) => !isInvalidAssetLabel(line.name) && (isMeant(line.name) || !REBATE.test(line.name))),
    (line) => ({ name: line.name, isPriced: isCertain(line), isDish: isMeant(line.name) }),
  );
  const isLikely = ({ name }: MenuLine) =>
    isTyped ||
    (/[A-Za-z가-힣]{2}/.test(name) && name.length < LONGEST_NAME && !isNote(name) && !IN_CAPITALS.test(name));
  const likely = found.filter((line) => !isCertain(line) && isLikely(line));
  const isList =
    assetType === 'menu' ||
    header >= 0 ||
    found.some(isCertain) ||
    offers.some((line) => PRICE_ALONE.test(line)) ||
    (likely.length > 1 && likely.some(({ name }) => inferSaleCategory(name) !== '기타'));
  const kept: MenuLine[] = [];
  for (const line of found) {
    const above = kept.at(-1);
    if (isCertain(line)) kept.push(line);
    else if (!isList || !isLikely(line)) continue;
    else if (!isTyped && above?.price && line.name.split(' ').length >= WORDS_OF_A_SENTENCE)
      above.description ??= line.name;
    else kept.push(line);
  }
  return kept;
}

function messageFor(classification: SalesClassification, items: SaleItem[], packages: PackageItem[]): string {
  if (classification === 'incentive_package') {
    return '인센티브 패키지 이미지로 확인되었습니다. 이벤트 보상 정보를 검수해 주세요.';
  }
  if (items.some(({ priceInputRequired }) => priceInputRequired)) return '가격이 없어 직접 입력이 필요합니다.';
  return items.length + packages.length > 0 ? '인식된 항목을 검수해 주세요.' : '상품·서비스 항목을 찾지 못했습니다.';
}

/** Reads what the text of a photo offers for sale: a menu, a price list, or packages that buy participations. */
export function parseSalesAsset(
  rawText: unknown,
  {
    sourceImageId = '',
    assetType = 'auto',
    shopNames = [],
  }: { sourceImageId?: string; assetType?: AssetType; shopNames?: readonly string[] } = {},
): SalesAssetParse {
  const written = linesOf(rawText);
  const isOther = (line: string) => OF_A_SCREEN.test(line) || PACKAGE_HEADER.test(line) || isInvalidAssetLabel(line);
  // With a price of its own beneath it, the line is a dish of which the shop has its name.
  const isOfShop = (line: string, next = '') =>
    isShopName(line, shopNames) && readMenuLines([line, next])[0]?.price === null;
  const lines = written.filter((line, place) => line && !isOther(line) && !isOfShop(line, written[place + 1]));
  const sellsPackages = assetType === 'incentive_package' || (assetType !== 'menu' && isPackageText(written));
  const { packages, others } = sellsPackages ? readPackages(lines, sourceImageId) : { packages: [], others: lines };
  const offers = assetType === 'promotion' ? [] : withShopNameLast(readOffers(others, assetType));
  const notes = notesAmong(offers);
  const itemOf = (line: MenuLine) => saleItem({ ...line, unit: UNIT.exec(line.name)?.[1] }, sourceImageId);
  const items = offers.filter((line) => !notes.includes(line)).map(itemOf);
  const classification = classify(assetType, sellsPackages, items.length > 0, packages.length > 0);
  return {
    assetType: classification,
    classification,
    menuItems: items,
    setAside: notes.map((line) => ({ ...itemOf(line), isNote: true })),
    incentivePackages: packages,
    engineRoute: { mixed: ['sales_list', 'incentive_package'], menu: ['sales_list'] }[classification as string] ?? [
      classification,
    ],
    requiresReview: true,
    canContinue: items.length + packages.length > 0,
    salesDraft: items.length > 0 ? { items } : null,
    rewardDraft: packages.length > 0 ? { packages } : null,
    message: messageFor(classification, items, packages),
  };
}

function classify(assetType: AssetType, sellsPackages: boolean, hasItems: boolean, hasPackages: boolean) {
  if (assetType === 'promotion') return 'promotion';
  if (hasItems && hasPackages) return 'mixed';
  if (hasPackages || (sellsPackages && !hasItems)) return 'incentive_package';
  return hasItems ? 'menu' : 'promotion';
}
