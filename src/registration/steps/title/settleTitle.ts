import { confirm } from '@/core/notice';
import { agreeTo } from '@/eventForm/copy/agreedTexts';
import { truthRefusal } from '@/eventForm/copy/offerRefusal';
import { followOffer } from '@/eventForm/copy/ownTexts';
import { readForm } from '@/eventForm/formFields';
import { offerOf } from '@/eventForm/offer/offerOf';
import { titleOfOffer, writeOwnTitle } from '@/eventForm/title/offerTitle';

/**
 * A later step may settle another dish, price or period than the title promises. Its owner hears of it there: the title
 * follows, or false says that they rather change the step.
 */
export async function settleTitle(): Promise<boolean> {
  followOffer();
  const form = readForm();
  const refusal = truthRefusal('title', form);
  if (!refusal) return true;
  const offer = offerOf(form);
  const answers = { yes: '제목 바꾸기', no: '고칠게요' };
  if (!(await confirm('', `${refusal}\n\n제목을 이렇게 바꿀까요?\n「${titleOfOffer(offer)}」`, answers))) return false;
  writeOwnTitle(offer);
  agreeTo('title');
  return true;
}
