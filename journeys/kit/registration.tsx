/*
 * Offers a table of named pages with the controls of event registration: the form fields, the
 * strip of kiosk menus, the step for a returning advertiser and the logos of parties. Fields mixes
 * two kinds of state: the event kind and the product name come from the shared form through
 * useFormField, while the chosen category lives in the component. Many handlers answer with a
 * toast, so that a press leaves a visible trace.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { toast } from '@/core/notice';
import { ElectionLogoPreviewContainer } from '@/election/waiting/ElectionLogoPreviewContainer';
import { CategorySheet } from '@/eventForm/components/CategorySheet';
import { EventAddExampleDot } from '@/eventForm/components/EventAddExampleDot';
import { PickerField } from '@/eventForm/components/PickerField';
import { StepTextField } from '@/eventForm/components/StepTextField';
import type { ChosenRow } from '@/eventForm/formFields';
import { nameProduct } from '@/eventForm/offer/writeOffer';
import { useFormField } from '@/eventForm/useForm';
import { EventAdd0ReturningAdvertiserStep } from '@/menuMaking/start/EventAdd0ReturningAdvertiserStep';
import { KioskMenuStrip } from '@/registration/steps/offer/KioskMenuStrip';
import { EventKindSelectorCard } from '@/registration/steps/reach/EventKindSelectorCard';
import { CancelButton } from '@/registration/waiting/CancelButton';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';

/**
 * Seventeen rows make a long list for the sheet. Tags count from 0 and names from 1, so c0 is "분류
 * 1" and c16 is "분류 17".
 */
const CATEGORIES = Array.from({ length: 17 }, (_, place) => ({
  tag: `c${place}`,
  name: `분류 ${place + 1}`,
  desc: '음식점, 카페, 배달 서비스 등',
}));

function Fields() {
  const sheet = useRef<BottomSheetHandle>(null);
  const [category, setCategory] = useState<ChosenRow | ''>('');
  const [kind, setKind] = useFormField('eventKind');
  // Read here without its setter: typing goes through nameProduct, the form's own way to change a
  // product name.
  const [productName] = useFormField('productName');
  // The function form creates the Animated.Value once and keeps it over later renders, so the dots
  // and the effect below work on the same object.
  const [progress] = useState(() => new Animated.Value(0));
  // Six dots have the indexes 0 to 5, so 2.5 lies halfway between the third and the fourth and
  // shows the state in between.
  useEffect(() => progress.setValue(2.5), [progress]);
  return (
    <View style={{ gap: 24, padding: 16 }}>
      <CancelButton onPress={() => toast('취소')} />
      <StepTextField
        isRequired
        label="상품명"
        placeholder="메뉴 이름"
        maxLength={20}
        value={productName}
        onChangeText={nameProduct}
      />
      <StepTextField label="판매가" unit="원" value="17,000" />
      <StepTextField multiline label="소개" placeholder="가게를 소개해 주세요" maxLength={1000} value="" />
      <EventKindSelectorCard selected={kind} aiDetected={{ kind: 'community', confidence: 0.83 }} onSelect={setKind} />
      <PickerField
        label="카테고리"
        value={category === '' ? '' : category.name}
        onPress={() => sheet.current?.present()}
      />
      <PickerField disabled icon="schedule" label="시작 시간" value="" onPress={() => {}} />
      <CategorySheet ref={sheet} categories={CATEGORIES} category={category} onChoose={setCategory} />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        {CATEGORIES.slice(0, 6).map(({ tag }, index) => (
          <EventAddExampleDot key={tag} index={index} length={6} progress={progress} />
        ))}
      </View>
    </View>
  );
}

const kioskMenu = () => (
  <View style={{ padding: 16 }}>
    <KioskMenuStrip returnTo="EventAdd1" returnParams={{}} onApplyMenuItem={({ name }) => toast(name)} />
  </View>
);

/**
 * Four ways on from the step, each with a toast of its own, so that the word shown tells which one
 * was pressed.
 */
const WAYS = {
  onEditInfo: () => toast('수정'),
  onRecheckInfo: () => toast('명함'),
  onTakePhoto: () => toast('사진'),
  onGalleryUpload: () => toast('갤러리'),
};

const returningAdvertiser = () => (
  <View style={{ gap: 16, padding: 16 }}>
    <EventAdd0ReturningAdvertiserStep
      businessName="정자동빵집"
      ownerName="한가람"
      phone="031-711-0101"
      address="13561 경기도 성남시 분당구 정자일로 95"
      {...WAYS}
    />
  </View>
);

/**
 * A picture inside its own address needs no request. The encoding matters, because quotes, spaces
 * and angle brackets do not belong in a URL as they are. The viewBox makes it twice as wide as
 * high.
 */
const SYMBOL = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 1"><path fill="teal" d="M0 0h2v1H0z"/></svg>')}`;

const partyLogos = () => (
  <View style={{ gap: 16, padding: 16 }}>
    <ElectionLogoPreviewContainer advertiserLogo="" partyName="녹색당" />
    <ElectionLogoPreviewContainer advertiserLogo={SYMBOL} partyName="무소속" onRemoveLogo={() => toast('삭제')} />
  </View>
);

/**
 * Left without a type annotation, so the four names stay known to the compiler.
 */
export const registration = { fields: Fields, kioskMenu, returningAdvertiser, partyLogos };
