import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { firstPresent, type Row, readNumber, readRecord, readText } from '@/core/values/read';
import { parseElectionMetaLoose } from '../candidates/electionRow';
import { formatEventDateRange } from '../eventPeriod';
import { autoSummarize, createDualContent, extractKeywords } from '../summaries';

export interface ListCardContent {
  headline: string;
  /** Keywords of what is offered, or its first words. */
  description: string;
  dateRange: string;
  pointLabel: string;
}

const SHORT_LINE = 36;

/** What one participation pays. A registration that is only previewed promises the usual reward. */
export function eventPoints(row: unknown): number {
  const points = firstPresent(row, '__previewDraft')
    ? null
    : readNumber(row, 'reward_point', 'rm_reward_point', 'pointReward', 'point_reward');
  return points && points > 0 ? points : EVENT_REWARD_INFO.USER_GET_POINT;
}

const summaryOf = (summaries: Row | null, field: string) => readText(readRecord(summaries, field), 'summary_content');

export function resolveRewardMarketListCardContent(row: unknown): ListCardContent {
  const summaries =
    readRecord(parseElectionMetaLoose(row), 'executive_summaries') ??
    readRecord(row, 'executive_summaries', 'executiveSummaries');
  const pledge = summaryOf(summaries, 'pledge');
  const body = pledge || readText(row, 'rm_product_name', 'rm_copywrite');
  return {
    headline:
      summaryOf(summaries, 'title') || createDualContent(readText(row, 'rm_title', 'title'), 'title').summary_content,
    description: extractKeywords(body, pledge ? 3 : 4).join(' · ') || autoSummarize(body, SHORT_LINE),
    dateRange: formatEventDateRange(row),
    pointLabel: `${eventPoints(row)}P`,
  };
}
