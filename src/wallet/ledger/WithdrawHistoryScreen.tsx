import { LedgerScreen } from './LedgerScreen';
import { loadWithdrawals } from './loadLedger';

export default function WithdrawHistoryScreen() {
  return <LedgerScreen title="인출 내역" countLabel="총" load={loadWithdrawals} />;
}
