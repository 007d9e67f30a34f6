import { readRecord, readText, textOf } from '@/core/values/read';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { locationShowRange } from '../categories';
import { ensureBenefitFive, proposeForm, writeForm } from '../formFields';
import { readApprovedMenus } from '../offer/approvedMenus';
import { chooseKioskMenu } from '../offer/chooseKioskMenu';
import { fieldsOfKind } from '../offer/offerSubject';
import { proposeProduct } from '../offer/writeOffer';
import { fittingTitle } from '../title/compactTitle';
import { inquiriesBy } from './applyEventAddEngine';
import { formatMenuIntroLine, resolveEventCategoryFromMiniHome } from './fromMiniHome';

/** Makes an event of the kiosk's menu, in the words that the server has drafted for it, if any. */
export function applyAiOnboardingPrefill(params: EventAddRouteParams): void {
  const { eventAdPrefill: drafted, advertiserPrefill: shop, kioskPrefill: board } = params;
  const { representative } = readApprovedMenus(params);
  const name = textOf(shop?.businessName);
  const page = normalizeMiniHomePayload(board ?? {});
  writeForm({
    ...fieldsOfKind('menu'),
    communityType: '',
    category: resolveEventCategoryFromMiniHome(page),
    locationShowRange: locationShowRange[0],
    kioskId: page.kioskId || readText(drafted, 'kiosk_id'),
    kioskAdvertiserInfo: readRecord(board, 'advertiserInfo') ?? readRecord(drafted, 'advertiser_info'),
    title: fittingTitle(readText(drafted, 'title') || (name && `${name} 이벤트`)),
    copywrite: readText(drafted, 'short_copy', 'subtitle'),
    introduce: readText(drafted, 'summary') || (representative ? formatMenuIntroLine(representative) : name),
    name,
    benefit: ensureBenefitFive([readText(drafted, 'benefit_text') || '방문·참여 혜택']),
    ...inquiriesBy(textOf(shop?.phone)),
  });
  proposeForm({ businessName: name });
  // Without a price it can't be what an event sells; the advertiser then chooses another.
  if (representative && chooseKioskMenu(representative)) proposeProduct(representative.name);
}
