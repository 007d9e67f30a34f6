import { newestFirst, pointEntry, withdrawalEntry } from '../ledger/ledgerRows';
import { history } from '../ledger/loadLedger';

const loadNewCredits = history('loadRecentPointLog', pointEntry);
const loadNewPayouts = history('loadRecentWithdrawLog', withdrawalEntry);
export const loadLatestPoints = async () => newestFirst(await loadNewCredits()).slice(0, 4);
export const loadLatestWithdrawals = async () => newestFirst(await loadNewPayouts()).slice(0, 5);
