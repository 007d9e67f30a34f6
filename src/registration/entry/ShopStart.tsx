import { useEffect, useState } from 'react';
import { AdvertiserRegistration } from '@/advertiser/registration/AdvertiserRegistration';
import type { RegisteredAdvertiser } from '@/advertiser/registration/approve';
import {
  type EventAddDraft,
  mergeAdvertiserIntoDraft,
  mergeEventIntoDraft,
} from '@/advertiser/registration/eventAddDraft';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { type Row, readText } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PremiumDraftHeader } from '../components/PremiumDraftHeader';
import { AdvertiserStartNarration } from '../components/StepNarration';
import { TemporarySaveButton } from '../drafts/TemporarySaveButton';
import { proposeForm, writeForm } from '../form/formFields';
import { setRegistration } from '../funnel/flowContext';
import { writeEventAddParams } from '../funnel/routeParams';
import { useEventAddDraftScreen } from '../funnel/useEventAddDraftScreen';
import { FROM_MARKET } from './firstStep';

/** Whoever comes back to the start has been through it. */
const PASSED: EventAddRouteParams = {
  advertiserProfileConfirmed: true,
  fromAdvertiserApproval: true,
  skipAdvertiserReview: true,
  forcePhotoUploadStep: true,
};

/** What was meant for this one opening must not steer the next. */
function withoutOrders(params: EventAddRouteParams): EventAddRouteParams {
  const { forceAdvertiserRegistration, resetEventAddFlow, openAdvertiserEdit, ...others } = params;
  const { allowAdvertiserRescan, checkpointRecovery, skipAdvertiserReview, ...carried } = others;
  return carried;
}

/** The shop's details are the first part of the form that its event is made of. Answers them as a draft of it. */
function takeShop({ values, advertiserId, draftId }: RegisteredAdvertiser): EventAddDraft {
  const { businessName, address, detailAddress, coordinate, homepage, ownerName, phone } = values;
  const shop = mergeAdvertiserIntoDraft(null, { ...values, ...coordinate, advertiserId, source: 'user_confirm' });
  const eventAddDraft = mergeEventIntoDraft(shop, { title: `${businessName} 이벤트`, address });
  writeForm({ businessName, adress: address, detailAdress: detailAddress, coordinate: coordinate ?? '' });
  proposeForm({ homepageUrl: homepage, host: businessName, organizer: businessName });
  setRegistration({
    advertiserId,
    draftId,
    businessName,
    address,
    ownerName,
    phone,
    eventAddDraft: { ...eventAddDraft },
  });
  return eventAddDraft;
}

/** The advertiser's own details, before any event is written. */
export default function ShopStart({ route }: ScreenProps<'EventAdd0'>) {
  const navigation = useNavigation<'EventAdd0'>();
  const [params] = useState(() => route.params ?? {});
  // By this a reload finds the way back here.
  useEffect(() => navigation.setParams({ forceAdvertiserRegistration: true }), [navigation]);
  const carried = withoutOrders(params);
  useEventAddDraftScreen('EventAdd0', carried);

  const goOn = (registered: RegisteredAdvertiser | null) => {
    const next: EventAddRouteParams = { ...carried, ...FROM_MARKET, eventAddNavDirection: 'forward' };
    if (registered) {
      next.eventAddDraft = { ...takeShop(registered) };
      next.advertiserId = registered.advertiserId;
      next.savedAdvertiserMessage = registered.message;
    }
    writeEventAddParams(next);
    navigation.replace('EventAdd0Complete', { ...next, ...PASSED });
  };
  const goOnWithEvent = (kiosk: Row | null) => {
    const next: EventAddRouteParams = {
      ...carried,
      ...FROM_MARKET,
      myId: readAtom(idState),
      kioskId: readText(kiosk, 'kioskId'),
      representativeMenuId: readText(kiosk, 'representativeMenuId'),
      eventAddNavDirection: 'forward',
    };
    writeEventAddParams(next);
    navigation.replace('EventAdd1', next);
  };

  const giveUp = (drop: () => void) => {
    drop();
    resetToHomeTab(navigation, { fromTab: 'reward' });
  };

  return (
    <AdvertiserRegistration
      params={params}
      onRegistered={goOn}
      onEvent={goOnWithEvent}
      guidance={<AdvertiserStartNarration />}
      head={({ title, isDone, keep, drop }) => (
        <PremiumDraftHeader
          title={title}
          onCancel={isDone ? undefined : () => giveUp(drop)}
          rightSlot={keep && <TemporarySaveButton keep={keep} />}
        />
      )}
    />
  );
}
