import { AMOUNT, holdsPrice, readMenuPrice } from '../menuPrice';
import { isInvalidAssetLabel } from '../saleItem';
import { MAX_PARTICIPATION, type PackageItem, packageItem, participationsIn } from './packageItem';

const SIGNAL = /패키지|팩키지|참여\s*조건|보상금/;
/** The names of packages, with what photo reading makes of them. */
const TIER = /베이직|스[탠전]다드|프리[미마][엄임]|스[타라]터/;
const PRICE = new RegExp(`${AMOUNT}(?<=원|KRW)`, 'i');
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

/** The packages of a text, and the lines that sell something else. */
export function readPackages(
  lines: readonly string[],
  sourceImageId: string,
): { packages: PackageItem[]; others: string[] } {
  const inColumns = parseGroupedPackageColumns(lines, sourceImageId);
  if (inColumns.length > 0) return { packages: inColumns, others: [] };
  const entries: string[] = [];
  for (const line of lines) {
    if (entries.length > 0 && isMoreOf(line)) entries.push(`${entries.pop()} ${line}`);
    else entries.push(line);
  }
  const packages = entries.filter(sellsParticipations).flatMap((entry) => {
    const name = nameIn(entry);
    return name && !isInvalidAssetLabel(name) ? [packageOf(name, PRICE.exec(entry)?.[0], entry, sourceImageId)] : [];
  });
  return { packages, others: entries.filter((entry) => !sellsParticipations(entry) && holdsPrice(entry)) };
}
