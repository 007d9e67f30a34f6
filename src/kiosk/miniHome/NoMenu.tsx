/*
 * Stands in for an empty menu with a short explanation and one button to the screen where photos
 * of the menu board are picked. It keeps no state; the way back comes in as a prop and travels on
 * with the navigation.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { WayBack } from '../routeParams';

/** Leads a merchant whose page has no menu to the photos that it is made from. */
export function NoMenu({ back: { returnTo, returnParams } }: { back: WayBack }) {
  // `popTo` gets `returnTo` and `returnParams` picked out by name, so anything else that the
  // caller's object carries, such as the page's own params, doesn't reach the create screen.
  const navigation = useNavigation();
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        아직 메뉴가 없어요
      </Text>
      <Text style={styles.text}>메뉴판 사진을 고르면 메뉴와 가격이 여기에 채워져요.</Text>
      <PrimaryCTA
        icon="photo-camera"
        label={t('RM_MINIHOMEPAGECREATE_4920341E')}
        onPress={() => navigation.popTo('MiniHomepageCreate', { returnTo, returnParams })}
      />
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.xl, borderRadius: radius.card, backgroundColor: colors.surface },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
});
