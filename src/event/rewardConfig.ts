import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { firstPresent, flagOf, numberOf, type Row, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { isCommunityConsumerEvent } from './eventKind';

export const REWARD_POINT_OPTIONS = [10, 20, 40, 80, 100] as const;
export type RewardPoint = (typeof REWARD_POINT_OPTIONS)[number];

export const REWARD_TYPE_OPTIONS = [
  { id: 'visit', label: '방문 인증', emoji: '🎁' },
  { id: 'photo', label: '사진 인증', emoji: '📷' },
  { id: 'review', label: '리뷰 인증', emoji: '✍️' },
  { id: 'referral', label: '친구 추천', emoji: '👥' },
] as const;

/** What an event, or a shop that runs one, offers for taking part. */
export interface RewardConfig {
  reward_enabled: boolean;
  /** Usually an id of `REWARD_TYPE_OPTIONS`; the server may know more. */
  reward_type: string;
  /** What taking part pays, as the server told it; 0 for an event that only announces something. */
  reward_point: number;
}

export const NO_REWARD = { reward_enabled: false, reward_point: 0 };

/** The amount that an advertiser chose for a registration. */
export function normalizeRewardPoint(value: unknown): RewardPoint {
  const points = numberOf(value);
  return REWARD_POINT_OPTIONS.find((option) => option === points) ?? POINT_PER_PARTICIPANT;
}

/** Rows name the amount differently, and some lists only say "+40P". */
function readPoints(row: unknown, nested: Row | null): number | null {
  const told =
    readNumber(row, 'reward_point', 'rm_reward_point', 'pointReward', 'point_reward', 'rewardPoint') ??
    readNumber(nested, 'reward_point') ??
    numberOf(/\d+/.exec(readText(row, 'incentive'))?.[0]);
  return told !== null && told >= 0 ? told : null;
}

/**
 * Reads the offer from a row, whose own fields win over those of its `quillora_reward`. An event that doesn't say what
 * it pays pays the usual amount, and a mere announcement nothing.
 */
export function parseRewardConfig(row: unknown): RewardConfig {
  const nested = readRecord(row, 'quillora_reward');
  const setting = (name: string) => firstPresent(row, name) ?? firstPresent(nested, name);
  const reward_enabled = flagOf(setting('reward_enabled'));
  const usual = reward_enabled || !isCommunityConsumerEvent(row) ? POINT_PER_PARTICIPANT : 0;
  return {
    reward_enabled,
    reward_type: textOf(setting('reward_type')) || 'visit',
    reward_point: readPoints(row, nested) ?? usual,
  };
}

/** An event without a state comes from a list that holds running events only. */
export const isRewardApprovedVisible = (config: RewardConfig, rmState: string): boolean =>
  config.reward_enabled && config.reward_point > 0 && ['', 'run'].includes(rmState.trim().toLowerCase());

/** Events are paid for a quiz without the advertiser choosing it, so it is no option of theirs. */
export const resolveRewardTypeLabel = (type: string): string =>
  type === 'quiz' ? '퀴즈 참여' : (REWARD_TYPE_OPTIONS.find(({ id }) => id === type) ?? REWARD_TYPE_OPTIONS[0]).label;

const DEEDS: Record<string, string> = {
  visit: '매장 방문 후 인증하면',
  photo: '매장에서 사진 인증하면',
  review: '리뷰 작성 후 인증하면',
  referral: '친구 추천 완료 시',
  quiz: '퀴즈를 맞히면',
};

export interface RewardBenefitCardCopy {
  title: string;
  pointLabel: string;
  description: string;
}

export function buildRewardBenefitCardCopy({ reward_type, reward_point }: RewardConfig): RewardBenefitCardCopy {
  const deed = DEEDS[reward_type];
  return {
    title: resolveRewardTypeLabel(reward_type),
    pointLabel: `+${reward_point}P`,
    description: deed ? `${deed}\n${reward_point}포인트 적립` : '참여하면 포인트가 적립됩니다.',
  };
}
