/*
 * Condenses a kiosk into the few facts shown before approval, without state or side effects.
 * Nothing here approves or submits: both flags are fixed literals, whatever the kiosk holds.
 */
import { wonText } from '@/core/values/money';
import { readNumber, readText } from '@/core/values/read';
import { findKioskRepresentative } from './ownedKioskBoard';

/** What an owner should know of a kiosk before they approve it. */
export interface ApprovalFirstSummary {
  menuCount: number;
  representativeName: string | null;
  missingPrices: number;
  /** The server has it, and gave it back unchanged. */
  storageVerified: boolean;
  costLabel: string;
  requiresApproval: true;
  autoSubmit: false;
}

interface Kiosk {
  items: readonly object[];
  representativeMenuId?: unknown;
  serverSaved?: boolean;
  readbackVerified?: boolean;
  /** In won. */
  quotedCost?: number | null;
}

export function approvalFirstSummary(kiosk: Kiosk): ApprovalFirstSummary {
  const { items, quotedCost } = kiosk;
  // A quote of 0 counts as a cost, while null, NaN, infinity and negative amounts all end in the
  // label that asks to check it.
  const hasCost = typeof quotedCost === 'number' && Number.isFinite(quotedCost) && quotedCost >= 0;
  // -1 stands for an unknown price, so an item at 0 is priced, but one with a negative price
  // counts as missing.
  const priceOf = (item: object) => readNumber(item, 'unitPrice', 'price') ?? -1;
  return {
    menuCount: items.length,
    representativeName: readText(findKioskRepresentative(items, kiosk.representativeMenuId), 'name') || null,
    missingPrices: items.filter((item) => priceOf(item) < 0).length,
    storageVerified: kiosk.serverSaved === true && kiosk.readbackVerified === true,
    costLabel: hasCost ? `견적 ${wonText(quotedCost)}` : '비용 확인 필요',
    requiresApproval: true,
    autoSubmit: false,
  };
}
