interface PurchaseEvidence {
  authenticatedBuyerId?: unknown;
  paidOrderId?: unknown;
  eventMenuIdMatch?: unknown;
  paymentCompletedAt?: unknown;
  orderRewardUsed?: unknown;
}

/** The server's rule in the client's words. */
export const canAutoGrantDirectPurchaseReward = (evidence: PurchaseEvidence = {}): boolean =>
  Boolean(evidence.authenticatedBuyerId && evidence.paidOrderId && evidence.paymentCompletedAt) &&
  evidence.eventMenuIdMatch === true &&
  evidence.orderRewardUsed !== true;
