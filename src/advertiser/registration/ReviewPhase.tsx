/*
 * Connects the review form to everything that can change or check its values: an edit sheet, a
 * postal address search, a map screen, the device's location, the phone from signup and the
 * business check. The values live with the parent. Each handler here builds a complete new record
 * and hands it up through onChange, or sends only a message through onSay and leaves the values
 * alone. Whatever brings a new address also replaces its coordinate and empties the detail
 * address, so the three don't drift apart.
 */
import { useRef, useState } from 'react';
import { advertiserAdressState, advertiserCoordinateState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { tell, toast } from '@/core/notice';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { checkBusiness } from './businessCheck';
import { type ConfirmStepProps, EventAdd0AiConfirmStep } from './ConfirmStep';
import { getAdvertiserDeviceLocationCandidate } from './deviceAddress';
import { EventAdd0FieldEditSheet } from './FieldSheet';
import { changeMessage, type EditedField } from './fieldTexts';
import { type ReviewValues, readReviewValues, withEdit } from './review';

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
  /**
   * Takes the whole record, not just the changed fields, so callers spread the current values
   * first. An empty feedback means that there is nothing to tell.
   */
  onChange: (values: ReviewValues, feedback: string) => void;
  onSay: (feedback: string) => void;
}

/** The review with what its fields open: the sheet, the address search, the map, the tax office. */
export function ReviewPhase({ onChange, onSay, ...confirm }: ReviewPhaseProps) {
  const { values } = confirm.state;
  const navigation = useNavigation();
  const sheet = useRef<BottomSheetHandle>(null);
  // One sheet serves all fields and needs a field from the first render on; openField sets the
  // real one before presenting it.
  const [field, setField] = useState<EditedField>('businessName');
  const [isSearching, setIsSearching] = useState(false);
  const [businessCheckBusy, setBusinessCheckBusy] = useState(false);
  /** The point that was chosen before the map opened; undefined while it isn't open. */
  const pointBefore = useRef<unknown>(undefined);

  // Takes over the point chosen on the map, which comes back through shared atoms and not as a
  // result of the navigation. The ref is emptied first, so one visit to the map counts once.
  // Points are compared by reference: with null before and a point now, the address is replaced;
  // with the same object as before, nothing changes.
  useWhileInFront(() => {
    const before = pointBefore.current;
    pointBefore.current = undefined;
    const coordinate = readAtom(advertiserCoordinateState);
    if (before === undefined || !coordinate || coordinate === before) return;
    onChange({ ...values, address: readAtom(advertiserAdressState), detailAddress: '', coordinate }, '');
  });

  const openField = (chosen: EditedField) => {
    setField(chosen);
    sheet.current?.present();
  };
  // withEdit decides what else changes: a different address drops its detail and coordinate, while
  // the same text keeps both.
  const saveField = (changed: EditedField, text: string) => {
    onChange(withEdit(values, changed, text), '');
    sheet.current?.dismiss();
    toast(changeMessage(changed, text));
  };
  const searchAddress = () => {
    sheet.current?.dismiss();
    setIsSearching(true);
  };
  // The current point has to be noted before the push, since the return from the map is judged
  // against it.
  const openMap = () => {
    sheet.current?.dismiss();
    pointBefore.current = readAtom(advertiserCoordinateState);
    navigation.push('RegionSelect', { selectorContext: 'event_add' });
  };
  // A failed lookup returns before onChange, so the former address stays together with its own
  // coordinate.
  const takeAddress = async (address: string) => {
    setIsSearching(false);
    const place = await resolveAddressToCoordinateNaver(address);
    if (!place.ok) return tell('주소 검색 실패', '주소의 위치를 찾지 못했습니다. 다시 검색해 주세요.');
    const { latitude, longitude } = place;
    onChange({ ...values, address, detailAddress: '', coordinate: { latitude, longitude } }, '');
  };
  // Without a location only the message changes, and it depends on whether the address or the
  // position itself was missing.
  const takeDeviceLocation = async () => {
    const found = await getAdvertiserDeviceLocationCandidate();
    if (found.ok) {
      const { address, coordinate } = found;
      const next = { ...values, address, detailAddress: '', coordinate };
      return onChange(next, '현재 위치로 주소 후보를 입력했습니다. 제출 전 주소를 확인해 주세요.');
    }
    onSay(
      found.reason === 'address_unavailable'
        ? '현재 위치에서 주소를 찾지 못했습니다. 주소 검색 또는 직접 입력으로 계속해 주세요.'
        : '위치 권한 또는 기기 위치를 확인할 수 없습니다. 주소 검색으로 계속해 주세요.',
    );
  };
  // Reading the signup profile through readReviewValues gives the phone the same display format as
  // the other values.
  const takeSignupPhone = async () => {
    const { phone } = readReviewValues(await loadSignupProfile());
    if (phone) return onChange({ ...values, phone }, '가입할 때 인증한 연락처를 불러왔습니다.');
    onSay('가입할 때 인증한 연락처가 없습니다. 추가 정보에서 직접 입력해 주세요.');
  };
  const verify = async () => {
    setBusinessCheckBusy(true);
    const { message } = await checkBusiness(values);
    setBusinessCheckBusy(false);
    onSay(message || '확인이 필요합니다.');
  };

  return (
    <>
      <EventAdd0AiConfirmStep
        {...confirm}
        onNumbersChange={(changes) =>
          onChange({ ...values, ...changes }, '내용을 수정했어요. 사업자 정보를 다시 확인해 주세요.')
        }
        businessCheckBusy={businessCheckBusy}
        onVerifyBusiness={verify}
        onFieldPress={openField}
        onUseDeviceLocation={takeDeviceLocation}
        onVerifiedPhonePress={takeSignupPhone}
      />
      <EventAdd0FieldEditSheet
        ref={sheet}
        field={field}
        currentValue={values[field]}
        onSave={saveField}
        onOpenAddressSearch={searchAddress}
        onOpenRegionSelector={openMap}
      />
      <PostalAddressSearch visible={isSearching} onClose={() => setIsSearching(false)} onPick={takeAddress} />
    </>
  );
}
