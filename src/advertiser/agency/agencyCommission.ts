/*
 * Works out an agency's commission on one package and guards the overview in which packages
 * arrive. agencyPackageCommission asks for ownership, attribution, product, payment and rate in
 * that order and returns at the first that fails; only then is a figure calculated and held
 * against the ledger. validateOwnedAgencyOverview throws instead of returning a reason. Both
 * compare the proof flags with `=== true`, so a missing flag or the text 'true' proves nothing.
 */
import { AGENCY_COMMISSION_PERCENT } from '@/core/constants/adPackages';
import { type MemberId, sameMember } from '@/core/records/member';

/** The commission in hundredths of a per cent. */
export const AGENCY_COMMISSION_BP = AGENCY_COMMISSION_PERCENT * 100;
/**
 * The one basis that is calculated with; a package with another basis stays pending.
 */
export const AGENCY_COMMISSION_BASIS = 'package_payment';

/** One advertising package that the advertiser bought and ran, with what the server has proven of it. */
export interface AgencyPackageExecution {
  id: string | number;
  ownerId: MemberId;
  ownershipVerified: boolean;
  packageName?: string;
  salesChannel?: string;
  attributionVerified?: boolean;
  /** The agency credited when the package ran; the advertiser may have another one by now. */
  agencyId?: string | number;
  agencyName?: string;
  productType?: string;
  commissionBasisType?: string;
  paymentVerified?: boolean;
  paymentStatus?: string;
  packagePaymentKrw?: number;
  /**
   * Must equal packagePaymentKrw to the won, or no figure is given.
   */
  commissionBasisKrw?: number;
  commissionBasisLabel?: string;
  basisVerified?: boolean;
  /**
   * Compared with AGENCY_COMMISSION_BP and not used as a factor: another rate leaves the package
   * pending.
   */
  commissionRateBp?: number;
  roundingPolicy?: string;
  ledgerVerified?: boolean;
  /**
   * The amount in the ledger. It confirms the calculated figure but never takes its place.
   */
  commissionAmountKrw?: number;
  payoutVerified?: boolean;
  payoutStatus?: string;
}

export interface Agency {
  id: string | number;
  name: string;
  ownerId: MemberId;
  linkVerified: boolean;
  representativeName?: string;
}

export interface OwnedAgencyOverview {
  ownerId: MemberId;
  ownerVerified: boolean;
  agency?: Agency | null;
  packageExecutions: AgencyPackageExecution[];
}

export interface AgencyAdapter {
  /**
   * Optional, so a caller has to reckon with an adapter that can't load overviews.
   */
  loadOwnedAgencyOverview?: (request: { ownerId: MemberId }) => Promise<OwnedAgencyOverview>;
}

/**
 * The keys double as the list of accepted payout states: one added here is at once let through by
 * agencyPackageCommission.
 */
export const PAYOUT_LABELS = {
  pending: '정산 대기',
  approved: '지급 승인',
  paid: '지급 완료',
  held: '지급 보류',
  reversed: '취소·환입',
  unverified: '지급 상태 미확인',
};

type PayoutStatus = keyof typeof PAYOUT_LABELS;

/**
 * `status` tells the variants apart. calculatedKrw exists only in the last, so the type checker
 * makes a caller look at the status before reading a figure.
 */
export type AgencyCommissionResult =
  | { status: 'BLOCKED' | 'PENDING'; reason: string }
  | { status: 'NOT_APPLICABLE'; label: string }
  | {
      status: 'ESTIMATE' | 'VERIFIED_LEDGER';
      calculatedKrw: number;
      rateBp: number;
      basisLabel: string;
      payoutStatus: PayoutStatus;
    };

/**
 * Refuses text, NaN, fractions, negative numbers and integers too large to be exact; 0 is a valid
 * amount.
 */
const isAmount = (value: unknown): value is number => Number.isSafeInteger(value) && (value as number) >= 0;

/**
 * What the agency earned with one package, or which proof is still missing. Nothing is worked out from half the facts:
 * a figure on the screen would be taken for a promise.
 */
export function agencyPackageCommission(
  execution: AgencyPackageExecution | null | undefined,
  ownerId: MemberId,
): AgencyCommissionResult {
  // Stands first, so a package of another member yields nothing but BLOCKED, not even whether it
  // was sold directly.
  if (!execution || !sameMember(execution.ownerId, ownerId) || execution.ownershipVerified !== true) {
    return { status: 'BLOCKED', reason: 'OWNER_READ_REQUIRED' };
  }
  const { salesChannel, attributionVerified, packagePaymentKrw: payment, commissionBasisKrw: basis } = execution;

  // A direct sale without verified attribution falls through to the next check and is pending,
  // since the channel itself is still unproven.
  if (salesChannel === 'direct' && attributionVerified === true) {
    return { status: 'NOT_APPLICABLE', label: '직접 집행 · 대행 수수료 대상 아님' };
  }
  if (salesChannel !== 'agency' || !execution.agencyId || attributionVerified !== true) {
    return { status: 'PENDING', reason: 'AGENCY_ATTRIBUTION_REQUIRED' };
  }
  // Asked only once the agency is certain, so a product without commission is reported as such and
  // not as a missing proof.
  if (execution.productType !== 'incentive_package') {
    return { status: 'NOT_APPLICABLE', label: '인센티브 광고 패키지 외 집행' };
  }
  const isPaid = execution.paymentVerified === true && execution.paymentStatus === 'paid';
  const isByPayment = execution.commissionBasisType === AGENCY_COMMISSION_BASIS;
  // A basis of 12,345 for a payment of 12,346 is refused. isAmount also narrows `payment` to a
  // number, which the calculation below relies on.
  if (!isPaid || !isByPayment || !isAmount(payment) || basis !== payment) {
    return { status: 'PENDING', reason: 'VERIFIED_PACKAGE_PAYMENT_REQUIRED' };
  }
  const isApproved = execution.basisVerified === true && Boolean(execution.commissionBasisLabel);
  // Rate and rounding must both be the ones used below, or the figure would differ from what was
  // agreed: 1500 basis points end here and aren't worked out as 15%.
  const isUsualRate = execution.commissionRateBp === AGENCY_COMMISSION_BP && execution.roundingPolicy === 'floor_won';
  if (!isApproved || !isUsualRate) return { status: 'PENDING', reason: 'APPROVED_COMMISSION_BASIS_REQUIRED' };

  // Multiplied before dividing, to keep the fraction for the last step: 12,346 × 20 = 246,920,
  // divided by 100 is 2,469.2, rounded down to 2,469.
  const calculatedKrw = Math.floor((payment * AGENCY_COMMISSION_PERCENT) / 100);
  // The ledger has to be verified and agree to the won; with 2,470 against 2,469 the result stays
  // an estimate.
  const isInLedger = execution.ledgerVerified === true && execution.commissionAmountKrw === calculatedKrw;
  const payout = execution.payoutStatus ?? '';
  // A payout state counts only for an amount in the ledger. Object.hasOwn ignores inherited names,
  // so 'toString' isn't taken for a state.
  const isPayoutKnown = isInLedger && execution.payoutVerified === true && Object.hasOwn(PAYOUT_LABELS, payout);
  return {
    status: isInLedger ? 'VERIFIED_LEDGER' : 'ESTIMATE',
    calculatedKrw,
    rateBp: AGENCY_COMMISSION_BP,
    basisLabel: '패키지 결제액',
    payoutStatus: isPayoutKnown ? (payout as PayoutStatus) : 'unverified',
  };
}

/** Lets an overview pass only when all of it is the owner's: a single foreign record refuses the whole. */
export function validateOwnedAgencyOverview(
  overview: OwnedAgencyOverview | null | undefined,
  ownerId: MemberId,
): OwnedAgencyOverview {
  // The array check belongs to this first step because `every` below would fail on a missing list
  // with an unrelated TypeError.
  if (
    !overview ||
    !sameMember(overview.ownerId, ownerId) ||
    overview.ownerVerified !== true ||
    !Array.isArray(overview.packageExecutions)
  ) {
    throw new Error('OWNER_READ_REQUIRED');
  }
  const { agency, packageExecutions } = overview;
  // No agency is accepted, but one that is there needs the same owner, an id, a name and a
  // verified link.
  if (agency && !(sameMember(agency.ownerId, ownerId) && agency.id && agency.name && agency.linkVerified === true)) {
    throw new Error('AGENCY_LINK_READ_REQUIRED');
  }
  // The optional chaining covers a null entry: its ownershipVerified reads as undefined, so it
  // counts as not owned.
  const isOwn = (execution: AgencyPackageExecution | null) =>
    sameMember(execution?.ownerId, ownerId) && execution?.ownershipVerified === true && Boolean(execution.id);
  // An empty list passes, as `every` is true for it: an owner may have no packages yet.
  if (!packageExecutions.every(isOwn)) throw new Error('EXECUTION_OWNER_READ_REQUIRED');
  return overview;
}
