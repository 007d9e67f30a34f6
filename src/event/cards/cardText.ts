import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { formatEventDateRange } from '../eventPeriod';
import type { EventPageModel } from '../eventRecord';
import { autoSummarize, createDualContent, extractKeywords } from '../summaries';

export interface ListCardContent {
  headline: string;
  /** Keywords of what is offered, or its first words. */
  description: string;
  dateRange: string;
  pointLabel: string;
}

const SHORT_LINE = 36;

export function resolveRewardMarketListCardContent(event: EventPageModel): ListCardContent {
  const { title, pledge } = event.summary;
  const body = pledge || event.productName || event.copywrite;
  return {
    headline: title || createDualContent(event.title, 'title').summary_content,
    description: extractKeywords(body, pledge ? 3 : 4).join(' · ') || autoSummarize(body, SHORT_LINE),
    dateRange: formatEventDateRange(event),
    pointLabel: `${event.points || EVENT_REWARD_INFO.USER_GET_POINT}P`,
  };
}
