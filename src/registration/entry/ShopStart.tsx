import { useEffect, useState } from 'react';
import { AdvertiserRegistration, type RegistrationHead } from '@/advertiser/shopSignup/AdvertiserRegistration';
import type { RegisteredAdvertiser } from '@/advertiser/shopSignup/approve';
import { mergeAdvertiserIntoDraft, mergeEventIntoDraft } from '@/advertiser/shopSignup/shopHandover';
import { isSetAside } from '@/advertiser/shopSignup/unfinished';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { preparesCompanyPromotions, recoversCompanyEvents } from '@/core/config/abilities';
import { confirm } from '@/core/notice';
import { type Row, readText } from '@/core/values/read';
import { endRegistration, setRegistration } from '@/eventForm/flowContext';
import { proposeForm, writeForm } from '@/eventForm/formFields';
import { FROM_MARKET, registrationKindOf, writeEventAddParams } from '@/eventForm/routeParams';
import { wayToFirstStep } from '@/eventForm/wayToFirstStep';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { TemporarySaveButton } from '../drafts/TemporarySaveButton';
import { PremiumDraftHeader } from '../frame/PremiumDraftHeader';
import { AdvertiserStartNarration } from '../frame/StepNarration';
import { useEventAddDraftScreen } from '../funnel/useEventAddDraftScreen';
import { CompanyBeginnings } from './companyCards';

/** Carried along from here, so that an advertiser who comes back isn't asked for the same details again. */
const PASSED: EventAddRouteParams = { skipAdvertiserReview: true };

/** Without what was meant for this opening only: carried along, it would open the page in the same way again. */
export function withoutOrders(params: EventAddRouteParams): EventAddRouteParams {
  const { forceAdvertiserRegistration, resetEventAddFlow, openAdvertiserEdit, ...others } = params;
  const { allowAdvertiserRescan, checkpointRecovery, skipAdvertiserReview, ...carried } = others;
  return carried;
}

/** The shop's details are the first part of the form that its event is made of. */
function takeShop({ values, advertiserId, draftId }: RegisteredAdvertiser): void {
  const { businessName, address, detailAddress, coordinate, homepage, ownerName, phone } = values;
  const shop = mergeAdvertiserIntoDraft(null, { ...values, ...coordinate, advertiserId, source: 'user_confirm' });
  const eventAddDraft = mergeEventIntoDraft(shop, { title: `${businessName} 이벤트`, address });
  writeForm({ businessName, adress: address, detailAdress: detailAddress, coordinate: coordinate ?? '' });
  proposeForm({ homepageUrl: homepage, host: businessName, organizer: businessName });
  setRegistration({ advertiserId, draftId, businessName, address, ownerName, phone, eventAddDraft });
}

const QUESTION = '광고주 등록을 그만둘까요?';
const WARNING = '작성 중인 내용은 지워지고, 임시저장한 내용만 남습니다.';
const CHOICES = { yes: '등록 취소', no: '계속 작성하기', destructive: true };

/** The advertiser's own details, before any event is written. */
export default function ShopStart({ route }: ScreenProps<'EventAdd0'>) {
  const navigation = useNavigation<'EventAdd0'>();
  const [params] = useState(() => route.params ?? {});
  // After a reload the address alone says that this page was open.
  useEffect(() => navigation.setParams({ forceAdvertiserRegistration: true }), [navigation]);
  const carried = withoutOrders(params);
  // News for the neighbourhood sell nothing, so they neither come from the market nor lead to a kiosk.
  const isNews = registrationKindOf(carried) === 'region';
  const origin = isNews ? {} : FROM_MARKET;
  useEventAddDraftScreen('EventAdd0', carried);

  const goOn = (registered: RegisteredAdvertiser | null) => {
    const next: EventAddRouteParams = { ...carried, ...origin, eventAddNavDirection: 'forward' };
    if (registered) {
      takeShop(registered);
      next.advertiserId = registered.advertiserId;
    }
    writeEventAddParams(next);
    // A shop that its server will only know by the first event has no kiosk to begin with.
    const isUnknown = registered !== null && readAtom(isAdvertiserState) !== true;
    if (isNews || isUnknown) navigation.replace('EventAdd1', next);
    else navigation.replace('EventAdd0Complete', { ...next, ...PASSED });
  };
  const goOnWithEvent = (kiosk: Row | null) => {
    const next: EventAddRouteParams = {
      ...carried,
      ...origin,
      myId: readAtom(idState),
      kioskId: readText(kiosk, 'kioskId'),
      eventAddNavDirection: 'forward',
    };
    writeEventAddParams(next);
    if (isNews) navigation.replace('EventAdd1', next);
    else navigation.replace(...wayToFirstStep(next));
  };

  const giveUp = async ({ isUnfinished, drop }: RegistrationHead) => {
    if (isUnfinished && !(await confirm(QUESTION, WARNING, CHOICES))) return;
    drop();
    resetToHomeTab(navigation, params);
    endRegistration();
  };

  return (
    <AdvertiserRegistration
      params={params}
      onRegistered={goOn}
      onEvent={goOnWithEvent}
      guidance={<AdvertiserStartNarration />}
      forCompanies={(preparesCompanyPromotions || recoversCompanyEvents) && <CompanyBeginnings />}
      head={(head) => (
        <PremiumDraftHeader
          title={head.title}
          leftSlot={!head.isDone && <CancelCross label="광고주 등록 취소" onPress={() => giveUp(head)} />}
          rightSlot={head.keep && <TemporarySaveButton keep={head.keep} isKept={isSetAside} />}
        />
      )}
    />
  );
}
