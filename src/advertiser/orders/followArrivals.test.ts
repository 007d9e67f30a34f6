/*
 * Drives `followArrivals` with fake timers and in-memory platform modules. `follow` catches the
 * listeners passed to `subscribe`, `arrive` pushes events through them, and moving the clock lets
 * loading, saving and the voice go on. Nothing here clears stored records between tests, so each
 * test takes its own owner id; only the first opens the same one twice, on purpose.
 */
import { moveApp } from '@/platform/foreground.memory';
import { keyValue } from '@/platform/keyValue';
import { mouth } from '@/platform/speech.memory';
import { vibrations } from '@/platform/vibration.memory';
import type { MerchantArrivalEvent } from './arrivalInbox';
import { type ArrivalView, followArrivals } from './followArrivals';

type Listeners = Parameters<Parameters<typeof followArrivals>[0]['subscribe']>[0];

let shown: ArrivalView;
let source: Listeners;
let isVoiceOn: boolean;
const unsubscribe = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  shown = { unread: [], connection: 'unconfigured', message: '' };
  isVoiceOn = true;
  mouth.spoken = [];
  mouth.speaking = false;
  vibrations.length = 0;
});
afterEach(() => {
  moveApp(true);
  jest.useRealTimers();
});

async function follow(ownerId: string) {
  const following = followArrivals({
    ownerId,
    isVoiceOn: () => isVoiceOn,
    show: (change) => Object.assign(shown, change),
    subscribe: (listeners) => {
      source = listeners;
      listeners.onStatus('connected');
      return unsubscribe;
    },
  });
  // Zero milliseconds lets the promises of loading and subscribing settle, so `source` is set
  // before a test calls `arrive`.
  await jest.advanceTimersByTimeAsync(0);
  return following;
}

const arrive = (ownerId: string, eventId: number, type = 'order') =>
  source.onEvent({
    ownerVerified: true,
    committed: true,
    ownerId,
    eventId,
    type,
    channel: 'kiosk',
  } satisfies MerchantArrivalEvent);

const said = () => mouth.spoken.map(({ text }) => text);

test('arrivals of one moment are told in one sentence, and once', async () => {
  const following = await follow('shop1');
  expect(shown.connection).toBe('connected');
  // The second 3 gives the key `order:3` again and is refused: five events in all, but four
  // vibrations and three orders in the sentence.
  for (const id of [1, 2, 3, 3]) arrive('shop1', id);
  arrive('shop1', 4, 'reservation');
  expect(vibrations).toHaveLength(4);
  await jest.advanceTimersByTimeAsync(1200);
  expect(said()).toEqual(['새 주문 3건이 왔어요. 예약 왔어요.']);

  following.acknowledge('order:1');
  expect(shown.unread).toHaveLength(3);
  following.end();
  expect(unsubscribe).toHaveBeenCalled();

  // The saved record brings back three unread entries. `order:1` was acknowledged but is still
  // among the seen keys, so it isn't announced again.
  await follow('shop1');
  expect(shown.unread).toHaveLength(3);
  arrive('shop1', 1);
  expect(shown.unread).toHaveLength(3);
});

test('a merchant who looks elsewhere finds the arrival on the list, and hears nothing late', async () => {
  await follow('shop2');
  moveApp(false);
  arrive('shop2', 1);
  // Back in front before any timer runs: whether to speak was settled when the event came in, so
  // nothing is waiting to be said.
  moveApp(true);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(shown.unread).toHaveLength(1);
  expect([vibrations, said()]).toEqual([[], []]);
});

test('the voice waits for other speech, gives up with a word, and starts afresh', async () => {
  await follow('shop3');
  mouth.speaking = true;
  arrive('shop3', 1);
  // The voice first looks at 1200 ms, then every 1500 ms. At 8700 ms it is on retry 5 and still
  // silent; the next 1500 ms bring retry 6, where it gives up.
  await jest.advanceTimersByTimeAsync(1200 + 5 * 1500);
  expect(shown.message).toBe('');
  await jest.advanceTimersByTimeAsync(1500);
  expect(shown.message).toContain('다른 음성이 재생 중입니다');
  mouth.speaking = false;
  arrive('shop3', 2);
  await jest.advanceTimersByTimeAsync(1200);
  // Giving up emptied the batch, so the sentence speaks of one order, not two.
  expect(said()).toEqual(['주문 왔어요.']);
});

test('switched off, the voice drops what it was about to say', async () => {
  await follow('shop4');
  arrive('shop4', 1);
  isVoiceOn = false;
  await jest.advanceTimersByTimeAsync(1200);
  expect(said()).toEqual([]);
  expect(vibrations).toHaveLength(1);
});

test('a record that cannot be saved is owned up to', async () => {
  await follow('shop5');
  jest.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('full'));
  arrive('shop5', 1);
  await jest.advanceTimersByTimeAsync(0);
  expect(shown.message).toContain('알림 기록 저장 실패');
});
