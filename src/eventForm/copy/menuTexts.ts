import { isSameData } from '@/core/values/canonicalText';
import { type MenuTexts, readForm, resetForm, writeForm } from '../formFields';

/** Notes which texts came along with a menu. A title stays whatever the event becomes, unless it names the dish. */
export function noteMenuTexts({ title = '', copywrite, introduce, benefit }: MenuTexts = readForm()): void {
  const { productName, menuTexts } = readForm();
  const isAboutDish = productName !== '' && title.includes(productName);
  const texts = { copywrite, introduce, benefit, ...(isAboutDish && { title }) };
  const written = Object.entries(texts).filter(([, text]) => text);
  writeForm({ menuTexts: { ...menuTexts, ...Object.fromEntries(written) } });
}

/** Empties the texts that came with a menu, once the event is a notice. Those that the advertiser has changed stay. */
export function withdrawMenuTexts(): void {
  const { menuTexts, ...form } = readForm();
  for (const name of ['title', 'copywrite', 'introduce', 'benefit'] as const) {
    if (menuTexts[name] && isSameData(form[name], menuTexts[name])) resetForm(name);
  }
}
