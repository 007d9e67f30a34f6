import { LedgerScreen } from './LedgerScreen';
import { loadPoints } from './loadLedger';

export default function PointHistoryScreen() {
  return <LedgerScreen title="적립 내역" countLabel="총" load={loadPoints} />;
}
