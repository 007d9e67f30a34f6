/*
 * Turns the advertiser's reward status into what the dashboard shows: a banner, one next step,
 * five figures and a few flags. Everything is computed from the status passed in, without state of
 * its own, so the same status gives the same result. Banner and next step go through their own
 * chains of conditions, in which the first match wins; reordering either chain changes what an
 * advertiser is told. Null means that the server didn't tell a value, and it is kept apart from 0
 * except where registering is decided. The starter rules in starterAgain also decide whether a
 * first purchase is suggested.
 */
import {
  ADVERTISER_COST_PER_PARTICIPANT,
  BASIC_PACKAGE,
  FREE_TRIAL_PARTICIPANTS,
  MIN_EVENT_AMOUNT,
  MIN_EVENT_PARTICIPANTS,
  STARTER_PACKAGE,
} from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import type { AdvertiserRewardStatus } from '../loadRewardStatus';
import { isBudgetUsedUp, isShortOfCash, isTakenUp } from '../rewardBudget';

export type StatusTone = 'neutral' | 'trial' | 'ok' | 'recommend' | 'danger' | 'warn';

/** The one next step that fits the advertiser. */
export type CtaMode =
  'loading' | 'free_trial' | 'no_payment_starter' | 'need_5k_package' | 'register' | 'charge_blocked';

/**
 * The detail may hold line breaks, since the texts for a lack of cash are joined line by line.
 */
interface StatusBanner {
  title: string;
  detail: string;
  tone: StatusTone;
}

export interface Stat {
  label: string;
  value: string;
  /**
   * Set for the remaining incentives alone; the other figures and the loading ones go without it.
   */
  emphasis?: 'left' | 'none left';
}

export interface AdvertiserDashboardFigures {
  banner: StatusBanner;
  ctaMode: CtaMode;
  stats: Stat[];
  /**
   * Independent of ctaMode: a shop that has paid nothing but has balance and incentives can
   * register while its next step is the starter.
   */
  canRegister: boolean;
  /** Why no event can be registered now; empty when that isn't so. */
  nextStepHint: string;
  /** Whether somebody who has only tried the starter should hear of the real packages. */
  showStarterTestUpsell: boolean;
}

/** Has bought the starter, and nothing that events can be run on. */
const hasOnlyTried = ({ starterPurchaseCount, totalPayment }: AdvertiserRewardStatus) =>
  starterPurchaseCount >= 1 && totalPayment !== null && totalPayment < BASIC_PACKAGE.price;

/** Has paid nothing so far, and can begin with a starter. */
const mayBeginWithStarter = (status: AdvertiserRewardStatus) =>
  status.totalPayment === 0 && starterAgain(status).isOpen;

/**
 * The free trial is enough by itself. Otherwise balance and incentives are both needed, and an
 * unknown one counts as 0, so nobody can register on a figure that the server didn't tell.
 */
const mayRegister = ({ freeTrialEligible, adBalance, remainingReward }: AdvertiserRewardStatus) =>
  freeTrialEligible || ((adBalance ?? 0) >= MIN_EVENT_AMOUNT && (remainingReward ?? 0) > 0);

const MINIMUM = `이벤트 등록에는 광고 잔액 최소 ${wonText(MIN_EVENT_AMOUNT)} 이상이 필요합니다.`;

/** Members were rewarded, and no more can be: the market shows none of the shop's events. */
const hasRunOut = ({ remainingReward, usedReward }: AdvertiserRewardStatus) =>
  remainingReward === 0 && usedReward !== null && usedReward > 0;

const OUT_OF_SIGHT =
  '광고 노출이 모두 소진되어 이벤트가 보상마켓에 보이지 않습니다. 추가 광고 슬롯 구매 시 계속 노출됩니다.\n';

const LOADING: StatusBanner = {
  title: '불러오는 중…',
  detail: '광고 잔액·참여 정보를 확인하고 있습니다.',
  tone: 'neutral',
};

/**
 * Goes from the most pressing state to the least. Each return relies on the earlier ones having
 * been ruled out.
 */
function bannerOf(status: AdvertiserRewardStatus): StatusBanner {
  const { freeTrialEligible, remainingReward, legacyBasic1000 } = status;
  // Comes before the look at the balance, or a trial shop with 0 won would be told that it lacks
  // money.
  if (freeTrialEligible) {
    const title = '무료 체험 중입니다';
    const detail = `최초 ${FREE_TRIAL_PARTICIPANTS}명 참여까지 보장됩니다. 패키지 구매 전에도 체험으로 이벤트를 등록할 수 있어요.

무료 체험 후에는 1,000원 스타터로 이어서 시작해보세요.`;
    return { title, detail, tone: 'trial' };
  }
  if (isShortOfCash(status)) {
    const first = mayBeginWithStarter(status) ? '처음이라면 1,000원 스타터 패키지로 시작해보세요.\n' : '';
    // The parts in front end with a line break of their own, so either can be left out without
    // leaving an empty line before the minimum.
    return {
      title: '잔액이 부족합니다',
      detail: (hasRunOut(status) ? OUT_OF_SIGHT : '') + first + MINIMUM,
      tone: 'danger',
    };
  }
  if (isTakenUp(status)) {
    const detail = '추가 광고 슬롯 구매 시 보상마켓에서 계속 노출됩니다.';
    return { title: '광고 노출이 모두 소진되었습니다', detail, tone: 'warn' };
  }
  // Null is ruled out first, since an unknown count is no sign of a low one. With a minimum of 10,
  // a remaining 9 ends here and 10 goes on.
  if (remainingReward !== null && remainingReward < MIN_EVENT_PARTICIPANTS) {
    const detail = '현재 광고가 거의 소진되었습니다. 추가 슬롯 구매 시 더 많은 고객에게 노출됩니다.';
    return { title: '광고가 곧 소진됩니다', detail, tone: 'recommend' };
  }
  // Reached when no shortage was found and yet a needed figure is missing, as with a balance of
  // 5,000 won and an unreadable remainingReward.
  if (!mayRegister(status)) {
    const detail = '잠시 후 다시 시도하거나 고객 지원을 이용해 주세요.';
    return { title: '상태를 확인해 주세요', detail, tone: 'neutral' };
  }
  // Stands below the mayRegister check because its title says that registering is possible now.
  if (hasOnlyTried(status)) {
    const title = '지금 등록은 가능하지만, 본격 운영을 위해 5,000원 패키지를 권장합니다.';
    return { title, detail: '스타터보다 5배 더 넓게 광고를 운영할 수 있습니다.', tone: 'recommend' };
  }
  const detail = legacyBasic1000
    ? '잔액·인센티브 조건을 충족했습니다. (기존 1,000원 패키지 결제 이력이 있어 온보딩 기준이 유지됩니다.)'
    : '잔액·인센티브 조건을 충족했습니다. 이벤트 등록을 진행할 수 있어요.';
  return { title: '광고 등록 가능 상태입니다', detail, tone: 'ok' };
}

/**
 * The starter and the 5,000 won package come before registering, so a shop with 1,000 won paid and
 * enough balance is still led to the larger package.
 */
function ctaModeOf(status: AdvertiserRewardStatus): CtaMode {
  if (status.freeTrialEligible) return 'free_trial';
  if (mayBeginWithStarter(status)) return 'no_payment_starter';
  if (hasOnlyTried(status)) return 'need_5k_package';
  return mayRegister(status) ? 'register' : 'charge_blocked';
}

const UNKNOWN = '—';
const inWon = (won: number | null) => (won === null ? UNKNOWN : wonText(won));
/**
 * Counts get no thousands separator: 1300 becomes 1300명, while amounts go through wonText and read
 * 2,000원.
 */
const inPeople = (count: number | null, unit = '명') => (count === null ? UNKNOWN : `${count}${unit}`);

/**
 * The order matters: the loading state lists these labels with Object.values, and statsOf has to
 * follow the same order or the figures would change places once the answer arrives.
 */
const LABELS = {
  balance: '광고 잔액',
  affordable: '잔액 기준 참여 가능(추정)',
  taken: '총 참여 수',
  spent: '사용 금액(광고주 차감 누적)',
  left: '남은 인센티브(명)',
};

function statsOf(status: AdvertiserRewardStatus): Stat[] {
  const { freeTrialEligible: isTrial, adBalance, usedReward, remainingReward } = status;
  // In the free trial nothing has been paid for yet: what is left are the free participations.
  const left = isTrial ? remainingReward || FREE_TRIAL_PARTICIPANTS : remainingReward;
  // Rounded down, since part of a participant's cost pays for nobody: at 100 won each, 2,050 won
  // are enough for 20.
  const affordable = adBalance === null ? null : Math.floor(adBalance / ADVERTISER_COST_PER_PARTICIPANT);
  // Stands in where the server tells no usedAmountKrw; a told 0 is kept, because the fallback
  // applies to null and not to zero.
  const spent = usedReward === null ? null : usedReward * ADVERTISER_COST_PER_PARTICIPANT;
  return [
    { label: LABELS.balance, value: inWon(adBalance) },
    { label: LABELS.affordable, value: isTrial ? inPeople(left, '명(체험)') : inPeople(affordable) },
    { label: LABELS.taken, value: inPeople(usedReward) },
    { label: LABELS.spent, value: inWon(status.usedAmountKrw ?? spent) },
    {
      label: isTrial ? '남은 체험 인센티브' : LABELS.left,
      value: inPeople(left, isTrial ? '명 보장' : '명'),
      emphasis: isTakenUp(status) ? 'none left' : 'left',
    },
  ];
}

function nextStepHintOf(status: AdvertiserRewardStatus): string {
  if (!isBudgetUsedUp(status)) return '';
  // The balance is looked at first, so a shop that lacks both money and incentives hears about the
  // money.
  return isShortOfCash(status)
    ? '잔액을 충족한 뒤 이벤트 등록을 진행할 수 있습니다. 아래에서 패키지 구매를 눌러 주세요.'
    : '인센티브가 모두 소진되었습니다. 패키지 구매 후 다시 노출할 수 있습니다.';
}

/** What the dashboard makes of the server's word; undefined while the server is being asked. */
export function deriveAdvertiserDashboardFigures(
  status: AdvertiserRewardStatus | undefined,
): AdvertiserDashboardFigures {
  // While the answer is awaited canRegister is false, so registering isn't offered on a guess.
  if (!status) {
    return {
      banner: LOADING,
      ctaMode: 'loading',
      stats: Object.values(LABELS).map((label) => ({ label, value: '…' })),
      canRegister: false,
      nextStepHint: '',
      showStarterTestUpsell: false,
    };
  }
  return {
    banner: bannerOf(status),
    ctaMode: ctaModeOf(status),
    stats: statsOf(status),
    canRegister: mayRegister(status),
    nextStepHint: nextStepHintOf(status),
    showStarterTestUpsell: hasOnlyTried(status) && status.totalPayment !== 0,
  };
}

/** The link that buys a starter again, and what keeps it closed. */
export function starterAgain({ starterPurchaseCount: bought, starterRepurchaseEligible }: AdvertiserRewardStatus) {
  const most = STARTER_PACKAGE.mostPurchases;
  // Checked before the server's flag, so three purchases close the link even if the server still
  // calls the shop eligible.
  if (bought >= most) {
    const hint = `스타터 패키지는 최대 ${most}회까지 구매할 수 있습니다. 이후에는 5,000원 이상 패키지만 이용 가능합니다.`;
    return { isOpen: false, hint };
  }
  // Whoever has never bought gets no hint about activity, even where the link is closed.
  const isWaiting = !starterRepurchaseEligible && bought > 0;
  const hint = isWaiting ? '이벤트 등록 및 참여가 발생하면 다시 구매할 수 있습니다.' : '';
  return { isOpen: starterRepurchaseEligible, hint };
}
