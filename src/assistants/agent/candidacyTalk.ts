import { campaignRefusal, maySpeakOfCandidacy } from '@/event/candidates/campaignWords';
import { replyOf } from './eventSentence';
import type { Talk } from './talk';

const IS_CANDIDATE = '네, 선거홍보예요';
const IS_SHOP = '아니요, 매장 이벤트예요';

/** Listens ahead of all others: a candidate needs no shop, and what they say is no shop's offer. */
export function createCandidacyTalk({ change, tell }: Pick<Talk, 'change' | 'tell'>) {
  /** What waits for the answer whose words it is. */
  let doubtful: string | null = null;
  let isShop = false;

  return {
    /** What is left for the others to hear; null for nothing. */
    hear(text: string): string | null {
      const asked = doubtful;
      const reply = asked === null ? 'other' : replyOf(text);
      doubtful = null;
      if (reply === 'yes') {
        change({ isCandidate: true });
        tell('후보자는 매장을 등록하지 않아도 됩니다. 아래 ‘선거판 열기’를 눌러 선거홍보를 등록해 주세요.');
        return null;
      }
      if (reply === 'no') isShop = true;
      const said = reply === 'no' && asked !== null ? asked : text;
      if (!isShop && maySpeakOfCandidacy(said)) {
        doubtful = said;
        tell('선거 후보자의 홍보를 등록하시나요?', [IS_CANDIDATE, IS_SHOP]);
        return null;
      }
      const refusal = campaignRefusal(said);
      if (refusal) tell(refusal);
      return refusal ? null : said;
    },
  };
}
