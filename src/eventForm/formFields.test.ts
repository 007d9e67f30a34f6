/*
 * Checks the table of form fields by its effects: what a draft gives back, what a reset empties
 * and what a request carries. The cases share the atoms behind the form, while `formOf` and
 * `formAs` work on plain values and leave those alone.
 */
import { formAs, formOf, readForm, resetForm, writeFields } from './formFields';

const category = { name: '음식 & 음료', tag: 'food' };

test('a form comes back out of its stored draft as it was', () => {
  writeFields({ title: '소금빵 반값', category, images: [{ uri: 'file:///a.jpg' }], isExceptProduct: false });
  writeFields({ coordinate: { latitude: 37.5, longitude: 127 }, benefit: ['하나', '', '', '', ''] });
  const form = readForm();
  // Passing through JSON makes this a copy like a stored draft, so nothing can match merely by
  // being the same object.
  const stored = JSON.parse(JSON.stringify(form));
  resetForm();
  expect(readForm()).toMatchObject({ title: '', category: '', images: [], isExceptProduct: '', coordinate: '' });
  expect(formOf(stored)).toEqual(form);
});

test('what an older or broken draft holds of another kind is empty', () => {
  const broken = {
    title: null,
    category: 'food',
    images: 'a.jpg',
    isAllday: 'yes',
    originPrice: 12_000,
    rewardPoint: {},
    submissionMeta: {},
  };
  // Only the price survives, since a text field turns a number into text; the other values fall
  // back to their defaults.
  expect(formOf(broken)).toEqual({ ...formOf(null), originPrice: '12000' });
});

test('a reset can empty the fields of one kind of event alone', () => {
  writeFields({ title: '소금빵 반값', salePrice: '1500' });
  resetForm('salePrice');
  expect(readForm()).toMatchObject({ title: '소금빵 반값', salePrice: '' });
});

test('the request says null for what was left open, and names a choice by its tag', () => {
  const form = { ...formOf(null), category, title: '소금빵', phoneNumber: ' 02-123-4567 ' };
  const sent = formAs('request', form);
  // `copywrite` stays an empty text because only optional fields turn into null, as `host` does.
  expect(sent).toMatchObject({ tag: 'food', title: '소금빵', copywrite: '', host: null, event_kind: 'commerce' });
  expect(sent.phoneNumber).toBe('02-123-4567');
  for (const kept of ['category', 'images', 'salePercent', 'submissionMeta']) expect(sent).not.toHaveProperty(kept);
});
