import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { firstLetters } from '@/core/text/letters';
import { wonText } from '@/core/values/money';
import { classifyIndustryWeighted } from '@/menu/industry/classifyIndustry';
import type { MiniHomeCategory, MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import { categoryInfo, locationShowRange } from '../categories';
import { noteMenuTexts } from '../copy/menuTexts';
import { type ChosenRow, ensureBenefitFive, type MenuTexts, proposeForm, readForm, writeForm } from '../formFields';
import { writePreparedOffer } from '../offer/preparedOffer';
import { fittingTitle } from '../title/compactTitle';

const LONGEST_COPY = 80;
const MENUS_NAMED = 6;

/** What an event of a shop is filed under whose trade nothing but the kind of its page tells. */
const CATEGORY_TAGS: Record<MiniHomeCategory, string> = {
  food: 'food',
  cafe: 'food',
  retail: 'fashion',
  beauty: 'health',
  lodging: 'leisure',
  education: 'education',
  repair: 'life',
  etc: 'etc',
};

type Shop = Pick<MiniHomePayload, 'confirmedIndustryKey' | 'businessName' | 'menuItems' | 'categoryKey'>;

/** The owner's word on their trade counts first, then the kind of page that they chose, which is food until they do. */
function categoryTagOf({ confirmedIndustryKey, businessName, menuItems, categoryKey }: Shop): string {
  const confirmed = getIndustryCategoryDef(confirmedIndustryKey);
  if (confirmed) return confirmed.eventCategory;
  const menuNames = menuItems.map(({ name }) => name);
  const told = classifyIndustryWeighted({ storeName: businessName, menuNames }).recommended;
  const suitsPage = categoryKey === 'food' || categoryKey === told?.page;
  return told && suitsPage ? told.eventCategory : CATEGORY_TAGS[categoryKey];
}

/** What the events of a shop are filed under. */
export function resolveEventCategoryFromMiniHome(shop: Shop): ChosenRow | '' {
  const wanted = categoryTagOf(shop);
  return categoryInfo.find(({ tag }) => tag === wanted) ?? '';
}

export const formatMenuIntroLine = ({ name, unitPrice }: MiniHomeMenuItem): string =>
  name && unitPrice ? `${name} ${wonText(unitPrice)}` : name;

/** Without a price it says which product the event is about, and no more. */
const soldItem = ({ name, unitPrice }: Pick<MiniHomeMenuItem, 'name' | 'unitPrice'>) => ({
  productName: name.trim(),
  originPrice: unitPrice ? String(unitPrice) : '',
});

/** Lets the event be about the first item of a menu, unless it is about something already. Answers whether it was. */
export function proposeHero({ menuItems: [hero] }: Pick<MiniHomePayload, 'menuItems'>): boolean {
  const isOpen = readForm().productName === '';
  if (hero) writePreparedOffer(soldItem(hero), 'proposed');
  return isOpen && readForm().productName !== '';
}

/** What the menu of the kiosk says of an event that sells something from it. */
export function textsOf({ businessName, menuItems }: MiniHomePayload): MenuTexts {
  const [hero] = menuItems;
  const names = menuItems.slice(0, MENUS_NAMED).flatMap(({ name }) => name || []);
  return {
    title: businessName && fittingTitle(`${businessName} 이벤트`),
    copywrite: firstLetters(hero ? formatMenuIntroLine(hero) : '', LONGEST_COPY),
    // Without their prices: those change on the kiosk while the event runs. A bare list would read like one set.
    introduce: names.length > 0 ? `저희 매장에는 이런 메뉴가 있어요: ${names.join(' · ')}` : businessName,
  };
}

/**
 * Makes an event of the shop's page. What is known of the shop itself stays, and so does how it can be reached: a page
 * may have been read from an old photo.
 */
export function applyMiniHomeToEventAtoms(page: MiniHomePayload): void {
  const { businessName, kioskId, advertiserInfo, menuItems } = page;
  const event = {
    category: resolveEventCategoryFromMiniHome(page),
    locationShowRange: locationShowRange[0],
    ...textsOf({ ...page, businessName: businessName || readForm().businessName }),
  };
  const [hero] = menuItems;
  if (hero) {
    writePreparedOffer(soldItem(hero));
    writeForm(event);
    noteMenuTexts(event);
  } else {
    // Without a menu the page has nothing to put in the place of what the advertiser has written.
    proposeForm(event);
  }
  writeForm({ ...(kioskId && { kioskId }), ...(advertiserInfo && { kioskAdvertiserInfo: advertiserInfo }) });
  proposeForm({ businessName, name: businessName });
  if (!readForm().benefit.some(Boolean)) writeForm({ benefit: ensureBenefitFive(['방문·참여 혜택']) });
}

/** Takes one item of a menu into the event. */
export const applyKioskMenuItemToEventAtoms = (item: Pick<MiniHomeMenuItem, 'name' | 'unitPrice'>): void =>
  writePreparedOffer(soldItem(item));
