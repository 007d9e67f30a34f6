/*
 * Shows the content of a bottom sheet with four ways to start a registration. Each handler is
 * wrapped by `after`, which dismisses the sheet and then runs the action. Three of the actions
 * open a page through the navigation; the fourth explains the step-by-step form in a dialog and
 * may hand over to the reward market. `Choice` draws all four, as a card or as a row.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { ask } from '@/core/notice';
import type { IconChoice } from '@/platform/glyph';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { openEventOnboarding } from './openEventOnboarding';

interface RegisterActionBottomSheetProps {
  /** The sheet that holds this content; every choice closes it first. */
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
  /**
   * May be left out; the first button of the explanation then closes the dialog and leads nowhere.
   */
  onSwitchToRewardMarket?: () => void;
}

/**
 * Quotes labels that the member is to look for on the reward market page, so it has to follow when
 * those are renamed.
 */
const STEP_BY_STEP =
  '보상마켓 화면 하단의 +이벤트 등록에서 「기존 등록 폼」을 선택하면, 잔액·인센티브 확인 후 단계별 폼으로 들어갑니다.';

/** Asks what the member wants to register, and leads there. */
export function RegisterActionBottomSheet({
  bottomSheetModalRef,
  onSwitchToRewardMarket,
}: RegisterActionBottomSheetProps) {
  const navigation = useNavigation();
  // Builds a press handler and does nothing itself until the press. The sheet is dismissed first
  // so that it doesn't stay over the page or dialog that follows; with an empty ref the action
  // still runs.
  const after = (act: () => void) => () => {
    bottomSheetModalRef.current?.dismiss();
    act();
  };
  const explainSteps = async () => {
    const buttons = [{ text: '보상마켓으로' }, { text: '닫기', style: 'cancel' as const }];
    // Only 0, the place of the market button, leads on. The closing button has place 1 and ends
    // here.
    if ((await ask('단계별 직접 입력', STEP_BY_STEP, buttons)) === 0) onSwitchToRewardMarket?.();
  };
  return (
    <View style={styles.sheet}>
      <Text role="heading" style={styles.title}>
        무엇을 등록하시겠습니까?
      </Text>
      <Text style={styles.text}>사진만 올리면 AI가 도와요. 유형을 고르거나 아래에서 바로 이동할 수 있어요.</Text>
      <View style={styles.cards}>
        <Choice
          isCard
          icon={{ name: 'storefront' }}
          color="#E8593C"
          title="일반 광고"
          text="매장 홍보 · 이벤트 · 할인"
          onPress={after(() => openEventOnboarding(navigation, { from: 'bottom_register_sheet' }))}
        />
        <Choice
          isCard
          icon={{ name: 'how-to-vote' }}
          color="#2D63E2"
          title="선거·정보"
          text="정책 · 선거 정보 · 지역 소식"
          onPress={after(() => navigation.push('InformationHubList', { category: 'election', title: '선거정보' }))}
        />
      </View>
      <Choice
        icon={{ name: 'edit-note' }}
        title="직접 입력"
        text="단계별 등록 폼으로 이동"
        onPress={after(explainSteps)}
      />
      <Choice
        icon={{ name: 'content-copy' }}
        title="이전 등록 복사"
        text="내가 등록한 광고에서 다시 만들기"
        onPress={after(() => navigation.push('MyRewardMarketList'))}
      />
    </View>
  );
}

interface ChoiceProps {
  icon: IconChoice;
  color?: string;
  title: string;
  text: string;
  /**
   * Cards share the width of one line and have a larger icon; rows, the default, lie across the
   * sheet and end in a chevron.
   */
  isCard?: boolean;
  onPress: () => void;
}

function Choice({ icon, color = colors.secondary, title, text, isCard = false, onPress }: ChoiceProps) {
  // The space before each middle dot in the text becomes a non-breaking one, so in "매장 홍보 · 이벤트" a
  // line may end after the dot but can't begin with it.
  return (
    <HighlightPressable opacity={0.7} style={[styles.choice, isCard ? styles.card : styles.row]} onPress={onPress}>
      <Icon {...icon} size={isCard ? 32 : 24} color={color} />
      <View style={!isCard && styles.rowText}>
        <Text style={styles.name}>{title}</Text>
        <Text style={styles.text}>{text.replaceAll(' ·', '\u00a0·')}</Text>
      </View>
      {!isCard && <Icon name="chevron-right" size={24} color={colors.muted} />}
    </HighlightPressable>
  );
}

/**
 * `Choice` uses `colors` in a default value further up. That works because defaults are evaluated
 * at the call, when the module has finished loading.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  sheet: { gap: spacing.md, padding: spacing.lg, backgroundColor: colors.background },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  cards: { flexDirection: 'row', gap: spacing.md },
  choice: { padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.surface },
  card: { flex: 1, gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  rowText: { flex: 1 },
});
