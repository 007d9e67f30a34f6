/*
 * Shows a shop to its customers, either as a full header or as one folding line, and joins the
 * benefits of a board into a single text. What is drawn follows from the props alone. Header and
 * folding line share one rule for contact details: an empty address or phone gets no row.
 */
import { StyleSheet, View } from 'react-native';
import { Fold } from '@/ui/controls/Fold';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Address and phone must be empty strings where there is none. The checks compare with '' alone,
 * so an undefined address would be printed as "주소 · undefined".
 */
export interface Store {
  name: string;
  /**
   * Drawn even when it is empty. It also steps in as the note of the folding line when the address
   * is empty.
   */
  intro: string;
  address: string;
  phone: string;
}

interface StoreHeaderProps {
  store: Store;
  /** Says to its owner that the board is finished. */
  isFinished?: boolean;
}

export function StoreHeader({ store: { name, intro, address, phone }, isFinished = false }: StoreHeaderProps) {
  return (
    <View style={styles.store}>
      {isFinished && (
        <View style={styles.finished}>
          <Text style={styles.board}>내 판매판</Text>
          <Text style={styles.state}>주문 준비 완료</Text>
        </View>
      )}
      <Text accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
      <Text style={styles.text}>{intro}</Text>
      {address !== '' && <Text style={styles.text}>{`주소 · ${address}`}</Text>}
      {phone !== '' && <Text style={styles.text}>{`전화 · ${phone}`}</Text>}
    </View>
  );
}

/** The shop in one line, for those who come for its menu. */
export const StoreLine = ({ store: { name, intro, address, phone } }: { store: Store }) => (
  <View style={styles.line}>
    <Fold isNoteBeside title={name} note={address || intro}>
      <View style={styles.more}>
        <Text style={styles.text}>{intro}</Text>
        {address !== '' && <Text style={styles.text}>{`주소 · ${address}`}</Text>}
        {phone !== '' && <Text style={styles.text}>{`전화 · ${phone}`}</Text>}
      </View>
    </Fold>
  </View>
);

/** What a customer can expect of the board. */
export const HeroBenefits = ({ benefits }: { benefits: readonly string[] }) => (
  <Text style={styles.benefits}>{benefits.join('  |  ')}</Text>
);

/**
 * Runs when the module loads, after the components are defined but before one is rendered, so
 * `styles` is ready by the time they read it.
 */
const { colors, spacing } = QUILLORA_TOKENS;

/**
 * `overflow: 'hidden'` on `state` makes the rounded corners cut its background, which iOS doesn't
 * do for a text by itself.
 */
const styles = StyleSheet.create({
  store: { gap: spacing.xs },
  finished: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: spacing.sm },
  board: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.accent },
  state: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: '800',
    color: colors.successDark,
    backgroundColor: colors.successSurface,
  },
  name: { fontSize: 22, lineHeight: 30, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  line: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.border },
  more: { gap: spacing.xs, paddingBottom: spacing.md },
  benefits: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
