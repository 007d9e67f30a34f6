import { StyleSheet, View } from 'react-native';
import { priceText } from '@/menu/menuPrice';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import type { OwnedKiosk } from './loadKioskHome';
import { managementStyles } from './managementStyles';

const UNKNOWN = '저장된 메뉴를 아직 확인하지 못했어요. 기존 주문판은 유지됩니다.';
const NONE = '현재 조회한 주문판에 메뉴가 없어요. 자료로 새 초안을 준비할 수 있어요.';

/** The menu as the merchant's kiosk has it. `kiosk` is null until it is known. */
export function KioskMenuCard({ kiosk }: { kiosk: OwnedKiosk | null }) {
  const { businessName = '', menuItems = [], representativeMenuId = null } = kiosk?.board ?? {};

  return (
    <SurfaceCard>
      <Text role="heading" style={managementStyles.title}>
        {businessName || t('RM_MERCHANTKIOSKPREVIEW_EA2847A9')}
      </Text>
      {!kiosk && <Text style={managementStyles.text}>{t('RM_MERCHANTKIOSKPREVIEW_JSX_9EC6C66A')}</Text>}
      {kiosk && menuItems.length === 0 && (
        <Text style={managementStyles.text}>{kiosk.source === 'not_found' ? NONE : UNKNOWN}</Text>
      )}
      {menuItems.length > 0 && (
        <View>
          {menuItems.map((menu) => (
            <MenuRow key={menu.id} menu={menu} isRepresentative={menu.id === representativeMenuId} />
          ))}
        </View>
      )}
    </SurfaceCard>
  );
}

function MenuRow({ menu, isRepresentative }: { menu: MiniHomeMenuItem; isRepresentative: boolean }) {
  const { name, unitPrice, description, imageUri } = menu;
  return (
    <View style={styles.row}>
      {imageUri && <Picture source={{ uri: imageUri }} style={styles.photo} />}
      <View style={styles.texts}>
        {isRepresentative && <Text style={styles.badge}>{t('RM_MERCHANTKIOSKPREVIEW_JSX_46CFE343')}</Text>}
        <Text style={styles.name}>{name}</Text>
        {!!description && (
          <Text numberOfLines={2} style={styles.description}>
            {description}
          </Text>
        )}
      </View>
      <Text style={styles.price}>{priceText(unitPrice)}</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.border,
  },
  photo: { width: 48, height: 48, borderRadius: 12 },
  texts: { flex: 1, gap: 2 },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: colors.accent,
    backgroundColor: colors.brandSurface,
  },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  description: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  price: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.ink },
});
