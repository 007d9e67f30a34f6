import { industryCalled } from '@/core/industries/findIndustry';
import { addressTestFor } from '@/core/text/koreanAddress';
import { withoutMailAndWeb } from '@/core/text/mailAndWeb';
import { withoutPhones } from '@/core/text/phoneNumbers';
import { normalizeText } from '@/core/values/read';
import { cardLines, isPersonName, isTitle, withLabelsJoined, wordsOf } from './cardFields';

const NO_NAME =
  /^([CG]\d{3,}|010[\d\s-]{7,}|\d{2,3}-\d{3,4}-\d{4}|[A-Z]?0\d\d.*|\d+|대표|주식회사|유한회사|협동조합|본사|부설연구소|연구소|이메일|e-?mail|tel|fax|www|http|매장|매장명|퀼로라|업소명없음|상호명|상호명없음|가게이름없음|테스트|test|sample|샘플)$/i;
const TITLE_INSIDE = /대표|이사|사장|팀장|실장|원장|소장|부장|과장|사원|본부장|센터장|연구원|수석/;

export function isValidBusinessName(value: string): boolean {
  const name = value.trim();
  return name.length >= 2 && !NO_NAME.test(name) && !(name.length < 5 && TITLE_INSIDE.test(name));
}

const COMPANY = /^(?:㈜|\(주\)|주식회사)\s*/;
const COMPANY_FORM = /㈜|\(주\)|주식회사|유한회사|\b(?:Inc|LLC|Corp(?:oration)?|Co\.?,?\s*Ltd)\b/i;

/** Companies write (주), ㈜ or 주식회사 before their name; the app writes the first. */
export const normalizeKoreanCorpLabel = (name: string): string => normalizeText(name).replace(COMPANY, '(주)');

const NAME_LABEL =
  '(?<![가-힣])(?:상\\s*호(?:\\s*명)?|법\\s*인\\s*명|단체명|가맹점명?|매장명|사업장명|회사명|업체명|업소명|점포명)(?:\\s*\\([^)\\n]*\\))?';
const NAME_LABEL_FIRST = new RegExp(`^${NAME_LABEL}[\\s:：]+`);
const NAMED = new RegExp(`${NAME_LABEL}[^\\S\\n]*[:：]?[^\\S\\n]*([^\\n|]{2,40})`);
/** A word that says how the shop is reached: 대표전화, 팩스번호, 예약문의, Tel. Names such as "Grand Hotel" only hold it. */
const CONTACT_LABEL =
  /^(?:[가-힣]*(?:전화|팩스|문의|번호|연락처|휴대폰|핸드폰|이메일|홈페이지|고객센터|콜센터|상담실)|예약|상담|주문|배달|직통|사무실|및|e-?mail|tel|fax|phone|mobile|web|cell|office|direct|hp|h\.p|no|[mtfehpc])[.:：]*$/i;
const FORM_LINE = new RegExp(
  [
    '^(?:본사|본점|지사|부설\\s*연구소|연구소|주소|소재지|명함|상호|성명|대표자|m|t|f|e|h|p|a|add|address)$',
    '^(?:사업자등록증|고유번호증|영수증|menu|메뉴판|차림표|가격표)$',
    '사업자|과세자|등록번호|개업|업태|종목|국세청|세무서|판매업\\s*신고|계좌|은행\\s*\\d',
    '승인|카드번호|결제|부가세|합계|[\\d,]{3,}\\s*원$|메뉴$|^대표\\s*(?:메뉴|상품)',
    '(?:영업|운영|진료|점심)\\s*시간|휴무|무휴|^24시간(?:\\s*영업)?$|주차\\s*(?:가능|완비|무료)|^since\\s*\\d|^A/S|인스타|instagram|카카오톡',
  ].join('|'),
  'i',
);

/** Shops greet their guests on their cards; no name is a sentence. */
const SENTENCE = /(니다|세요|해요|어요|아요)([\s.!~]|$)|함께$/;

/** A line without what the other fields of a card hold: what is left may be the name. */
function restOf(line: string, owner: string): string {
  const named = line.replace(NAME_LABEL_FIRST, '');
  const rest = withoutPhones(withoutMailAndWeb(named));
  const words = normalizeText(rest).split(' ');
  const areLabels = (some: string[]) => some.every((word) => CONTACT_LABEL.test(word));
  // "Office" is a label beside a number, and none within "The Office Pub".
  const isLabel = (place: number) => areLabels(words.slice(0, place + 1)) || areLabels(words.slice(place));
  const isLabelled = rest !== named || areLabels(words);
  const isTitled = (word: string) => wordsOf(owner ? word.replace(owner, ' ') : word).every(isTitle);
  return words
    .filter((word, place) => !isTitled(word) && !(isLabelled && isLabel(place)))
    .join(' ')
    .replace(/^[\s.:·,-]+|[\s.:·,-]+$/g, '');
}

const isFormAlone = (line: string | undefined): boolean => /^(㈜|\(주\)|주식회사)$/.test(line ?? '');

function nameLines(text: string, owner: string): string[] {
  const isAddress = addressTestFor(text);
  const lines = cardLines(text)
    .filter((line) => !FORM_LINE.test(line) && !SENTENCE.test(line) && !isAddress(line))
    .map((line) => restOf(line, owner));
  const names = lines.filter(
    (rest) =>
      isFormAlone(rest) ||
      (/[가-힣A-Za-z]{2}/.test(rest) && rest.length <= 30 && !isPersonName(rest) && !FORM_LINE.test(rest)),
  );
  // Large letters leave room for 주식회사 alone on its line.
  return names.flatMap((name, place) => {
    if (isFormAlone(name)) return [];
    return isFormAlone(names[place - 1]) ? `${names[place - 1]} ${name}` : name;
  });
}

const DEPARTMENT = /\s[가-힣]*(?:사업부|영업부|관리부|총무부|본부|팀)$/;

/** The company as the card writes it, such as "(주)하나유통" or "하나유통 주식회사". */
export function extractKoreanCorporateName(text: string, owner = ''): string {
  const line = nameLines(text, owner).find((name) => COMPANY_FORM.test(name) && /[가-힣]/.test(name)) ?? '';
  const [marked = line] = /(?:㈜|\(주\)|주식회사)\s*[가-힣A-Za-z0-9&·].*/.exec(line) ?? [];
  return normalizeKoreanCorpLabel(marked.replace(DEPARTMENT, ''));
}

/** The name behind its label, as certificates and receipts write it. */
export function extractStoreNameFromReceipt(text: string): string {
  const name = normalizeText(NAMED.exec(withLabelsJoined(text))?.[1]).replace(
    /[\s(]+(사업자|대표|성\s*명|전화|TEL\b).*$/i,
    '',
  );
  return normalizeKoreanCorpLabel(name);
}

/** The line that names the shop, on a sign or on a card. */
export function extractStoreNameFromSign(text: string, owner: string): string {
  const names = nameLines(text, owner).filter(isValidBusinessName);
  const ownerLines = cardLines(text).filter((line) => owner && line.includes(owner));
  // Beside a person's name stands their title, and no list holds them all. A trade is one of the shop: 하늘부동산 김하늘.
  const isTitleOfOwner = (name: string) =>
    ownerLines.some((line) => line.includes(name)) && industryCalled(name) === null;
  return names.find((name) => COMPANY_FORM.test(name)) ?? names.find((name) => !isTitleOfOwner(name)) ?? names[0] ?? '';
}

const NO_BRAND =
  /^(TEL|FAX|CEO|CTO|LLC|LTD|INC|CO|KR|URL|WEB|NET|COM|ORG|WWW|MOBILE|EMAIL|MAIL|ADD|ADDRESS|KOREA|SEOUL)$/;

/** The first word in capitals, which is how brands stand beside a Korean name. */
export function extractLatinBusinessName(text: string, owner = ''): string {
  const words = nameLines(text, owner).flatMap((line) => line.match(/\b[A-Z][A-Z0-9]{2,}\b/g) ?? []);
  return words.find((word) => !NO_BRAND.test(word) && !/^[A-Z]?\d{3}/.test(word)) ?? '';
}

/** A company with its brand, "(주)하나유통 / HANA"; one of them where the other is missing or says the same. */
export function composeBusinessDisplayName({ corporate, brand }: { corporate: string; brand: string }): string {
  const own = corporate.replace(COMPANY, '').toUpperCase();
  return corporate && brand && !own.includes(brand.toUpperCase()) ? `${corporate} / ${brand}` : corporate || brand;
}
