import { tell, toast } from '@/core/notice';
import { readForm } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { offerOf } from '@/eventForm/offer/offerOf';
import { writeOwnTitle } from '@/eventForm/title/offerTitle';
import { namesOnlyShop } from '@/eventForm/title/titleRules';
import type { KioskMenu } from '@/menu/miniHome';
import { titleAbout } from './titledOffer';

/**
 * Takes the dish that an owner has pressed, and a title that speaks of it: an older one would sell the former dish again.
 * Answers whether it could be: its owner is told why not. `tellRetitled` is for who sees the title: a toast would cover it.
 */
export function pressDish(dish: KioskMenu, tellRetitled = toast): boolean {
  const former = { id: '', name: readForm().productName, unitPrice: null };
  const refusal = chooseKioskMenu(dish);
  if (refusal) {
    void tell('', refusal);
    return false;
  }
  const { title, businessName } = readForm();
  const offer = offerOf(readForm());
  const isShops = namesOnlyShop(title, businessName);
  if (!isShops && titleAbout(title, offer, [former, dish]) === title) return true;
  writeOwnTitle(offer);
  if (!isShops) tellRetitled('고르신 메뉴에 맞춰 제목을 바꿨어요. 확인해 주세요.');
  return true;
}
