import type { WrittenTexts } from '@/event/candidates/writtenTexts';
import { readForm } from '@/eventForm/formFields';
import { writtenPledge } from '../copy/ownPledge';
import { isOwnText } from '../copy/ownTexts';
import { sloganInTitle } from '../copy/titleSlogan';
import { profileText } from '../profile/profileText';

/** What the app wrote: as long as the listed promotion reads the same, it follows what is corrected in it. */
export function writtenNow(): WrittenTexts {
  const { title, copywrite, introduce } = readForm();
  const pledge = writtenPledge();
  return {
    ...(sloganInTitle() && { writtenTitle: title }),
    // No step of a candidate asks for it.
    ...(copywrite && { writtenCopywrite: copywrite }),
    ...(pledge && { writtenPledge: pledge }),
    ...(isOwnText('introduce', introduce) && { writtenIntroduction: introduce }),
    ...(isOwnText('profile', profileText()) && { writtenProfile: profileText() }),
  };
}
