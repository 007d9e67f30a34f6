import type { MiniHomeMenuItem } from './miniHome';
import { readMenuItem } from './miniHome';
import { normalizeOcrMenuPrice } from './normalizeOcrMenuPrice';
import { readTypedMenu } from './typedMenu';

/** What the owner says that a photo shows; "auto" leaves it to the text. */
export type AssetType = 'auto' | 'menu' | 'incentive_package' | 'promotion';

const PACKAGE = /패키지|팩키지|참여\s*조건|보상금/;
/** The names of packages, with what photo reading makes of them. */
const TIER = /베이직|스[탠전]다드|프리[미마][엄임]|스[타라]터/;
const PRICE = /(?:[₩￦]\s*)?(\d[\d,]*)\s*(?:원|KRW)/i;
const MOST_TIMES = /최대\s*[\d,]+\s*회/;
const HEADER =
  /^(?:메뉴판?|상품(?:\s*(?:목록|가격표))?|서비스(?:\s*요금표)?|가격표|요금표|카탈로그|인센티브|(?:인센티브\s*)?패[키기]지(?:\s*(?:결제|선택))?)$/;
/** Buttons and fields of an app whose page was photographed. */
const OF_A_SCREEN =
  /선택해|눌러|결제하기|취소|다시\s*촬영|사진을|이\s*사진|다른\s*사진|패키지를?\s*선택|가격\s*직접\s*입력|^(?:참여조건|패키지명|최대\s*참여\s*횟수|신규|선택|확인)$/;
/** What else stands on a board: telephones, hours, addresses and notes. */
const OF_THE_SHOP =
  /\d{2,4}-\d{3,4}-\d{4}|\d:\d\d|[시군구]\s.*[로길]\s*\d|원산지|포장|배달|예약|영업\s*시간|제공합니다/;
const PROMOTION = /할인|오픈|방문|환영|이벤트|홍보|포스터/;
const BADGE = /\b(?:BEST|NEW)\b|추천|인기|신규/gi;

const packageOf = (name: string, price: string | undefined, terms: string): MiniHomeMenuItem =>
  readMenuItem({ name, unitPrice: normalizeOcrMenuPrice(price), description: terms });

/** What a package is bought for, and under which condition. */
const termsIn = (text: string) => /최대.*|조건\s*충족.*/.exec(text)?.[0].trim() ?? '';

/** A list whose columns were read one after the other: first all names, then all prices. */
function packagesInColumns(lines: string[]): MiniHomeMenuItem[] {
  const tiers = lines.flatMap((line, place) => (TIER.test(line) ? [place] : []));
  const last = tiers.at(-1) ?? 0;
  const prices = lines.slice(last + 1).flatMap((line) => PRICE.exec(line)?.[1] ?? []);
  if (tiers.length < 2 || prices.length < tiers.length) return [];
  const priceLine = lines.findIndex((line, place) => place > last && PRICE.test(line));
  return tiers.map((place, rank) => {
    const text = lines.slice(place, tiers[rank + 1] ?? priceLine).join(' ');
    return packageOf(TIER.exec(text)?.[0] ?? '', prices[rank], termsIn(text));
  });
}

/** Goes on with the package above: its price alone, or its terms. */
const isMoreOf = (line: string) => /^(?:최대|조건)/.test(line) || !/[A-Za-z가-힣]{2}/.test(line.replace(PRICE, ''));

/** A package to a line, or to several. The other lines with a price are an ordinary menu. */
function packagesAndMenus(lines: string[]): MiniHomeMenuItem[] {
  const entries: string[] = [];
  for (const line of lines) {
    if (entries.length > 0 && isMoreOf(line)) entries.push(`${entries.pop()} ${line}`);
    else entries.push(line);
  }
  const isPackage = (entry: string) => MOST_TIMES.test(entry) || TIER.test(entry);
  const packages = entries.filter(isPackage).flatMap((entry) => {
    const [beforeTerms = ''] = entry.split(/최대|조건/);
    const name = beforeTerms.replace(PRICE, '').replace(BADGE, '').trim();
    return name ? [packageOf(name, PRICE.exec(entry)?.[1], termsIn(entry))] : [];
  });
  const others = entries.filter((entry) => !isPackage(entry) && !PACKAGE.test(entry) && PRICE.test(entry));
  return [...readTypedMenu(others.join('\n')), ...packages];
}

/** What the text of a photo offers for sale: a menu, a price list, or packages that buy participations. */
export function readSalesText(rawText: string, assetType: AssetType = 'auto'): MiniHomeMenuItem[] {
  const written = rawText
    .normalize('NFKC')
    .split('\n')
    .map((line) => line.replace(/\s+/g, ' ').trim());
  const lines = written.filter((line) => line && !HEADER.test(line) && !OF_A_SCREEN.test(line));
  const isPackageList =
    assetType === 'incentive_package' ||
    written.some((line) => PACKAGE.test(line) || MOST_TIMES.test(line)) ||
    lines.filter((line) => TIER.test(line)).length > 1;
  if (isPackageList) {
    const inColumns = packagesInColumns(lines);
    return inColumns.length > 0 ? inColumns : packagesAndMenus(lines);
  }
  if (assetType === 'promotion') return [];
  const menus = readTypedMenu(lines.filter((line) => !PROMOTION.test(line) && !OF_THE_SHOP.test(line)).join('\n'));
  const priced = menus.filter(({ unitPrice }) => unitPrice > 0);
  // Names alone are a menu only where something calls them one.
  const isList = assetType === 'menu' || written.some((line) => HEADER.test(line));
  return priced.length > 0 || !isList ? priced : menus;
}
