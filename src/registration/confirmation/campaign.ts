import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { LOCAL_CURRENCY_PERCENT } from '@/core/constants/localCurrency';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { formatEventDate } from '@/core/values/dates';
import { readText } from '@/core/values/read';
import type { RegistrationForm } from '@/eventForm/formFields';
import { suggestEventPeriod } from '@/eventForm/period/eventDays';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

export interface CampaignMenu {
  name: string;
  /** In won; null where nobody said. */
  price: number | null;
  imageUri: string;
}

/** A campaign as its advertiser looks it through before it goes out. */
export interface Campaign {
  storeName: string;
  title: string;
  menus: CampaignMenu[];
  /** On the market's card; empty for none. */
  cardImage: string;
  heroImages: string[];
  address: string;
  phone: string;
  startDate: string;
  endDate: string;
}

/** Today and thirty days more. */
const USUAL_DAYS = 31;

const readMenu = ({ name, unitPrice, imageUri }: KioskMenuItem): CampaignMenu => ({
  name,
  price: unitPrice || null,
  imageUri: imageUri ?? '',
});

/** From what the menu intake and the kiosk have handed on, and from the form. */
export function readCampaign(params: EventAddRouteParams, form: RegistrationForm): Campaign {
  const { storeInfo } = params;
  const storeName = readText(storeInfo, 'businessName') || form.businessName.trim() || '내 매장';
  const { menus = [], heroImages = [] } = params;
  const hero = params.heroMenu ?? params.selectedMainItem ?? menus[0];
  const cardImage = readText(hero, 'imageUri') || readText(storeInfo, 'logoUri');
  const { start, end } = suggestEventPeriod(form.startDate, USUAL_DAYS);
  return {
    storeName,
    title: form.title.trim() || `${storeName} 방문 이벤트`,
    menus: menus.map(readMenu),
    cardImage,
    heroImages: heroImages.length > 0 ? heroImages : [cardImage].filter(Boolean),
    address: readText(storeInfo, 'address') || form.adress.trim(),
    phone: readText(storeInfo, 'phone'),
    startDate: form.startDate || start,
    endDate: form.endDate || end,
  };
}

export const periodOf = ({ startDate, endDate }: Campaign): string =>
  [startDate, endDate].map((day) => formatEventDate(day) || day).join(' ~ ');

export const menuNames = ({ menus }: Pick<Campaign, 'menus'>): string =>
  menus
    .slice(0, 3)
    .map(({ name }) => name)
    .filter(Boolean)
    .join(' · ');

/** What each campaign offers. */
export const CAMPAIGN_BENEFITS = [
  `방문 인증 +${POINT_PER_PARTICIPANT}P 즉시 적립`,
  `지역화폐 결제 추가 ${LOCAL_CURRENCY_PERCENT}% 혜택`,
  '중개수수료 없음',
  '직거래 주문 지원',
];
