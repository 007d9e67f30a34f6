import { isSameData } from '@/core/values/canonicalText';
import { messageOf } from '@/core/values/messageOf';
import { clipToLimit } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { generateElectionIntro } from '../copy/electionCopy';
import { markElectionAiFields } from '../copy/markElectionAiFields';
import { isOwnText } from '../copy/ownTexts';
import { INTRODUCTION_LENGTH, renewIntroduction } from './introduction';

let lastAsked = 0;

/**
 * Whether there was an answer. What the candidate has typed while it was on its way stays. Where they have changed what it
 * was written of, such as their pledges, it is written anew.
 */
export async function writeCandidateIntroduction(params: EventAddRouteParams): Promise<boolean> {
  const { introduce } = readForm();
  lastAsked += 1;
  const asked = lastAsked;
  try {
    const context = contextOfForm(params);
    const { text } = await generateElectionIntro(context);
    const { introduce: current } = readForm();
    // The app itself may have corrected the text meanwhile, here or in another tab.
    const isCorrected = isOwnText('introduce', current) && asked === lastAsked;
    if (current !== introduce && !isCorrected) return true;
    if (!isSameData(contextOfForm(params), context)) return await writeCandidateIntroduction(params);
    const introduction = clipToLimit(text, INTRODUCTION_LENGTH.most);
    renewIntroduction(introduction);
    markElectionAiFields('intro');
    return true;
  } catch (error) {
    console.log('[AI_COPY_GENERATED][intro][error]', messageOf(error));
    return false;
  }
}
