import { LedgerScreen } from './LedgerScreen';
import { loadPayments } from './loadLedger';

export default function AdPaymentHistoryScreen() {
  return <LedgerScreen title="결제 내역" countLabel="전체" orderLabel="최신순" load={loadPayments} />;
}
