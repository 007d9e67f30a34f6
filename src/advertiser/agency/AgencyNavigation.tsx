/*
 * Offers the agency's sections as a list of tabs in two frames: a fixed column beside the page, or
 * a panel laid over it. Both pass their props to the same NavigationList, which draws one
 * pressable for each entry of AGENCY_NAV_ITEMS and reports the pressed key through onSelect. No
 * state is kept here: the caller owns the active section and decides when the drawer closes.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '@/ui/controls/Backdrop';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * The order here is the order on screen. `as const` keeps the keys as literals, from which
 * AgencySection is derived, so a further entry extends the tabs and the type together; the
 * dashboard screen must still name that section for some card, or it stays empty but for its
 * frame.
 */
export const AGENCY_NAV_ITEMS = [
  { key: 'dashboard', label: '대시보드', icon: 'dashboard' },
  { key: 'advertisers', label: '광고주 관리', icon: 'storefront' },
  { key: 'settlement', label: '정산 내역', icon: 'payments' },
  { key: 'organization', label: '조직 설정', icon: 'groups' },
] as const;

export type AgencySection = (typeof AGENCY_NAV_ITEMS)[number]['key'];

interface NavigationListProps {
  active: AgencySection;
  onSelect: (section: AgencySection) => void;
}

export function AgencySidebar(props: NavigationListProps) {
  return (
    <View style={styles.sidebar}>
      <NavigationList {...props} />
    </View>
  );
}

/**
 * onClose is split off and never reaches the list, so a chosen tab doesn't close the drawer by
 * itself: the owner of onSelect has to do that. The backdrop comes before the panel because later
 * siblings are drawn on top.
 */
export function AgencyDrawer({ onClose, ...list }: NavigationListProps & { onClose: () => void }) {
  return (
    <Layer visible transparent animationType="fade" onClose={onClose}>
      <Backdrop onPress={onClose} />
      <View style={styles.drawer}>
        <NavigationList {...list} />
      </View>
    </Layer>
  );
}

/**
 * The side-specific paddingTop wins over the general padding of `list`, which keeps the brand
 * clear of the status bar and leaves the other three sides alone.
 */
function NavigationList({ active, onSelect }: NavigationListProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.list, { paddingTop: top + spacing.lg }]}>
      <View style={styles.brand}>
        <View style={styles.badge}>
          <Icon name="business-center" size={22} color="#fff" />
        </View>
        <View>
          <Text style={styles.brandName}>퀼로라 대행사</Text>
          <Text style={styles.brandText}>SaaS Console</Text>
        </View>
      </View>
      <View accessibilityRole="tablist" style={styles.items}>
        {AGENCY_NAV_ITEMS.map(({ key, label, icon }) => {
          // Icon and label share one colour. The active tab also gets a background, and
          // aria-selected tells a screen reader what the colour tells the eye.
          const color = key === active ? colors.accent : colors.secondary;
          return (
            <HighlightPressable
              key={key}
              accessibilityRole="tab"
              aria-selected={key === active}
              opacity={0.7}
              style={[styles.item, key === active && styles.activeItem]}
              onPress={() => onSelect(key)}
            >
              <Icon name={icon} size={22} color={color} />
              <Text style={[styles.label, { color }]}>{label}</Text>
            </HighlightPressable>
          );
        })}
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The drawer has no height of its own: top and bottom at 0 stretch it over the full layer.
 */
const styles = StyleSheet.create({
  sidebar: { width: 248, borderRightWidth: 1, borderRightColor: colors.border, backgroundColor: colors.surface },
  drawer: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 272, backgroundColor: colors.surface },
  list: { padding: spacing.md },
  items: { gap: spacing.xs },
  brand: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginBottom: spacing.lg + spacing.xs,
    padding: spacing.sm,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 12,
    backgroundColor: colors.brandPrimary,
  },
  brandName: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  brandText: { fontSize: 12, lineHeight: 18, color: colors.secondary },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderRadius: 14,
  },
  activeItem: { backgroundColor: colors.brandSurface },
  label: { fontSize: 15, fontWeight: '700' },
});
