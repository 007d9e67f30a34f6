import { type AdvertiserProfile, readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import type { ShopRecord } from '@/advertiser/profile/shopRecord';
import type { Coordinate } from '@/core/records/place';
import type { SignupProfile } from '@/core/storage/signupProfile';
import { firstFilled } from '@/core/text/firstFilled';
import { isPlaceholderMail } from '@/core/text/mailAndWeb';
import { formatPhoneDisplay } from '@/core/text/phoneNumbers';
import { isEmptyString, readText } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import type { CSEditAdvertiserInfo } from '@/core/wire/rest/advertiser';
import { findShopFault, type ShopFields } from '../shopRules';

/** What the advertiser can change, under the server's names. */
export interface ShopInformation {
  businessName: string;
  adress: string;
  detailAdress: string;
  coordinate: Coordinate | null;
  homepageUrl: string;
  youtubeUrl1: string;
  youtubeUrl2: string;
  youtubeUrl3: string;
}

export const PROMOTION_FIELDS = ['youtubeUrl1', 'youtubeUrl2', 'youtubeUrl3'] as const;

export interface PickedLogo {
  uri: string;
  extension: string;
}

export interface Shop {
  /** As the server has it. */
  saved: ShopInformation;
  /** As it is shown, with what hasn't been sent yet. */
  current: ShopInformation;
  /** Where the logo lies; empty without one. */
  logo: string;
  /** Takes its place with the next save. */
  newLogo: PickedLogo | null;
  ownerName: string;
  phone: string;
  email: string;
  /** How many details of the owner are known, though nobody has checked them: birth date, gender, carrier. */
  ownerDetails: number;
  /** In milliseconds; 0 where it isn't known. */
  updatedAt: number;
  /** Who knows of the shop: the server, this phone, or only the business card from the sign-up. */
  source: 'server' | 'phone' | 'card';
  untoldPages: ShopRecord['untoldPages'];
}

const isKnown = ({ businessName, address }: AdvertiserProfile) => Boolean(businessName || address);

export const isShopKnown = ({ current }: Shop): boolean => Boolean(current.businessName || current.adress);

const informationOf = (profile: AdvertiserProfile, promotionUrls: string[] = []): ShopInformation => ({
  businessName: profile.businessName,
  adress: profile.roadAddress || profile.address,
  detailAdress: profile.detailAddress,
  coordinate: profile.coordinate,
  homepageUrl: profile.homepage,
  youtubeUrl1: promotionUrls[0] ?? '',
  youtubeUrl2: promotionUrls[1] ?? '',
  youtubeUrl3: promotionUrls[2] ?? '',
});

const DETAILS = [['birthDate', 'birth_date'], ['gender'], ['carrier', 'mobileCarrier']];

/**
 * One shop out of all that is known of it. The server's record counts; the phone only adds what that doesn't speak of,
 * and stands in for it where it can't be read.
 */
export function composeShop(
  server: ShopRecord | null,
  phone: AdvertiserProfile | null,
  signup: SignupProfile | null,
): Shop {
  const card = readAdvertiserProfile(signup);
  const known = [server, phone, card].filter((one) => one !== null);
  const hasOnlyCard = isKnown(card) && !(phone && isKnown(phone));
  const source = server ? 'server' : hasOnlyCard ? 'card' : 'phone';
  const first = (field: 'ownerName' | 'phone') => firstFilled(...known.map((one) => one[field]));

  const current = informationOf(server ?? (hasOnlyCard ? card : (phone ?? card)), server?.promotionUrls);
  if (!server || server.untoldPages.includes('homepageUrl')) current.homepageUrl ||= phone?.homepage ?? '';
  return {
    saved: current,
    current,
    logo: server?.logoUri ?? '',
    newLogo: null,
    ownerName: first('ownerName'),
    phone: formatPhoneDisplay(first('phone')),
    email: known.map(({ email }) => email).find((mail) => mail && !isPlaceholderMail(mail)) ?? '',
    ownerDetails: DETAILS.filter((names) => [server, signup].some((one) => readText(one, ...names))).length,
    updatedAt: (server ?? phone)?.savedAt ?? 0,
    source,
    untoldPages: server?.untoldPages ?? [],
  };
}

type Changes = Omit<CSEditAdvertiserInfo, 'myId' | 'logo'>;

/** What the server is to change; null leaves a field as it is. */
export function changesOf({ saved, current }: Pick<Shop, 'saved' | 'current'>): Changes {
  const fields = Object.keys(current) as (keyof ShopInformation)[];
  const isSame = (field: keyof ShopInformation) => JSON.stringify(saved[field]) === JSON.stringify(current[field]);
  return Object.fromEntries(
    fields.map((field) => [field, isSame(field) ? null : current[field]]),
  ) as unknown as Changes;
}

/** Lays what was changed over the shop as it is by now. */
export const withChanges = (shop: Shop, changes: Changes): Shop => ({
  ...shop,
  current: { ...shop.current, ...Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== null)) },
});

const PAGES: Partial<Record<string, string>> = {
  homepage: '회사 홈페이지',
  link1: '홍보 URL 1',
  link2: '홍보 URL 2',
  link3: '홍보 URL 3',
};

const fieldsOf = (information: ShopInformation): ShopFields => ({
  businessName: information.businessName,
  address: information.adress,
  point: information.coordinate,
  homepage: information.homepageUrl,
  links: PROMOTION_FIELDS.map((field) => information[field]),
});

/** Why the information can't be saved as it stands; null when it can. */
export function findFault({ saved, current }: Pick<Shop, 'saved' | 'current'>) {
  const fault = findShopFault(fieldsOf(current), { known: fieldsOf(saved) });
  if (!fault) return null;
  if (isEmptyString(current.businessName)) {
    return { title: '상호명 확인', message: '상호명 또는 광고 주체를 입력해 주세요.' };
  }
  const page = PAGES[fault.field];
  if (!page) return { title: '정보 확인', message: fault.message };
  const message = `${withParticle(page, '은/는')} http:// 또는 https://로 시작하는 올바른 주소를 입력해 주세요.`;
  return { title: 'URL 확인', message };
}
