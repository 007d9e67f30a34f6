import type { Coordinate } from '@/core/records/place';
import { isAddressInTown, isInOneTown, namesHouse } from '@/core/text/koreanAddress';
import { isMailAddress } from '@/core/text/mailAndWeb';
import { isPhoneNumber } from '@/core/text/phoneNumbers';
import { isEmptyString } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { webAddressOf } from '@/core/webAddress';
import { namesTownAlone } from '@/location/address';

/** How many letters a shop's texts may have: in its record, and in the forms that leave less room. Links are as long as the homepage. */
export const SHOP_LENGTHS = {
  record: { businessName: 255, address: 255, detailAddress: 60, phone: 40, email: 80, ownerName: 40, homepage: 2048 },
  company: { businessName: 20, detailAddress: 20, homepage: 255 },
  event: { businessName: 20, detailAddress: 50, homepage: 200 },
} as const;

/** A shop as one of its forms holds it, without what that form doesn't ask for. */
export interface ShopFields {
  businessName: string;
  address: string;
  /** Where it stands on the map; null until it is set or looked up. */
  point: Coordinate | null;
  phone?: string;
  email?: string;
  homepage?: string;
  /** Up to three pages that speak of the shop. */
  links?: readonly (string | null)[];
}

/** Customers find some shops on the web by nothing but the name of their channel. */
const CHANNEL = /^@[\p{L}\d._-]+$/u;

const isPage = (text: string): boolean => webAddressOf(text) !== null || CHANNEL.test(text.trim());

interface TextRule {
  isFit: (text: string) => boolean;
  refusal: string;
}

const rule = (isFit: TextRule['isFit'], name: string, example: string): TextRule => ({
  isFit,
  refusal: `${withParticle(name, '을/를')} 확인해 주세요. 예: ${example}`,
});
const pageRule = (name: string) => rule(isPage, name, 'https://example.com 또는 @채널이름');

const OPTIONAL = {
  phone: rule(isPhoneNumber, '연락처', '010-0000-0000'),
  email: rule(isMailAddress, '이메일', 'shop@example.com'),
  homepage: pageRule('홈페이지'),
  link1: pageRule('홍보 URL 1'),
  link2: pageRule('홍보 URL 2'),
  link3: pageRule('홍보 URL 3'),
};

type OptionalText = keyof typeof OPTIONAL;

/** Plumbers, tutors and food trucks have no shop to visit, and often no address but their home. */
export const PUBLIC_ADDRESS = '주소는 회원에게 공개돼요. 매장이 없으면 ‘분당구 정자동’까지만 적어도 돼요.';

const ADDRESS: TextRule = {
  isFit: (text) => namesHouse(text) || namesTownAlone(text),
  refusal: '주소를 번지까지 적어 주세요. 예: 정자일로 95 (매장이 없으면 분당구 정자동)',
};

const RULES: Partial<Record<string, TextRule>> = { ...OPTIONAL, address: ADDRESS, channel: pageRule('유튜브 채널') };

/** Why a text can't stay in its field, as far as it tells by itself; empty when it can. */
export function faultOfText(field: string, text: string): string {
  const { isFit, refusal } = RULES[field] ?? {};
  return !isFit || isEmptyString(text) || isFit(text) ? '' : (refusal ?? '');
}

/** The address stands where the name should be. */
export const isNoBusinessName = ({ businessName, address }: Pick<ShopFields, 'businessName' | 'address'>): boolean =>
  isEmptyString(businessName) || businessName.trim() === address.trim() || isAddressInTown(businessName);

/**
 * Customers are paid where the shop is: without its point, an address names the house, and the town as well, since dozens of
 * them have a 중앙로 10. Who has no shop names the town alone, and nobody is paid for going there.
 */
export const isLocated = ({ address, point }: Pick<ShopFields, 'address' | 'point'>): boolean =>
  !isEmptyString(address) &&
  (point !== null || (namesHouse(address) && isInOneTown(address)) || namesTownAlone(address));

const TOWNLESS = '어느 시·군·구인지도 적거나 지도에서 위치를 선택해 주세요. 예: 성남시 분당구 정자일로 95';

export interface ShopFault {
  field: 'businessName' | 'address' | OptionalText;
  /** For its owner. */
  message: string;
}

const textsOf = ({ phone = '', email = '', homepage = '', links = [] }: Partial<ShopFields>) => {
  const [link1, link2, link3] = links;
  return { phone, email, homepage, link1: link1 ?? '', link2: link2 ?? '', link3: link3 ?? '' };
};

interface Asked {
  /** What has been kept of the shop before: whoever changes something else isn't held up by it. */
  known?: Partial<ShopFields>;
  /** The form has a map, and an address alone isn't enough for what comes next. */
  needsPoint?: boolean;
}

/** What has to be put right before a shop can be kept, the first thing first; null when nothing has. */
export function findShopFault(shop: ShopFields, { known = {}, needsPoint = false }: Asked = {}): ShopFault | null {
  if (isEmptyString(shop.businessName)) return { field: 'businessName', message: '상호명을 입력해 주세요.' };
  if (shop.businessName !== known.businessName && isNoBusinessName(shop)) {
    return { field: 'businessName', message: '상호명 자리에 주소가 있어요. 가게 이름을 적어 주세요.' };
  }
  const isMoved = shop.address !== known.address || shop.point !== known.point;
  const isAway = needsPoint ? isEmptyString(shop.address) || shop.point === null : isMoved && !isLocated(shop);
  if (isAway) return { field: 'address', message: namesHouse(shop.address) ? TOWNLESS : ADDRESS.refusal };
  const [texts, kept] = [textsOf(shop), textsOf(known)];
  for (const field of Object.keys(OPTIONAL) as OptionalText[]) {
    const message = texts[field] === kept[field] ? '' : faultOfText(field, texts[field]);
    if (message) return { field, message };
  }
  return null;
}
