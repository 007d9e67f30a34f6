/*
 * Shows a registered advertiser the ways to begin a kiosk menu: photos, typed text, or leaving it
 * for later. Once the profile is known, an effect decides whether the page is needed at all; until
 * then, and while it leads on elsewhere, the screen stays empty. Photos go to the intake and typed
 * text straight to the analysis, both with the same shop details merged over the route's params.
 * Leaving it for later is saved to the profile first, and only then does the event's first step
 * open.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noteKioskApproved } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { LogoField } from '@/eventForm/media/LogoField';
import { FROM_MARKET, readEventAddParams } from '@/eventForm/routeParams';
import { useShopForm } from '@/eventForm/shopForm';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { wayToFirstStep } from '@/eventForm/wayToFirstStep';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { WideButton } from '@/ui/controls/WideButton';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { IntakeFrame } from '../photos/IntakeFrame';
import { type PhotoWay, pickFailureText, pickPhotos } from '../photos/stagedPhotos';
import { BY_HAND } from '../review/menuTask';
import { EventAdd0ReturningAdvertiserStep } from './EventAdd0ReturningAdvertiserStep';
import { useAdvertiserBusiness } from './useAdvertiserBusiness';
import { useAdvertisersOnly } from './useAdvertisersOnly';
import { useTypedMenu } from './useTypedMenu';
import { firstStepFrom, wayPastKiosk } from './wayPastKiosk';

const EXAMPLE = '예시\n양념치킨 20,000원\n콜라 2,000원';

/** Comes after the shop was registered: its menu begins here, or is left for later. */
export default function EventAdd0CompleteScreen(props: ScreenProps<'EventAdd0Complete'>) {
  // The form has to be there before `KioskStart` mounts, since its hooks, and the effect that may
  // lead away, run from the first render on.
  return useShopForm() ? <KioskStart {...props} /> : <View style={pageStyles.screen} />;
}

function KioskStart({ route }: ScreenProps<'EventAdd0Complete'>) {
  const navigation = useNavigation();
  const params = readEventAddParams(route.params);
  const isAdvertiser = useAdvertisersOnly();
  const { profile, business, keep } = useAdvertiserBusiness(params);
  const { advertiserId, businessName, ownerName, address, phone } = business;

  // Settled as the page opens: whoever comes back from the menu that they began here finds it again.
  const [isHere, setIsHere] = useState(false);
  // An undefined profile is still being loaded; null counts as an answer, that there is none.
  const isKnown = profile !== undefined && isAdvertiser;
  useEffect(() => {
    if (!isKnown) return;
    // Null means that the owner belongs here. Any other answer is the step to go on with, and the
    // page stays hidden while it is replaced.
    const wayOn = wayPastKiosk(route.params ?? {}, profile);
    setIsHere(wayOn === null);
    if (!wayOn) return;
    // Noted only where a profile exists that doesn't say so yet. It isn't awaited, so a slow save
    // doesn't hold up the way on.
    if (profile && !profile.kioskApproved) void noteKioskApproved({ userId: readAtom(idState) });
    // `replace` rather than `push`: an empty page left in the history would be what the owner
    // comes back to.
    navigation.replace(...wayToFirstStep(wayOn));
  }, [isKnown]);

  const goHome = () => resetToHomeTab(navigation, params);
  // The back button, the cancel button and the footer's back button share `goHome`, so none of
  // them leads back into the registration.
  useBackButton(() => {
    goHome();
    return true;
  });

  // The business fields come after `params` and win over older values in the route. The name goes
  // along under two keys.
  const known = {
    ...params,
    ...{ advertiserId, businessName, address },
    advertiserBusinessName: businessName,
  };
  // Additions are spread last: photos picked just now replace any that the route's params still
  // carry.
  const openIntake = (additions: EventAddRouteParams = {}) =>
    navigation.navigate('EventAdd0_5', { ...known, ...additions });
  const bringPhotos = async (way: PhotoWay) => {
    // A pick that fails ends in a message here, and `photos` is then empty, so the owner stays on
    // this page and can choose another way.
    const photos = await pickPhotos(way, null).catch((failure) => tell('', pickFailureText(messageOf(failure))));
    if (photos) openIntake({ imageUris: [...photos.imageUris], sourceType: photos.sourceType });
  };
  // The order matters: the flags at the end win over what `params` and `FROM_MARKET` bring, so a
  // `skipAdvertiserReview` of true from an earlier step becomes false.
  const scanAgain = () =>
    navigation.navigate('EventAdd0', {
      ...params,
      ...FROM_MARKET,
      forceAdvertiserRegistration: true,
      allowAdvertiserRescan: true,
      skipAdvertiserReview: false,
    });
  const skip = async () => {
    const kioskDeferredAt = new Date().toISOString();
    // The choice has to be saved before the event begins. If `keep` answers false, the owner is
    // told and stays here, with the box still ticked for another try.
    if (!(await keep({ kioskDeferred: true, kioskDeferredAt, lastSource: 'kiosk_deferred_by_user' }))) {
      return tell('저장 실패', '키오스크 생략 선택을 저장하지 못했습니다. 다시 시도해 주세요.');
    }
    // `push` leaves this page underneath, and its effect depends on `isKnown` alone, so the
    // deferral just saved doesn't send the owner onward from here.
    navigation.push(...wayToFirstStep(firstStepFrom('kiosk_deferred', { advertiserId })));
  };

  // Stands below the hooks, which React needs in the same order on every render. It also keeps the
  // cards from flashing up before a replacement.
  if (!isHere) return <View style={pageStyles.screen} />;
  return (
    <IntakeFrame
      title="키오스크 만들기"
      onCancel={goHome}
      footer={<FloatingFooter onBack={goHome} onNext={() => openIntake()} refusal="" nextText="메뉴판 사진 올리기" />}
    >
      <View style={[pageStyles.card, styles.done]}>
        <Text style={styles.doneText}>광고주 등록을 완료하였습니다</Text>
        <Text role="heading" aria-level={2} style={pageStyles.cardTitle}>
          이제 키오스크 직거래 판매판을 만들어 주세요
        </Text>
        <Text style={pageStyles.cardSubtitle}>
          메뉴판 사진을 찍어 올리거나 갤러리에서 선택해 주세요. AI가 메뉴명과 가격을 OCR 분석해 고객용 판매판 초안을
          만듭니다.
        </Text>
        <Text style={pageStyles.hint}>
          {`광고번호  ${advertiserId ? `AD-${advertiserId}` : '저장 후 자동 발급 중'}`}
        </Text>
        <Text style={pageStyles.hint}>이 단계에서 로고와 메뉴·상품 자료를 등록해 판매판 만들기를 시작합니다.</Text>
      </View>

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>회사·상품 로고</Text>
        <Text style={[pageStyles.cardSubtitle, styles.beforeField]}>
          한 번 등록하면 AI가 키오스크 상품 카드에 자동 적용합니다.
        </Text>
        <LogoField />
        <Text style={pageStyles.hint}>정사각형 PNG 또는 JPG를 권장합니다.</Text>
      </View>

      <EventAdd0ReturningAdvertiserStep
        variant="kioskBridge"
        {...{ businessName, ownerName, phone }}
        onEditInfo={() => navigation.navigate('AdvertiserManage', { source: 'EventAdd0Complete', editStoreInfo: true })}
        onRecheckInfo={scanAgain}
        onTakePhoto={() => void bringPhotos('camera')}
        onGalleryUpload={() => void bringPhotos('gallery_multi')}
      />

      <SkipCard onSkip={() => void skip()} />
      <TypedMenuCard
        isWanted={params.stagedPhotosKey !== undefined}
        onSend={(typed) => navigation.navigate('EventAdd0_5Analyze', { ...known, ...typed })}
      />
    </IntakeFrame>
  );
}

/**
 * Skipping takes two steps: the button stays disabled until the box is ticked, so one stray tap
 * can't put the kiosk off. The tick lives only in this card and starts empty whenever the card
 * mounts.
 */
function SkipCard({ onSkip }: { onSkip: () => void }) {
  const [isSkipping, setIsSkipping] = useState(false);
  return (
    <View style={[pageStyles.card, styles.skip]}>
      <Text style={pageStyles.cardTitle}>키오스크를 지금 만들지 않으시겠어요?</Text>
      <Text style={pageStyles.cardSubtitle}>
        생략해도 이벤트 등록은 진행할 수 있습니다. 다만 키오스크 메뉴 연결과 직거래 판매판은 나중에 별도로 만들어야
        합니다.
      </Text>
      <HighlightPressable
        style={styles.tick}
        opacity={0.7}
        accessibilityRole="checkbox"
        aria-checked={isSkipping}
        onPress={() => setIsSkipping(!isSkipping)}
      >
        <TickBox isTicked={isSkipping} />
        <Text style={[pageStyles.optionText, styles.tickText]}>
          키오스크 만들기를 생략하고 이벤트 등록으로 이동합니다.
        </Text>
      </HighlightPressable>
      <WideButton text="생략하고 이벤트 등록 시작" disabled={!isSkipping} onPress={onSkip} />
    </View>
  );
}

interface TypedMenuCardProps {
  /** Whoever comes from photos that gave nothing is here to type. */
  isWanted: boolean;
  /**
   * The page spreads what it gets over the known shop details, so a key given as undefined clears
   * the value there.
   */
  onSend: (typed: EventAddRouteParams) => void;
}

/** For a shop that has no photo of its menu. */
function TypedMenuCard({ isWanted, onSend }: TypedMenuCardProps) {
  const [typedMenu, typeMenu] = useTypedMenu();
  // Text of nothing but spaces or line breaks trims to an empty string and is refused. Otherwise
  // `imageUris` is cleared on purpose: with `['a.jpg']` left in the route's params, the analysis
  // would be handed photos along with the typed text. The reading key goes along as
  // `analysisRunKey`, by which the review page tells one reading from another.
  const send = () => {
    const manualMenuText = typedMenu.text.trim();
    if (!manualMenuText) return void tell('메뉴 입력', '메뉴명과 가격을 한 개 이상 입력해 주세요.');
    // Photos that gave nothing wait where they were chosen.
    onSend({ manualMenuText, imageUris: undefined, sourceType: BY_HAND, analysisRunKey: typedMenu.readingKey });
  };
  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>메뉴 사진이 없나요?</Text>
      <Text style={[pageStyles.cardSubtitle, styles.beforeField]}>
        메뉴명과 가격을 입력하면 AI가 키오스크 초안을 만들어 드립니다.
      </Text>
      <StepTextField
        label="메뉴명과 가격"
        autoFocus={isWanted}
        multiline
        numberOfLines={3}
        placeholder={EXAMPLE}
        value={typedMenu.text}
        onChangeText={typeMenu}
      />
      <LineButton isAccent text="메뉴 직접 입력으로 초안 만들기" style={styles.afterField} onPress={send} />
      <Text style={pageStyles.hint}>초안은 광고주 확인 전까지 공개되지 않습니다.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  done: { borderColor: '#A7E8D0', backgroundColor: '#E9FFF7' },
  doneText: { marginBottom: 6, fontSize: 14, lineHeight: 20, fontWeight: '700', color: '#11805F' },
  beforeField: { marginBottom: 12 },
  afterField: { marginTop: 12 },
  skip: { gap: 8, borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  tick: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10 },
  tickText: { flex: 1, marginTop: 0 },
});
