/*
 * Draws a card from three member atoms and draws nothing without a member id. A press does no
 * navigating itself: it writes the wallet's tab label to homeTabSwitchRequestState and leaves the
 * switch to whoever reads that atom.
 */
import { StyleSheet, View } from 'react-native';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, nicknameState, pointState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { contents } from '@/core/constants/tabs';
import { thousandsSeparator } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Greets the member with the points saved so far, and leads to the wallet. */
export function PointGreeting() {
  // An empty id stands for nobody logged in, so the card needs no flag of its own for that.
  const isLoggedIn = useAtomValue(idState) !== '';
  const nickname = useAtomValue(nicknameState);
  // The spoken label takes this number as it is; the visible text passes it through
  // thousandsSeparator.
  const points = useAtomValue(pointState);
  // Comes after the hooks, because React needs them to run in the same order whether or not
  // somebody is logged in.
  if (!isLoggedIn) return null;
  return (
    <HighlightPressable
      accessibilityLabel={`내 포인트 ${points}점, 지갑 열기`}
      opacity={0.75}
      style={styles.card}
      onPress={() => writeAtom(homeTabSwitchRequestState, contents.myWallet)}
    >
      <View style={styles.text}>
        <Text numberOfLines={1} style={styles.greeting}>
          {nickname ? `${nickname}님, 반가워요` : '반가워요'}
        </Text>
        <Text numberOfLines={1} style={styles.points}>
          {thousandsSeparator(points)}
          <Text style={styles.unit}> P</Text>
        </Text>
      </View>
      <View style={styles.wallet}>
        <Text style={styles.walletText}>내 지갑</Text>
        <Icon name="chevron-right" size={18} color={PINK} />
      </View>
    </HighlightPressable>
  );
}

/**
 * This and PINK are read by StyleSheet.create while the module loads, so both have to stay above
 * the styles.
 */
const { colors } = QUILLORA_TOKENS;
const PINK = '#9E1551';

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 20,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 24,
    backgroundColor: colors.surface,
  },
  text: { flex: 1 },
  greeting: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.secondary },
  points: { marginTop: 2, fontSize: 30, lineHeight: 40, fontWeight: '900', color: colors.ink },
  unit: { fontSize: 20, fontWeight: '800', color: colors.brandPrimary },
  wallet: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingLeft: 14,
    paddingRight: 8,
    borderRadius: 999,
    backgroundColor: colors.brandSurface,
  },
  walletText: { fontSize: 14, fontWeight: '700', color: PINK },
});
