/*
 * Lets an advertiser choose a way of making an event and then enter its facts, on one page that
 * switches on the mode. The state comes from useHybridInput, whose result is handed whole to
 * KioskMenuBlock and HybridFields, while the footer's next button calls its prepare. The detours
 * to the photo and menu pages take the route's params along, and those to the menu also note that
 * the kiosk selection is to be resumed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { HYBRID_EVENT_MODE } from '@/eventForm/prefill/hybridDraft';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { openKioskMenuEditor } from '@/kiosk/openKioskMenu';
import { useAdvertisersOnly } from '@/menuMaking/start/useAdvertisersOnly';
import { REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS } from '@/registration/entry/firstStep';
import { StepHead } from '@/registration/frame/StepHead';
import { jumpToRegistrationStep } from '@/registration/funnel/stepMoves';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { Loading, LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { CancelCross } from '@/ui/workflow/CancelCross';
import { HybridFields } from './HybridFields';
import { KioskMenuBlock } from './KioskMenuBlock';
import { ModeChoice } from './ModeChoice';
import { useHybridInput } from './useHybridInput';

/**
 * Looked up by the mode itself, so each mode needs its title here under the same value.
 */
const TITLES = {
  kiosk: '키오스크 메뉴 이벤트',
  manual: '상품·서비스 직접 등록',
  general: '일반 이벤트 자동 등록',
};

/**
 * One shared object for a route without params: an empty literal inside the component would be a
 * new object on every render.
 */
const NOTHING = {};

/** Asks for the facts of an event that only its owner knows; the registration's steps are filled around them. */
export default function EventAddHybridInputScreen({ route }: ScreenProps<'EventAddHybridInput'>) {
  const params = route.params ?? NOTHING;
  const navigation = useNavigation();
  const isAdvertiser = useAdvertisersOnly();
  const input = useHybridInput(params);
  const { mode, kiosk, menu, goBack } = input;
  // The chosen dish fills the fields: an owner who began before it came would lose what they had typed.
  const isFillable = mode !== HYBRID_EVENT_MODE.KIOSK || menu !== null || !input.isLoading;

  useBackStop(mode !== null, goBack);

  // Later entries win: the entry params replace fields of the same name from the route, and the
  // two undefined values clear whatever it carried there.
  const takePhotos = () =>
    navigation.push('EventAdd0', {
      ...params,
      ...REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS,
      myId: readAtom(idState),
      // Either would lead back here, or to the menu.
      hybridMode: undefined,
      resumeKioskSelection: undefined,
    });

  // Leaves for the menu in one of two ways. A kiosk with menu items opens in its editor; with no
  // kiosk, or one without items, the page that starts from a menu board comes up instead. Both
  // name this page as the one to return to.
  const makeMenu = () => {
    const back = { ...params, resumeKioskSelection: true };
    // Written before either way is taken, so the stored params ask for the selection to be resumed
    // whichever page opens.
    writeEventAddParams(back);
    if (kiosk && kiosk.menuItems.length > 0) {
      const returnParams = { resumeKioskSelection: true };
      void openKioskMenuEditor(navigation, { menu: kiosk, returnTo: 'EventAddHybridInput', returnParams });
    } else {
      const source = 'hybrid_kiosk_menu_board';
      navigation.push('EventAdd0_5', { ...back, source, returnTo: 'EventAddHybridInput' });
    }
  };

  // A price of 0 counts as none, just like a missing price or no menu at all.
  const isPriced = Boolean(menu?.unitPrice);
  // Tells the two reasons apart: a chosen item without a price, and no item chosen. The footer
  // gets it only in kiosk mode, and only while isPriced is false.
  const menuRefusal = menu
    ? '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.'
    : '메뉴 1개를 선택해야 진행할 수 있습니다.';
  // Stands after the hooks, since React needs them called in the same order on every render,
  // whether or not the member has passed as an advertiser yet.
  if (!isAdvertiser) return <Loading />;
  // The ScrollView has the mode as its key, so a change of mode mounts it anew, and the fields
  // don't open at the scroll position of the choice before. The footer appears only with a mode,
  // as there is nothing to go on with until then.
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <StepHead
        screen={route.name}
        kind="reward"
        title={mode ? TITLES[mode] : '이벤트 등록 방식 선택'}
        // Until it has begun a registration, there is none here that could be given up.
        onCancel={input.hasBegun ? input.leaveGivenUp : undefined}
        leftSlot={<CancelCross label="이벤트 등록 취소" onPress={goBack} />}
        onStepPress={(step) => void jumpToRegistrationStep(navigation, route.name, step, params)}
      />
      <ScrollView
        key={mode}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={pageStyles.column}
      >
        {mode ? (
          <>
            <View style={pageStyles.infoBox}>
              <Text style={pageStyles.infoText}>
                필수 입력은 광고주 확정값으로 잠기며 AI 재작성으로 바뀌지 않습니다.
              </Text>
            </View>
            {mode === HYBRID_EVENT_MODE.KIOSK && <KioskMenuBlock input={input} onMakeMenu={makeMenu} />}
            {isFillable && <HybridFields input={input} />}
          </>
        ) : (
          <ModeChoice onChoose={input.selectMode} onTakePhotos={takePhotos} />
        )}
      </ScrollView>
      {mode && (
        <FloatingFooter
          onBack={goBack}
          onNext={input.prepare}
          nextText="AI 초안 미리보기"
          refusal={mode === HYBRID_EVENT_MODE.KIOSK && !isPriced ? menuRefusal : ''}
        />
      )}
      <LoadingModal isVisible={input.isPreparing} text="로딩 중" />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ scroll: { flex: 1 } });
