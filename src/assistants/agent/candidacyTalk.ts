import { isRemark } from '@/core/text/remark';
import { IS_FOR_CANDIDATE, IS_OF_SHOP } from '@/event/candidates/askCandidacy';
import { maySpeakOfCandidacy } from '@/event/candidates/campaignWords';
import { REFUSES } from './answers';
import { replyOf } from './eventSentence';
import type { Talk } from './talk';

/**
 * Listens ahead of all others: a candidate needs no shop, and what they say is no shop's offer. They are asked once, and
 * a shop loses nothing by whatever it answers.
 */
export function createCandidacyTalk({ change, tell, known }: Pick<Talk, 'change' | 'tell' | 'known'>) {
  /** What was said when the question came. The others hear it unless the answer is yes. */
  let doubtful = '';
  let wasAsked = false;
  let isForNoCandidate = false;

  return {
    /** Whether the advertiser has said so: the registration needn't ask again. */
    isForNoCandidate: () => isForNoCandidate,
    /** What is left for the others to hear, one after the other. */
    hear(text: string): string[] {
      const asked = doubtful;
      doubtful = '';
      const reply = asked ? replyOf(text) : 'other';
      if (reply === 'yes') {
        // It may have been pressed by mistake.
        doubtful = asked;
        change({ isCandidate: true });
        tell('후보자는 매장을 등록하지 않아도 됩니다. 아래 ‘선거판 열기’를 눌러 선거홍보를 등록해 주세요.', [
          IS_OF_SHOP,
        ]);
        return [];
      }
      if (reply === 'no') isForNoCandidate = true;
      if (asked) return reply === 'no' && isRemark(text) ? [asked] : [asked, text.replace(REFUSES, '')];
      if (wasAsked || known().isForNoCandidate || !maySpeakOfCandidacy(text)) return [text];
      wasAsked = true;
      doubtful = text;
      tell('대통령·국회의원·지방선거에 나온 후보자의 홍보인가요?', [IS_FOR_CANDIDATE, IS_OF_SHOP]);
      return [];
    },
  };
}
