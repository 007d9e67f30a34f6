import { deepCopyObj } from '@/core/values/deepCopyObj';

/** How a reward for buying the event's menu item is earned: only the server grants it, for an order that was paid. */
export const DIRECT_PURCHASE_VERIFICATION_POLICY = {
  version: 1,
  method: 'authenticated_paid_order',
  rewardEligibility: 'server_verified_only',
  requiredEvidence: ['authenticatedBuyerId', 'paidOrderId', 'eventMenuIdMatch', 'paymentCompletedAt'],
  duplicateRule: 'one_reward_per_order',
  fallbackMethod: 'receipt_or_store_code_manual_review',
  fallbackAutoReward: false,
};

export type PurchaseVerificationPolicy = typeof DIRECT_PURCHASE_VERIFICATION_POLICY;

/** A copy that its owner may change. */
export const buildDirectPurchaseVerificationPolicy = (): PurchaseVerificationPolicy =>
  deepCopyObj(DIRECT_PURCHASE_VERIFICATION_POLICY);
