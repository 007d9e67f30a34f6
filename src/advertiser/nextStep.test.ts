import { readAtom, resetAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { findNextStep, nextStepState } from './nextStep';

jest.mock('@/core/http/callServer');
jest.mock('@/menu/loadOwnedKioskMenu');

const BOARD = { menuItems: [{ menuId: 'a', name: '소금빵', unitPrice: 3000 }] };
const RUNNING = { is: 'done', said: [{ rm_id: 7, rm_state: 'run', title: '소금빵 반값' }] };
const LOST = { is: 'unknown' };

async function stepAfter(kiosk: object | Error, events: object) {
  jest.mocked(findOwnedKioskMenu).mockImplementation(async () => {
    if (kiosk instanceof Error) throw kiosk;
    return kiosk as never;
  });
  jest.mocked(callServer).mockResolvedValue(events as never);
  await findNextStep();
  return readAtom(nextStepState);
}

test('an owner’s next step outlasts a server that says nothing of their events or their board', async () => {
  resetAtom(nextStepState);
  expect(await stepAfter(BOARD, LOST)).toBe('event');
  expect(await stepAfter(BOARD, RUNNING)).toBe('notice');
  expect(await stepAfter(BOARD, LOST)).toBe('notice');
  expect(await stepAfter(new Error('lost'), RUNNING)).toBe('notice');
  expect(await stepAfter(BOARD, { is: 'done', said: [] })).toBe('event');
});
