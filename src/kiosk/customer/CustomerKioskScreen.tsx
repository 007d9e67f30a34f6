import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CustomerKioskParams } from '../routes';
import { BoardHeader } from './BoardHeader';
import { CompanyConsumerOrderboard } from './CompanyConsumerOrderboard';
import { CustomerKioskOrderView } from './CustomerKioskOrderView';
import { readCatalogue } from './catalogue';

/** A shop's board for whoever came from one of its events. */
export default function CustomerKioskScreen({ route: { params } }: ScreenProps<'CustomerKioskScreen'>) {
  return (
    <View style={styles.page}>
      <BoardHeader />
      {params.catalogType === 'inquiry' && !params.menuItems ? (
        <CompanyConsumerOrderboard rmId={params.rmId ?? null} />
      ) : (
        <CustomerBoard params={params} />
      )}
    </View>
  );
}

function CustomerBoard({ params }: { params: CustomerKioskParams }) {
  const { menuItems, itemImages, mediaImages = NO_IMAGES, locale, currency } = params;
  const catalogue = useMemo(
    () => readCatalogue(menuItems, itemImages, params.storeName),
    [menuItems, itemImages, params.storeName],
  );
  const store = {
    name: params.storeName?.trim() || '매장',
    intro: params.intro?.trim() || '상품과 가격을 확인하고 장바구니에 담아보세요. 실제 주문·결제는 접수되지 않습니다.',
    address: params.address?.trim() ?? '',
    phone: params.phone?.trim() ?? '',
  };
  return (
    <>
      {params.previewMode && <Text style={styles.preview}>미리보기 모드</Text>}
      <CustomerKioskOrderView
        store={store}
        catalogue={catalogue}
        advertised={params.representativeMenuName ?? ''}
        mediaImages={mediaImages}
        locale={locale}
        currency={currency}
      />
    </>
  );
}

const NO_IMAGES: unknown[] = [];

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  preview: {
    padding: spacing.sm,
    fontSize: 13,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.secondary,
    backgroundColor: colors.warningSurface,
  },
});
