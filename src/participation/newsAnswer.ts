import { isClosedDay } from '@/event/closedDay';
import type { EventPageModel } from '@/event/eventRecord';
import { isNeighbours } from '@/event/neighbours';

/** How readers answer news. A neighbour or a candidate who takes no questions can't be reached: they have no shop's page. */
export type NewsAnswer = 'ask_assistant' | 'write' | 'call' | 'see_shop' | 'see_teller' | 'unreachable';

/**
 * News that pay nothing have no quiz: whoever tells them waits for an answer, as does a candidate who has brought no quiz.
 * Null for all other events. Nobody is asked about a closed shop, whose page says when it opens.
 */
export function newsAnswerOf(event: EventPageModel): NewsAnswer | null {
  if (!event.electionMode && (!event.isCommunity || event.reward.reward_point > 0)) return null;
  const isFromShop = !event.electionMode && !isNeighbours(event);
  if (isFromShop && isClosedDay(event)) return 'see_shop';
  if (event.hasChatbot) return 'ask_assistant';
  if (event.isInquireChat) return 'write';
  if (event.isInquirePhone && (event.phoneNumber || event.landline)) return 'call';
  return isFromShop ? 'see_teller' : 'unreachable';
}
