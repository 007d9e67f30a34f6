/*
 * Shows the app's logo, name and slogan in two forms: a block above the login form and a panel
 * beside it. Both draw the same `LogoTile`, which derives its proportions from one size. The block
 * is told by its parent whether to be compact, while the panel measures the window itself and
 * takes its sizes from the login layout.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Logo } from '@/ui/pictures/Logo';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { createLoginResponsiveStyles, getLoginLayoutMetrics } from './loginLayout';

/** The app's icon. */
function LogoTile({ size }: { size: number }) {
  // Corner and logo grow with the tile: a size of 104 gives a radius of 29.12 and a logo of 66.56.
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel="퀼로라 로고"
      style={[styles.tile, { width: size, height: size, borderRadius: size * 0.28 }]}
    >
      <Logo size={size * 0.64} />
    </View>
  );
}

/** Above the form. Where the window is low it lies down, so that the form comes into view. */
export function BrandBlock({ isCompact }: { isCompact: boolean }) {
  // When compact, `lying` puts the tile and the text in a row, with a smaller tile of 88.
  return (
    <SteadyText>
      <View style={[styles.block, isCompact && styles.lying]}>
        <LogoTile size={isCompact ? 88 : 104} />
        <View style={isCompact ? styles.beside : styles.centred}>
          <Text style={[styles.name, isCompact && styles.nameCompact]}>퀼로라</Text>
          <Text style={styles.line}>사전 체험 · 함께 만드는 퀼로라</Text>
        </View>
      </View>
    </SteadyText>
  );
}

/** Beside the form, where the window is wide enough for both. */
export function BrandPanel() {
  // The hook renders the panel anew when the window changes, so styles and logo size always come
  // from the same width.
  const metrics = getLoginLayoutMetrics(useWindowDimensions().width);
  const sized = createLoginResponsiveStyles(metrics);
  // The bubble comes first so that the text is painted over it. It reaches 180 past the right edge
  // and 160 past the bottom, and the panel's hidden overflow cuts that off: at most 380 by 400 of
  // its 560 stays in view.
  return (
    <View style={styles.panel}>
      <View style={styles.bubble}>
        <Logo size={560} color={colors.brandTint} />
      </View>
      <View style={sized.loginDescView}>
        <View style={sized.loginLogoWrap}>
          <LogoTile size={metrics.logoSize} />
        </View>
        <Text style={sized.loginDescTitleText}>퀼로라</Text>
        <Text style={sized.loginDescContentText}>소상공인을 위한{'\n'}최적의 광고 솔루션</Text>
      </View>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * Compact styles are listed after the basic ones and win: the gap becomes 16 instead of 10, the
 * name 22 instead of 24.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.logo },
  block: { alignItems: 'center', gap: 10 },
  lying: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  beside: { flexShrink: 1 },
  centred: { alignItems: 'center' },
  name: { fontSize: 24, fontWeight: '800', color: colors.ink },
  nameCompact: { fontSize: 22 },
  line: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  panel: {
    flex: 1,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: color.backgroundColor,
  },
  bubble: { position: 'absolute', right: -180, bottom: -160 },
});
