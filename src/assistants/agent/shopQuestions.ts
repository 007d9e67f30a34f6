import { t } from '@/ui/copy/t';
import { findCategory } from '../said/category';
import { namesPlace } from '../said/places';
import { VAGUE } from './answers';
import { districtIn } from './extractAgentFields';
import type { Fact } from './factNames';
import type { Talk } from './talk';

const QUESTION_PAUSE_MS = 2000;
const POINTS_AT_PLACE = /거기|여기|저기|그쪽|근처|주변/;
const PROPOSED_PLACE = '강남역';

/** Asks for the shop's place and for its kind, beside the prompts. */
export function createShopQuestions({ now, change, say, tell, known }: Omit<Talk, 'take' | 'startAnew' | 'consent'>) {
  let proposedAt = 0;
  let isPlaceProposed = false;

  function isPlaceLeftToAgent(text: string): boolean {
    if (known().adress || districtIn(text) || !VAGUE.test(text)) return false;
    return POINTS_AT_PLACE.test(text) || now().collectionStage === 'ask_location';
  }

  return {
    /** What is still open, unless the last visit has ended with the same question. */
    begin(): void {
      const { adress, category } = known();
      if (now().collectionStage !== 'idle' || (adress && category)) return;
      change({ collectionStage: adress ? 'ask_category' : 'ask_location' });
      const question = adress ? 'RM_ADVERTISERAGENT_DF7C19A2' : 'RM_ADVERTISERAGENT_840E0327';
      if (now().messages.at(-1)?.text !== t(question)) say(question);
    },

    /** Proposes a place to an advertiser who leaves that to the agent; false where the sentence doesn't. */
    proposePlace(text: string): boolean {
      if (!isPlaceLeftToAgent(text)) return false;
      if (Date.now() - proposedAt < QUESTION_PAUSE_MS) return true;
      proposedAt = Date.now();
      isPlaceProposed = true;
      change({ collectionStage: 'ask_location' });
      say('RM_ADVERTISERAGENT_1EE056E1');
      return true;
    },

    /** The place that was proposed just before, where the answer is a yes: any other answer gives it up. */
    takeProposal(isAgreed: boolean): string | undefined {
      const place = isPlaceProposed && isAgreed ? PROPOSED_PLACE : undefined;
      isPlaceProposed = false;
      return place;
    },

    /** What a plain answer to the last question is about. `mayMove`: the shop may stand where the answer says. */
    askedFor(text: string, mayMove: boolean): Fact | undefined {
      const { collectionStage } = now();
      if (collectionStage === 'ask_location') {
        return mayMove && !districtIn(text) && namesPlace(text) ? 'adress' : undefined;
      }
      return collectionStage === 'ask_category' && findCategory(text) ? 'category' : undefined;
    },

    /** Goes on once the place or the kind is known, for which the agent was waiting; false where it still waits. */
    moveOn(): boolean {
      const { collectionStage } = now();
      const { adress, category } = known();
      const isPlaced = collectionStage === 'ask_location' && adress !== '';
      if (!isPlaced && !(category && collectionStage === 'ask_category')) return false;
      change({ collectionStage: category ? 'done' : 'ask_category' });
      say(category ? 'RM_ADVERTISERAGENT_2A7532D3' : 'RM_ADVERTISERAGENT_DF7C19A2');
      return true;
    },

    /** The last question once more; false where none is open. */
    askAgain(): boolean {
      const { collectionStage } = now();
      if (collectionStage === 'ask_location') say('RM_ADVERTISERAGENT_840E0327');
      else if (collectionStage === 'ask_category') {
        tell('음식점, 옷가게, 미용실, 학원처럼 어떤 가게인지 말씀해 주세요.');
      } else return false;
      return true;
    },
  };
}
