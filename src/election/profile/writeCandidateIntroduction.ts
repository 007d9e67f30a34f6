import { tell } from '@/core/notice';
import { isSameData } from '@/core/values/canonicalText';
import { messageOf } from '@/core/values/messageOf';
import { followPledgesIn, tellsPledge, withdrawnPledgeIn } from '@/event/candidates/pledgesInTexts';
import { clipToLimit } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { generateElectionIntro } from '../copy/electionCopy';
import { markElectionAiFields } from '../copy/markElectionAiFields';
import { followedPledges, isOwnText, noteOwnText } from '../copy/ownTexts';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { INTRODUCTION_LENGTH, promisedNow, renewIntroduction } from './introduction';
import { profileText } from './profileText';

/**
 * Whether there was an answer. What the candidate has typed while it was on its way stays. Where they have changed what it
 * was written of, such as their pledges, it is written anew.
 */
export async function writeCandidateIntroduction(params: EventAddRouteParams): Promise<boolean> {
  const { introduce } = readForm();
  try {
    const context = contextOfForm(params);
    const { text } = await generateElectionIntro(context);
    if (readForm().introduce !== introduce) return true;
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

const linesOf = (text: string) => text.split('\n').filter(Boolean);

/**
 * The texts after a change of the pledges. The introduction that the app wrote follows them at once, and is written anew as
 * soon as there is an answer. The candidate's own words stay, and they are told what these still promise.
 */
export function followPledges(): void {
  const [then, promised] = [followedPledges(), promisedNow()];
  if (then === promised) return;
  noteOwnText('followedPledges', promised);
  if (then === undefined) return;
  const [former, now] = [linesOf(then), linesOf(promised)];
  const candidate = electionMetaOf(readElectionBundle());
  const { introduce } = readForm();
  const isOwn = isOwnText('introduce', introduce);
  const typed = {
    '홍보 문구': isOwn ? '' : introduce,
    소개글: isOwnText('profile', profileText()) ? '' : profileText(),
  };
  for (const [name, text] of Object.entries(typed)) {
    const left = withdrawnPledgeIn(text, former, now, candidate);
    if (left)
      void tell(`${name}도 확인해 주세요`, `직접 쓴 ${name}에 지금은 공약에 없는 ‘${left}’ 내용이 남아 있어요.`);
  }
  if (!isOwn) return;
  const followed = followPledgesIn(introduce, former, now, candidate);
  renewIntroduction(followed);
  const isStillTold =
    former.every((pledge) => now.includes(pledge)) && now.some((pledge) => tellsPledge(followed, pledge, candidate));
  if (!isStillTold) void writeCandidateIntroduction(readEventAddParams());
}
