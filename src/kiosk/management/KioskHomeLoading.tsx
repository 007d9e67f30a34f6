/*
 * Draws grey blocks where the heading, the tools and the menu card will stand while the kiosk
 * loads. It holds no state and takes no props. The card's title and the status text are real
 * texts, so a screen reader has something to read meanwhile.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { managementStyles } from './managementStyles';

/**
 * Serves only as React keys, one for each grey dish line; a further letter makes the card 40
 * higher (14 for the line, 13 of margin above and below).
 */
const DISHES = ['a', 'b', 'c', 'd', 'e'];

/** The outline of a kiosk that is on its way, as high as one that is ready. */
export const KioskHomeLoading = () => (
  <>
    <View style={styles.heading}>
      <View style={[styles.line, { width: '50%' }]} />
      <View style={[styles.line, styles.title]} />
      <View style={[styles.line, { width: '90%' }]} />
    </View>
    <View style={styles.tools} />
    <SurfaceCard>
      <View>
        <Text role="heading" style={managementStyles.title}>
          {t('RM_MERCHANTKIOSKPREVIEW_EA2847A9')}
        </Text>
        <Text role="status" style={managementStyles.text}>
          {t('RM_MERCHANTKIOSKPREVIEW_JSX_9EC6C66A')}
        </Text>
      </View>
      {DISHES.map((dish) => (
        <View key={dish} style={[styles.line, styles.dish]} />
      ))}
    </SurfaceCard>
  </>
);

/**
 * Has to stand above the styles, which read it as soon as the module is evaluated.
 */
const BLOCK = '#ECEEF2';

/**
 * The heading's blocks and gaps add up to 72 (14 + 10 + 24 + 10 + 14), so minHeight decides its
 * height and the rest is shared out above and below.
 */
const styles = StyleSheet.create({
  heading: { gap: 10, minHeight: 97, justifyContent: 'center' },
  line: { height: 14, borderRadius: 7, backgroundColor: BLOCK },
  title: { width: '75%', height: 24, borderRadius: 12 },
  tools: { height: QUILLORA_TOKENS.layout.touchTarget, borderRadius: 12, backgroundColor: BLOCK },
  dish: { width: '60%', marginVertical: 13 },
});
