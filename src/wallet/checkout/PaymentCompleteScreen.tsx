/*
 * Shows a card over a dimmed background once a payment is through. The amount from the route feeds
 * the words of the card, the funnel events and the onboarding that follows. On arrival an effect
 * raises a shared tick and logs the payment; after that the member registers an event, goes to the
 * dashboard or closes the card.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { advertiserRewardStatusTickState } from '@/core/atoms/advertiser';
import { writeAtom } from '@/core/atoms/store';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { completionTexts } from './completionTexts';

/** Thanks for a purchase and leads on to the first event. */
export default function PaymentCompleteScreen({ route }: ScreenProps<'PaymentComplete'>) {
  const navigation = useNavigation();
  // A missing amount counts as 0, and an amount that arrives as text becomes a number: '5000'
  // turns into 5000.
  const paidAmount = Number(route.params?.paidAmount ?? 0);
  const [title, text] = completionTexts(paidAmount);

  // Runs on arrival and again only if the amount changes, so an ordinary render neither logs the
  // payment twice nor raises the tick. The updater adds to the tick's current value, 3 becoming 4,
  // so no increase made elsewhere is lost.
  useEffect(() => {
    writeAtom(advertiserRewardStatusTickState, (tick) => tick + 1);
    logAdvertiserFunnelEvent('advertiser_payment_complete', { paidAmount });
  }, [paidAmount]);

  // The event is logged before the reset, while this screen still stands. The origin and the
  // amount travel along as parameters, so the onboarding can tell that the member comes from a
  // payment.
  const register = () => {
    logAdvertiserFunnelEvent('advertiser_go_to_register_after_payment', { paidAmount });
    // The door keeps a draft that the advertiser already has from being written over.
    navigation.reset('OneClickOnboarding', { from: 'payment_complete', paidAmount });
  };

  return (
    <View style={styles.dim}>
      <View style={styles.card}>
        <View style={styles.head}>
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
          <HighlightPressable
            accessibilityLabel="닫기"
            hitSlop={10}
            opacity={0.5}
            onPress={() => navigation.navigate('Home')}
          >
            <Icon name="close" size={24} color={colors.ink} />
          </HighlightPressable>
        </View>
        <Text style={styles.text}>{text}</Text>
        <HighlightPressable opacity={0.8} style={[styles.button, styles.filled]} onPress={register}>
          <Text style={[styles.buttonText, styles.filledText]}>지금 등록하기</Text>
        </HighlightPressable>
        <HighlightPressable opacity={0.8} style={styles.button} onPress={() => navigation.reset('Home')}>
          <Text style={styles.buttonText}>대시보드로 이동</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The plain button is an outline in the accent colour. The filled variants come later in their
 * style arrays and so override it: the background takes the accent and the text turns white, as it
 * would vanish otherwise.
 */
const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(23,26,43,0.5)' },
  card: { width: 312, padding: spacing.lg, gap: spacing.md, borderRadius: 16, backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, fontSize: 18, fontWeight: '700', color: colors.ink },
  text: { marginBottom: spacing.sm, fontSize: 15, lineHeight: 23, color: colors.secondary },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: 12,
  },
  filled: { backgroundColor: colors.accent },
  buttonText: { fontSize: 15, fontWeight: '700', color: colors.accent },
  filledText: { color: '#FFFFFF' },
});
