import { LedgerScreen } from './LedgerScreen';
import { loadUses } from './loadLedger';

export default function AdUseHistoryScreen() {
  return <LedgerScreen title="사용 내역" countLabel="총" load={loadUses} />;
}
