import { isSameData } from '@/core/values/canonicalText';
import { getAutofillLog } from '../flowContext';
import { type MenuTexts, type RegistrationForm, readForm, resetForm, writeForm } from '../formFields';
import { buildApprovedMenuEventTitle } from '../title/titleRules';

/** Notes which texts came along with a menu. A title stays whatever the event becomes, unless it names the dish. */
export function noteMenuTexts({ title = '', copywrite, introduce, benefit }: MenuTexts = readForm()): void {
  const { productName, menuTexts } = readForm();
  const isAboutDish = productName !== '' && title.includes(productName);
  const texts = { copywrite, introduce, benefit, ...(isAboutDish && { title }) };
  const written = Object.entries(texts).filter(([, text]) => text);
  writeForm({ menuTexts: { ...menuTexts, ...Object.fromEntries(written) } });
}

const BROUGHT = ['title', 'copywrite', 'introduce', 'benefit'] as const;

/** Empties the texts that came with a menu, once the event is a notice. Those that the advertiser has changed stay. */
export function withdrawMenuTexts(names: readonly (typeof BROUGHT)[number][] = BROUGHT): void {
  const { menuTexts, ...form } = readForm();
  for (const name of names) {
    if (menuTexts[name] && isSameData(form[name], menuTexts[name])) resetForm(name);
  }
}

/** Once the event sells something again, they take the place of what the service has written of the notice. */
export function returnMenuTexts(): void {
  const { menuTexts, introduce, benefit } = readForm();
  const { text, isBrought } = getAutofillLog().introduce ?? {};
  if (introduce === '' || (introduce === text && !isBrought)) writeForm({ introduce: menuTexts.introduce ?? '' });
  if (!benefit.some(Boolean) && menuTexts.benefit) writeForm({ benefit: menuTexts.benefit });
}

/** What came with the former menu and names it alone says nothing of another one; what its advertiser has written stays. */
export function textsForOtherMenu(form: RegistrationForm, productName: string): Partial<RegistrationForm> {
  const former = form.productName.trim();
  if (former === '' || former === productName) return {};
  const isOfFormer = (name: 'title' | 'copywrite' | 'introduce') =>
    form[name] === form.menuTexts[name] && form[name].includes(former) && !form[name].includes(productName);
  return {
    ...(isOfFormer('title') && { title: buildApprovedMenuEventTitle(productName) }),
    ...(isOfFormer('copywrite') && { copywrite: '' }),
    ...(isOfFormer('introduce') && { introduce: '' }),
  };
}
