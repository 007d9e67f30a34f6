import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { followPledgesIn, tellsPledge, withdrawnPledgeIn } from '@/event/candidates/pledgesInTexts';
import { clipToLimit } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { generateElectionIntro } from '../copy/electionCopy';
import { markElectionAiFields } from '../copy/markElectionAiFields';
import { introducedPledges, isOwnText, noteOwnText } from '../copy/ownTexts';
import { INTRODUCTION_LENGTH, promisedNow, renewIntroduction } from './introduction';

/** Whether there was an answer. What the candidate has typed while it was on its way stays. */
export async function writeCandidateIntroduction(params: EventAddRouteParams): Promise<boolean> {
  const { introduce } = readForm();
  try {
    const { text } = await generateElectionIntro(contextOfForm(params));
    if (readForm().introduce !== introduce) return true;
    const introduction = clipToLimit(text, INTRODUCTION_LENGTH.most);
    renewIntroduction(introduction);
    markElectionAiFields('intro');
    return true;
  } catch (error) {
    console.log('[AI_COPY_GENERATED][intro][error]', messageOf(error));
    return false;
  }
}

const linesOf = (text: string) => text.split('\n').filter(Boolean);

/**
 * The introduction after a change of the pledges. What the app wrote follows them at once, and is written anew as soon as
 * there is an answer. The candidate's own words stay, and they are told what these still promise.
 */
export function followPledges(): void {
  const { introduce } = readForm();
  const [then, promised] = [introducedPledges(), promisedNow()];
  if (!introduce || then === undefined || then === promised) return;
  const [former, now] = [linesOf(then), linesOf(promised)];
  if (!isOwnText('introduce', introduce)) {
    noteOwnText('introducedPledges', promised);
    const left = withdrawnPledgeIn(introduce, former, now);
    if (left)
      void tell('홍보 문구도 확인해 주세요', `직접 쓴 홍보 문구에 지금은 공약에 없는 ‘${left}’ 내용이 남아 있어요.`);
    return;
  }
  const followed = followPledgesIn(introduce, former, now);
  renewIntroduction(followed);
  const isStillTold =
    former.every((pledge) => now.includes(pledge)) && now.some((pledge) => tellsPledge(followed, pledge));
  if (!isStillTold) void writeCandidateIntroduction(readEventAddParams());
}
