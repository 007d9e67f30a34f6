import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackArrow } from '@/ui/controls/IconButtons';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { BeingPrepared } from '@/ui/workspaceKit/BeingPrepared';
import type { CustomerKioskParams } from '../routes';
import { CustomerKioskOrderView } from './CustomerKioskOrderView';
import { readCatalogue } from './catalogue';
import { OrderboardMarketExit } from './OrderboardMarketExit';

/** A shop's board for whoever came from one of its events. Boards without prices aren't there yet. */
export default function CustomerKioskScreen({ route: { params } }: ScreenProps<'CustomerKioskScreen'>) {
  const navigation = useNavigation();
  // A browser keeps the address of a page, but not what it was opened with.
  if (!params || params.catalogType === 'inquiry') {
    return <BeingPrepared name="주문판" onLeave={navigation.leave} />;
  }
  return <CustomerBoard params={params} />;
}

function CustomerBoard({ params }: { params: CustomerKioskParams }) {
  const { menuItems, itemImages, mediaImages = NO_IMAGES, locale, currency } = params;
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const catalogue = useMemo(() => readCatalogue(menuItems, itemImages), [menuItems, itemImages]);
  const store = {
    name: params.storeName?.trim() || '매장',
    intro: params.intro?.trim() || '상품과 가격을 확인하고 장바구니에 담아보세요. 실제 주문·결제는 접수되지 않습니다.',
    address: params.address?.trim() ?? '',
    phone: params.phone?.trim() ?? '',
  };
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.header}>
        <BackArrow onPress={navigation.leave} />
        <Text accessibilityRole="header" style={styles.title}>
          주문하기
        </Text>
        <View style={styles.spacer} />
      </View>
      <OrderboardMarketExit />
      {params.previewMode && <Text style={styles.preview}>미리보기 모드</Text>}
      <CustomerKioskOrderView
        store={store}
        catalogue={catalogue}
        advertised={params.representativeMenuName ?? ''}
        mediaImages={mediaImages}
        locale={locale}
        currency={currency}
      />
    </View>
  );
}

const NO_IMAGES: unknown[] = [];

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: spacing.md },
  title: { flex: 1, fontSize: 18, fontWeight: '800', textAlign: 'center', color: colors.ink },
  spacer: { width: 32 },
  preview: {
    padding: spacing.sm,
    fontSize: 13,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.secondary,
    backgroundColor: colors.warningSurface,
  },
});
