import { normalizeText } from '@/core/values/read';
import { wide } from './certificate';

const TITLES =
  '대표이사|이사장|대표원장|대표자|대표|부사장|사장|회장|본부장|총지배인|지배인|지점장|부장|차장|과장|대리|주임|전무|상무|이사|팀장|실장|점장|점주|원장|소장|센터장|관장|매니저|사원|연구원|수석|담당자|CEO|CTO|COO|CFO|Owner|Director|Manager|Chef|Designer';
/** Shops put the owner's trade where others put a title: 사진작가, 공인중개사, 플로리스트, 바리스타. */
const TRADES =
  '작가|디자이너|중개사|변호사|세무사|법무사|회계사|노무사|건축사|의사|약사|교수|미용사|요리사|셰프|쉐프|코치|강사|트레이너|리스트|리스타|플래너|디렉터|큐레이터|컨설턴트|에디터|소믈리에|파티시에|주방장|조리장|공장장|파트장|조리사|제빵사|정비사|간호사|치료사|안경사|수의사|영양사|관리사|상담사|훈련사|교사|도예가|건축가|총괄';
const TITLE = new RegExp(`^(?:(?:공동)?(?:${TITLES})+님?|[가-힣]*(?:${TRADES}))$`, 'i');
const JOINED_BEFORE = new RegExp(`^(?:${TITLES})([가-힣]{2,4})$`, 'i');
const JOINED_AFTER = new RegExp(`^([가-힣]{2,4}?)(?:${TITLES})$`, 'i');

const SURNAME =
  '김이박최정강조윤장임한오서신권황안송류유전홍고문양손배백허남심노하곽성차주우구민진지엄채원천방공현함변염여추도소석선설마길연위표명기반라왕금옥육인맹제모탁국어은편용';
const FAMILY_NAME = new RegExp(`^(?:(?:남궁|황보|제갈|사공|선우|독고)[가-힣]{1,2}|[${SURNAME}][가-힣]{1,2})$`);
/** Words of forms that look like a name. */
const FORM_WORD =
  /^(성명|상호|주소|전화|전번|소재지|명함|이메일|문의|연락처|지번|도로명|사업자|고객|기타|공동|주식회사|주문|배달|안내|주차|오픈|연중|국가|전국|추천|인기|국산|국내산|신메뉴|주메뉴|차림표)$/;
/** Trades that begin like a family name, and stand alone on a sign. */
const SHOP_WORD =
  /^(전자|전기|조명|전문|전문점|안경|안경원|안과|한의원|한방|공방|인쇄|금은방|정육점|방앗간|주점|편의점|문구|문구점|노래방|고깃집|주유소|정비|정비소|공업사|서점)$/;
/** What shops sell, or are called, under words that begin like a family name: 이모네, 하나몰. */
const DISH_OR_SHOP =
  /(?:밥|탕|찜|빵|떡|죽|전골|백반|정식|국수|라면|우동|어묵|오뎅|김치|고기|한우|장어|연어|문어|조개|주스|소주|우유|도넛|도시락|한식|양식|몰|마트|집|네|점|당|샵|텔|넷|폰)$/;

const ENGLISH_SURNAME =
  'Kim|Lee|Park|Choi|Jung|Jeong|Kang|Cho|Yoon|Jang|Lim|Han|Oh|Seo|Shin|Kwon|Hwang|Ahn|Song|Yoo|Ryu|Hong|Moon|Yang|Bae|Baek';
const ENGLISH_NAME = new RegExp(
  `^(?:(?:${ENGLISH_SURNAME}),? [A-Z][a-z]+([- ]?[A-Za-z][a-z]+)?|[A-Z][a-z]+([- ]?[A-Za-z][a-z]+)? (?:${ENGLISH_SURNAME}))$`,
  'i',
);

const LONGEST_NAME = 40;

export const isPersonName = (text: string): boolean =>
  (FAMILY_NAME.test(text) && ![FORM_WORD, SHOP_WORD, TITLE, DISH_OR_SHOP].some((word) => word.test(text))) ||
  (text.length <= LONGEST_NAME && ENGLISH_NAME.test(text));

/** Cards set names and form labels wide: 김 하 나, 성 명. */
const joinSpaced = (line: string) =>
  line.replace(/(?<![가-힣])[가-힣](?: [가-힣])+(?![가-힣])/g, (word) => word.replaceAll(' ', ''));

const NAME_LABELS = ['성명', '대표자', '상호', '법인명', '단체명'].map(wide).join('|');
const WIDE_LABEL = new RegExp(`(?<![가-힣])(?:${NAME_LABELS})(?![가-힣])`, 'g');
/** A label whose value stands on the next line, unless that is another label. */
const LABEL_ALONE =
  /^((?:성명|대표자|상호|법인명)(?:[^\S\n]*\([^)\n]*\))?)[\s:：]*\n\s*(?!성명|대표|상호|법인명|개업|등록|사업|업태|종목)(?=[^\s\d])/gm;

/** The text of a card or certificate with its name labels written closely, each before its value. */
export const withLabelsJoined = (text: string): string =>
  text
    .replace(WIDE_LABEL, (label) => label.replace(/\s/g, ''))
    .replace(/\[([가-힣]{2,6})\]/g, '$1 :')
    .replace(/\r\n?/g, '\n')
    .replace(LABEL_ALONE, '$1 : ');

/** The lines of a card, and each column of a line that holds several. */
export const cardLines = (text: string): string[] =>
  withLabelsJoined(text)
    .split(/[\r\n|\t]|\u0020{3,}/)
    .map((line) => normalizeText(joinSpaced(line)))
    .filter(Boolean);

export const wordsOf = (line: string): string[] => line.split(/[\s:：/,·()]+/).filter(Boolean);

export const isTitle = (word: string): boolean => TITLE.test(word);

function nameBesideTitle(line: string): string {
  const words = wordsOf(line);
  for (const [index, word] of words.entries()) {
    const joined = !TITLE.test(word) && (JOINED_BEFORE.exec(word) ?? JOINED_AFTER.exec(word))?.[1];
    if (joined && isPersonName(joined)) return joined;
    if (!TITLE.test(word) && word !== '성명') continue;
    // A title stands on either side of a name, a label before it.
    const beside = [word === '성명' ? '' : words[index - 1], words[index + 1]];
    const name = [...beside, ...words].find((candidate = '') => isPersonName(candidate));
    if (name) return name;
  }
  return '';
}

/** What stands between a name and the rest of its line; a department needs no sign: 마케팅팀 홍길동. */
const BESIDE_NAME = /\s*[:：/,·]\s*|(?<=팀|본부|사업부|영업부|관리부|총무부)\s+/;

const isKorean = (name: string): boolean => /^[가-힣]/.test(name);

/** The name of whoever the card or the certificate belongs to: the Korean one, where a card has it in both scripts. */
export function extractOwnerName(text: string): string {
  const lines = cardLines(text);
  const beside = lines.map(nameBesideTitle).find(Boolean);
  if (beside && isKorean(beside)) return beside;
  const names = lines.flatMap((line) => [line, ...line.split(BESIDE_NAME)]).filter(isPersonName);
  // A certificate names its owner behind a label; what else looks like a Korean name there is a line of goods.
  if (CERTIFICATE.test(text)) return names.find((name) => !isKorean(name)) ?? '';
  const korean = names.find((name) => isKorean(name) && (!beside || name.length > 2));
  const named = korean ?? beside ?? names[0];
  if (named) return named;
  const first = lines
    .map((line) => /^([가-힣]{2,4})\s+[A-Za-z]/.exec(line)?.[1])
    .find((word) => word && isPersonName(word));
  return first ?? '';
}

const CERTIFICATE = new RegExp(`${wide('사업자등록증')}|${wide('개업연월일')}`);

const OWNER_TITLES = '대표|대표이사|이사|사장|부사장|전무|상무|팀장|실장|원장|소장|CEO|CTO';

export const extractOwnerTitle = (text: string): string =>
  (new RegExp(`(${OWNER_TITLES})\\s*[가-힣]{2,4}`, 'i').exec(text) ??
    new RegExp(`(${OWNER_TITLES})`, 'i').exec(text))?.[1] ?? '';

export type StorePhotoType =
  'receipt_biz_stamp' | 'receipt' | 'storefront' | 'menu_partial' | 'business_card' | 'unknown';

const PHOTO_TYPES: [StorePhotoType, RegExp][] = [
  ['receipt_biz_stamp', /사업자(등록)?번호|BUSINESS\s*REG/i],
  ['receipt', /영수증|승인번호|카드번호|매출전표|결제금액|부가세/],
  ['storefront', /간판|전면|매장/],
  // "원" alone would make a menu of every card from 수원.
  ['menu_partial', /메뉴|MENU|\d\s*원/i],
  ['business_card', /대표|이사|사장|CEO|TEL|FAX|@/i],
];

export const detectStorePhotoType = (text: string): StorePhotoType =>
  PHOTO_TYPES.find(([, signs]) => signs.test(text))?.[0] ?? 'unknown';
