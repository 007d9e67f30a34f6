/*
 * Turns an event into the texts of a list card, preferring its summary and otherwise shortening
 * the event's own fields.
 */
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

/** Empty for an event that only announces something. */
export const pointLabelOf = ({ reward }: EventPageModel): string =>
  reward.reward_point > 0 ? `${reward.reward_point}P` : '';

/**
 * Passed to autoSummarize, which is used only when no keywords are found and the joined text is
 * empty.
 */
const SHORT_LINE = 36;

export function resolveRewardMarketListCardContent(event: EventPageModel): ListCardContent {
  const { title, pledge } = event.summary;
  // `||` passes over empty texts too. A pledge gives up to three keywords, the other sources four.
  const body = pledge || event.productName || event.copywrite;
  return {
    headline: title || createDualContent(event.title, 'title').summary_content,
    description: extractKeywords(body, pledge ? 3 : 4).join(' · ') || autoSummarize(body, SHORT_LINE),
    dateRange: formatEventDateRange(event),
    pointLabel: pointLabelOf(event),
  };
}
