import { tell } from '@/core/notice';
import { followPledgesIn, leftOfPledge, tellsPledge, withdrawnPledgesIn } from '@/event/candidates/pledgesInTexts';
import { CHECK_TEXTS, tellOutdated } from '@/event/outdatedTexts';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { followedPledges, isOwnText, noteOwnText } from '../copy/ownTexts';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { promisedNow, renewIntroduction } from './introduction';
import { profileText } from './profileText';
import { writeCandidateIntroduction } from './writeCandidateIntroduction';

const linesOf = (text: string) => text.split('\n').filter(Boolean);

/**
 * The texts after a change of the pledges. The introduction that the app wrote follows them at once, and is written anew as
 * soon as there is an answer. What the candidate wrote or chose stays, and they are told what it still promises.
 */
export function followPledges(): void {
  const [then, promised] = [followedPledges(), promisedNow()];
  if (then === promised) return;
  noteOwnText('followedPledges', promised);
  if (then === undefined) return;
  const [former, now] = [linesOf(then), linesOf(promised)];
  const candidate = electionMetaOf(readElectionBundle());
  const { title, introduce } = readForm();
  const isOwn = isOwnText('introduce', introduce);
  const texts = {
    '홍보 제목': title,
    '홍보 문구': isOwn ? '' : introduce,
    소개글: isOwnText('profile', profileText()) ? '' : profileText(),
  };
  const outdated = withdrawnPledgesIn(texts, former, now, candidate);
  if (outdated.length > 0) {
    const left = outdated.map(({ field, pledge }) => ({ name: field, left: leftOfPledge(pledge) }));
    void tell(CHECK_TEXTS, tellOutdated(left));
  }
  if (!isOwn) return;
  const followed = followPledgesIn(introduce, former, now, candidate);
  renewIntroduction(followed);
  const isStillTold =
    former.every((pledge) => now.includes(pledge)) && now.some((pledge) => tellsPledge(followed, pledge, candidate));
  if (!isStillTold) void writeCandidateIntroduction(readEventAddParams());
}
