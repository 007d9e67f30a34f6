/*
 * Decides which board a route opens. Approval mode is tested first and wins over the catalogue
 * type; then all but an inquiry board goes to `CustomerKioskScreenContent`, and the inquiry board
 * is put together here with a header of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PageHeader } from '../PageHeader';
import { KioskApproval } from './approval/KioskApproval';
import { CompanyConsumerOrderboard } from './CompanyConsumerOrderboard';
import { CustomerKioskScreenContent } from './CustomerKioskScreenContent';
import { OrderboardMarketExit } from './OrderboardMarketExit';
import { PreviewStrip } from './PreviewStrip';

/** A shop's board, for whoever came from one of its events or owns it. */
export default function CustomerKioskScreen({ route: { params } }: ScreenProps<'CustomerKioskScreen'>) {
  // Called ahead of the early returns because hooks must run in the same order on each render,
  // though only the inquiry board uses it.
  const navigation = useNavigation();
  if (params.approvalMode) return <KioskApproval params={params} />;
  if (params.catalogType !== 'inquiry') {
    // Another shop's board starts with an empty cart.
    return <CustomerKioskScreenContent key={String(params.rmId)} params={params} />;
  }
  // A preview gets the strip in place of the exit.
  return (
    <View style={styles.page}>
      <PageHeader title="주문하기" leaveLabel="뒤로 가기" onLeave={navigation.leave} />
      {params.previewMode ? <PreviewStrip /> : <OrderboardMarketExit generalEvent />}
      <CompanyConsumerOrderboard rmId={params.rmId ?? null} brought={params.menuItems && params} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.surface } });
