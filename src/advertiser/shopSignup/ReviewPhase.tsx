import { useRef, useState } from 'react';
import { toast } from '@/core/notice';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { useShopPlace } from '../storeLocation/useShopPlace';
import { type ConfirmStepProps, EventAdd0AiConfirmStep } from './EventAdd0AiConfirmStep';
import { EventAdd0FieldEditSheet } from './EventAdd0FieldEditSheet';
import { askTaxOffice, placeAddress, takeDeviceLocation, takeSignupPhone } from './fieldQuestions';
import { changeMessage, type ReviewedField } from './fieldTexts';
import type { Feedback, FieldAnswer, Topic } from './registrationState';
import { type Changes, editOf, movedTo, writtenIn } from './review';

type Consented = Pick<
  ConfirmStepProps,
  | 'state'
  | 'onPhoto'
  | 'onReadAgain'
  | 'signupPhoneMasked'
  | 'signupPhoneContactEnabled'
  | 'onSignupPhoneContactChange'
  | 'agreementAccepted'
  | 'onAgreementToggle'
>;

interface ReviewPhaseProps extends Consented {
  onChange: (changes: Changes, feedback?: Feedback) => void;
  onAsk: (about: Topic, answering: Promise<FieldAnswer>) => void;
}

const CHECK_AGAIN: Feedback = { text: '내용을 수정했어요. 사업자 정보를 다시 확인해 주세요.', about: 'business' };

/** The review with what its fields open: the sheet, the address search, the map, the tax office. */
export function ReviewPhase({ onChange, onAsk, ...confirm }: ReviewPhaseProps) {
  const { values } = confirm.state;
  const sheet = useRef<BottomSheetHandle>(null);
  const [field, setField] = useState<ReviewedField>('businessName');
  const [isSearching, setIsSearching] = useState(false);
  /** What the sheet gives way to. It takes the focus along when it goes, so nothing opens before it has gone. */
  const afterSheet = useRef<(() => void) | null>(null);

  const openMap = useShopPlace({ address: values.address, point: values.coordinate }, (address, coordinate) =>
    // A floor belongs to its building.
    onChange(address === values.address ? { coordinate } : movedTo(address, coordinate)),
  );

  const openField = (chosen: ReviewedField) => {
    setField(chosen);
    sheet.current?.present();
  };
  const saveField = (text: string) => {
    onChange(editOf(values, field, text));
    sheet.current?.dismiss();
    toast(changeMessage(field, text));
  };
  const giveWayTo = (open: () => void) => () => {
    afterSheet.current = open;
    sheet.current?.dismiss();
  };
  const goOn = () => {
    const open = afterSheet.current;
    afterSheet.current = null;
    if (open) setTimeout(open);
  };

  return (
    <>
      <EventAdd0AiConfirmStep
        {...confirm}
        onNumbersChange={(changes) => onChange(changes, CHECK_AGAIN)}
        onVerifyBusiness={() => onAsk('business', askTaxOffice(values))}
        onFieldPress={openField}
        onUseDeviceLocation={() => onAsk('place', takeDeviceLocation())}
        onVerifiedPhonePress={() => onAsk('contact', takeSignupPhone())}
      />
      <EventAdd0FieldEditSheet
        ref={sheet}
        field={field}
        currentValue={writtenIn(values, field)}
        onSave={saveField}
        onOpenAddressSearch={giveWayTo(() => setIsSearching(true))}
        onOpenRegionSelector={giveWayTo(openMap)}
        onGone={goOn}
      />
      <PostalAddressSearch
        visible={isSearching}
        onClose={() => setIsSearching(false)}
        onPick={(address) => {
          setIsSearching(false);
          onAsk('place', placeAddress(address));
        }}
      />
    </>
  );
}
