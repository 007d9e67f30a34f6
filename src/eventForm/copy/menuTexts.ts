import { isSameData } from '@/core/values/canonicalText';
import { getAutofillLog } from '../flowContext';
import { type MenuTexts, type RegistrationForm, readForm, resetForm, writeForm } from '../formFields';
import { buildApprovedMenuEventTitle, isProposedTitle } from '../title/titleRules';

/** Notes which texts came along with a menu. A title stays whatever the event becomes, unless it names the dish. */
export function noteMenuTexts({ title = '', copywrite, introduce, benefit }: MenuTexts = readForm()): void {
  const { productName, menuTexts } = readForm();
  const isAboutDish = productName !== '' && title.includes(productName);
  const texts = { copywrite, introduce, benefit, ...(isAboutDish && { title }) };
  const written = Object.entries(texts).filter(([, text]) => text);
  if (written.length === 0) return;
  writeForm({ menuTexts: { ...menuTexts, ...Object.fromEntries(written) } });
}

const BROUGHT = ['title', 'copywrite', 'introduce', 'benefit'] as const;

/** Whether a text is still the one that came with the menu, or has followed the offer since. */
export function isUnchanged(name: (typeof BROUGHT)[number], form: RegistrationForm): boolean {
  const { text: own, isBrought } = getAutofillLog()[name] ?? {};
  return (isBrought === true && form[name] === own) || isSameData(form[name], form.menuTexts[name]);
}

/** Whether the service has written this text for what is sold, and nobody has edited it. */
export const isOwnText = (field: 'title' | 'copywrite' | 'introduce', form: RegistrationForm): boolean =>
  (field === 'title' && isProposedTitle(form.title, form.productName)) || isUnchanged(field, form);

/** Empties the texts that came with a menu, once the event is a notice. Those that the advertiser has changed stay. */
export function withdrawMenuTexts(names: readonly (typeof BROUGHT)[number][] = BROUGHT): void {
  // A gift is the sale's, whoever has told of it.
  noteMenuTexts({ benefit: readForm().benefit });
  const form = readForm();
  if (names.includes('title') && isProposedTitle(form.title, form.productName)) resetForm('title');
  for (const name of names) if (isUnchanged(name, form)) resetForm(name);
}

const ABOUT_DISH = ['title', 'copywrite', 'introduce'] as const;

/** What came with the former menu and names it alone says nothing of another one; what its advertiser has written stays. */
export function textsForOtherMenu(form: RegistrationForm, productName: string): Partial<RegistrationForm> {
  const former = form.productName.trim();
  if (former === '' || former === productName) return {};
  const menuTexts = { ...form.menuTexts };
  const texts: Partial<RegistrationForm> = {};
  for (const name of ABOUT_DISH) {
    const told = menuTexts[name] ?? '';
    if (!told.includes(former) || told.includes(productName)) continue;
    // Nor may it come back after a look at another kind of event.
    delete menuTexts[name];
    if (isUnchanged(name, form)) texts[name] = name === 'title' ? buildApprovedMenuEventTitle(productName) : '';
  }
  return { ...texts, menuTexts };
}
