import { readForm } from '@/eventForm/formFields';
import { t } from '@/ui/copy/t';
import { withoutWithdrawn } from '../said/withdrawn';
import { type AgentV2VDraft, captureEvent, readEventSentence, replyOf } from './eventSentence';
import type { Talk } from './talk';

/** Repeats the event that a sentence describes as a question, and takes it on a yes. */
export function createOneSentenceTalk({ now, change, say, tell, take }: Talk) {
  function ask(draft: AgentV2VDraft): void {
    change({ oneSentence: { stage: 'confirm', draft } });
    const place = `${draft.businessName}${t('RM_ADVERTISERAGENT_420E118C')}`;
    tell(`사장님, ${place} ${draft.eventTitle}${t('RM_ADVERTISERAGENT_111981C0')}`);
  }

  function takeEvent(draft: AgentV2VDraft): void {
    take(captureEvent(draft));
    change({ oneSentence: { stage: 'complete', draft: null }, hasConsent: false });
    // Nothing is registered before its advertiser has seen the form and sent it.
    say('RM_ADVERTISERAGENT_1E7BC4F1');
  }

  return {
    handleV2VInput(sentence: string): void {
      const text = withoutWithdrawn(sentence, true);
      const { stage, draft } = now().oneSentence ?? {};
      const reply = stage === 'confirm' ? replyOf(text) : 'other';
      if (reply === 'no') {
        change({ oneSentence: { stage: 'collect', draft: null } });
        say('RM_ADVERTISERAGENT_29378CD1');
      } else if (reply === 'yes' && draft) takeEvent(draft);
      else ask(readEventSentence(text, readForm().businessName));
    },
  };
}
