/*
 * Checks how calls for the kiosk menu share a request and what becomes of one when the member
 * changes. Fetch is replaced by a stub that leaves requests open until the test answers them, so
 * the order of events is fixed by hand.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { forgetMember, writeAtom } from '@/core/atoms/store';
import { findOwnedKioskMenu } from './loadOwnedKioskMenu';

/**
 * One function for each request sent, in order of sending; calling it delivers the reply.
 */
let answers: ((body: object) => void)[];
globalThis.fetch = (() =>
  new Promise((resolve) => {
    answers.push((body) => resolve({ status: 200, headers: new Headers(), text: async () => JSON.stringify(body) }));
  })) as unknown as typeof fetch;

function logIn(id: number): void {
  forgetMember();
  writeAtom(idState, id);
  writeAtom(tokenState, `token of ${id}`);
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  answers = [];
  logIn(5);
});

test('whoever wants the menu at the same time gets one answer, whoever comes later a new one', async () => {
  const asked = [findOwnedKioskMenu(), findOwnedKioskMenu()];
  answers[0]?.({ ok: true, kiosk: { kioskId: 'K-5' } });
  expect(await Promise.all(asked)).toEqual([{ kioskId: 'K-5' }, { kioskId: 'K-5' }]);
  const later = findOwnedKioskMenu();
  answers[1]?.({ ok: false, code: 'NOT_FOUND' });
  // Three calls have made two requests.
  expect([await later, answers.length]).toEqual([null, 2]);
});

test('a member who has left is never taken for one without a kiosk', async () => {
  const goOn = jest.fn();
  // Passed for success and failure alike, so the promise must not settle either way.
  findOwnedKioskMenu().then(goOn, goOn);
  logIn(6);
  answers[0]?.({ ok: true, kiosk: { kioskId: 'K-5' } });
  // Lets the promise callbacks that are already queued run first; otherwise the check would come
  // too early to notice a call.
  await new Promise((resolve) => setTimeout(resolve));
  expect(goOn).not.toHaveBeenCalled();
});
