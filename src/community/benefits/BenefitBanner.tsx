import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { Text } from '@/ui/controls/Text';
import { Shopfront } from '@/ui/pictures/Shopfront';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export function BenefitBanner() {
  const isNarrow = useWindowDimensions().width <= QUILLORA_TOKENS.layout.mobileMax;
  return (
    <View style={[styles.banner, isNarrow ? styles.narrow : styles.wide]}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          이벤트 확인하고
        </Text>
        <Text numberOfLines={1} style={styles.reward}>
          {`+${POINT_PER_PARTICIPANT}원 받기`}
        </Text>
      </View>
      <View style={isNarrow ? styles.corner : styles.side}>
        <Shopfront />
      </View>
    </View>
  );
}

const { radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  banner: {
    overflow: 'hidden',
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.md,
    borderRadius: radius.card,
    backgroundImage: `linear-gradient(135deg, ${QUILLORA_TOKENS.colors.accent}, #2D63E2)`,
  },
  wide: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 88,
    maxHeight: 200,
    aspectRatio: 328 / 92,
  },
  narrow: { minHeight: 148, justifyContent: 'flex-start' },
  texts: { flexShrink: 1 },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: '#fff' },
  reward: { fontSize: 24, lineHeight: 34, fontWeight: '900', color: '#FFE45C' },
  corner: { position: 'absolute', right: spacing.lg, bottom: spacing.sm, width: 120, aspectRatio: 181 / 138 },
  side: { height: '90%', aspectRatio: 181 / 138 },
});
