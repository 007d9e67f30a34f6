/*
 * Checks that the sample event fills an empty form on request, is kept out of the inventory by its
 * name or title alone, and otherwise leaves the form as it was.
 */
import { isOperationalInventoryRow } from '@/event/eventInventory';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { beginWithSampleEvent } from './sampleEvent';

// The ability is on for all the tests, so the param and the form's content decide.
jest.mock('@/core/config/abilities', () => ({ startsWithSample: true }));

// The form is shared state, and text left by one test would count as begun writing in the next.
beforeEach(() => resetForm());

test('a test that asks for it begins with an event that no member will see', () => {
  beginWithSampleEvent({ coreRestorationSeed: true });
  const { businessName, title, coordinate } = readForm();
  expect(coordinate).not.toBe('');
  expect(isOperationalInventoryRow({ rm_id: 1, rm_title: '빵', ad_business_name: businessName })).toBe(false);
  expect(isOperationalInventoryRow({ rm_id: 1, rm_title: title })).toBe(false);
});

test.each([
  ['who doesn’t ask for it', {}, ''],
  ['who has begun to write', { coreRestorationSeed: true }, '정자동빵집'],
])('whoever registers and %s gets none of it', (_who, params, businessName) => {
  writeForm({ businessName });
  const before = readForm();
  beginWithSampleEvent(params);
  expect(readForm()).toEqual(before);
});
