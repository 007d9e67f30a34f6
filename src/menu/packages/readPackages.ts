import { MENU_PRICE, readMenuPrice } from '../menuPrice';
import { isInvalidAssetLabel } from '../saleItem';
import { MAX_PARTICIPATION, type PackageItem, packageItem, participationsIn } from './packageItem';

const SIGNAL = /패키지|팩키지|참여\s*조건|보상금/;
/** The names of packages, with what photo reading makes of them. */
const TIER = /베이직|스[탠전]다드|프리[미마][엄임]|스[타라]터/;
const PRICE = new RegExp(`${MENU_PRICE}(?<=원|KRW)`, 'i');
const BADGE = /\b(?:BEST|NEW)\b|추천|인기|신규/i;
const TERMS = /(?:최대|조건).*$/;

const hasLetters = (text: string) => /[A-Za-z가-힣]{2}/.test(text);

/** What a line names besides its price, its badge and its terms. */
const nameIn = (line: string) =>
  line
    .replace(TERMS, '')
    .replace(PRICE, '')
    .replace(new RegExp(BADGE, 'gi'), '')
    .replace(/[\s·:-]+$/, '')
    .trim();

/** A shop sells "프리미엄 한우" too: only a package's own name makes a package. */
const isTier = (line: string) =>
  nameIn(line)
    .replace(TIER, '')
    .replace(/패키지|\s/g, '') === '' && TIER.test(line);

const sellsParticipations = (line: string) => MAX_PARTICIPATION.test(line) || isTier(line);

/** Whether a text is about packages rather than a menu. */
export const isPackageText = (lines: readonly string[]): boolean =>
  lines.some((line) => SIGNAL.test(line) || MAX_PARTICIPATION.test(line)) || lines.filter(isTier).length > 1;

const packageOf = (packageName: string, price: string | undefined, text: string, sourceImageId: string) =>
  packageItem(
    {
      packageName,
      price: readMenuPrice(price),
      participationLimit: participationsIn(text),
      condition: /조건\s*충족(?:.*?최대\s*[\d,]+\s*회)?/.exec(text)?.[0],
      badge: BADGE.exec(text)?.[0],
    },
    sourceImageId,
  );

/** A list whose columns were read one after the other: first all packages, then all prices. */
function parseGroupedPackageColumns(lines: readonly string[], sourceImageId: string): PackageItem[] {
  const tiers = lines.flatMap((line, place) => (isTier(line) ? [place] : []));
  const last = tiers.at(-1) ?? 0;
  const firstPrice = lines.findIndex((line, place) => place > last && PRICE.test(line));
  const prices = lines.slice(last + 1).flatMap((line) => PRICE.exec(line)?.[0] ?? []);
  if (tiers.length < 2 || prices.length < tiers.length) return [];
  return tiers.map((place, rank) => {
    const text = lines.slice(place, tiers[rank + 1] ?? firstPrice).join(' ');
    return packageOf(TIER.exec(text)?.[0] ?? '', prices[rank], text, sourceImageId);
  });
}

/** Goes on with the package above: its price alone, or its terms. */
const isMoreOf = (line: string) => /^(?:최대|조건)/.test(line) || !hasLetters(line.replace(PRICE, ''));

/** Many shops sell packages. Only those that buy participations are meant here, and a single name doesn't tell. */
function areParticipationsSold(lines: readonly string[]): boolean {
  if (lines.some((line) => MAX_PARTICIPATION.test(line))) return true;
  const tiers = lines.filter(isTier).length;
  const prices = lines.filter((line) => PRICE.test(line)).length;
  return tiers > 1 ? prices <= tiers : tiers === 1 && prices < 2;
}

/** None for a name with several prices beneath it: any of them may be its own. */
function priceOf([first = '', ...more]: readonly string[]): string | undefined {
  const beneath = more.flatMap((line) => PRICE.exec(line)?.[0] ?? []);
  return PRICE.exec(first)?.[0] ?? (beneath.length === 1 ? beneath[0] : undefined);
}

/** The packages of a text, and the lines that sell something else. */
export function readPackages(
  lines: readonly string[],
  sourceImageId: string,
): { packages: PackageItem[]; others: readonly string[] } {
  if (!areParticipationsSold(lines)) return { packages: [], others: lines };
  const inColumns = parseGroupedPackageColumns(lines, sourceImageId);
  if (inColumns.length > 0) return { packages: inColumns, others: [] };
  const entries: string[][] = [];
  for (const line of lines) {
    const above = entries.at(-1);
    if (above && isMoreOf(line)) above.push(line);
    else entries.push([line]);
  }
  const packages = entries.flatMap((entry) => {
    const text = entry.join(' ');
    const name = nameIn(entry[0] ?? '');
    const isPackage = entry.some(sellsParticipations) && name && !isInvalidAssetLabel(name);
    return isPackage ? [packageOf(name, priceOf(entry), text, sourceImageId)] : [];
  });
  return { packages, others: entries.filter((entry) => !entry.some(sellsParticipations)).flat() };
}
