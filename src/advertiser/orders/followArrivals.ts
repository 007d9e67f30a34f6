/*
 * Loads what an owner has already been told of, subscribes to new arrivals and passes each through
 * the inbox, which drops repeats. A new entry is shown and saved first, and buzzes and speaks only
 * while the app is in front. Loading and subscribing are asynchronous, so `end` may come before
 * either is done; `hasEnded` is checked after both waits.
 */
import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { loadJson, saveJson } from '@/core/storage/keyValueStore';
import { isInFront } from '@/platform/foreground';
import { vibrate } from '@/platform/vibration';
import {
  type ArrivalSeenRecord,
  type MerchantArrivalEntry,
  type MerchantArrivalEvent,
  type MerchantArrivalInbox,
  openInbox,
} from './arrivalInbox';
import { createArrivalVoice } from './createArrivalVoice';
import type { MerchantOperationsAdapter } from './operations';

/** What the card shows. */
export interface ArrivalView {
  unread: MerchantArrivalEntry[];
  connection: 'unconfigured' | 'connecting' | 'connected' | 'disconnected';
  message: string;
}

interface FollowOptions {
  ownerId: MemberId;
  subscribe: NonNullable<MerchantOperationsAdapter['subscribeArrivals']>;
  isVoiceOn: () => boolean;
  show: (change: Partial<ArrivalView>) => void;
}

/** Listens for a merchant's orders and reservations, and tells of each once: by list, buzz and voice. */
export function followArrivals({ ownerId, subscribe, isVoiceOn, show }: FollowOptions) {
  const storageKey = ownKey('quillora:arrival-seen', ownerId);
  let inbox: MerchantArrivalInbox | undefined;
  let unsubscribe: (() => void) | undefined;
  // Once true it stays true, which silences the view, the voice and late events alike.
  let hasEnded = false;

  const tell = (change: Partial<ArrivalView>) => {
    if (!hasEnded) show(change);
  };
  const speak = createArrivalVoice(
    () => !hasEnded && isVoiceOn(),
    (message) => tell({ message }),
  );

  // Shows the list before saving, so a failed write costs only the memory of it after a restart.
  function keep({ seen, list }: MerchantArrivalInbox): void {
    tell({ unread: list() });
    const record: ArrivalSeenRecord = { seen: seen(), unread: list() };
    saveJson(storageKey, record).catch(() =>
      tell({ message: '알림 기록 저장 실패 · 재실행 시 알림이 반복될 수 있습니다.' }),
    );
  }

  async function start(): Promise<void> {
    // A record that can't be loaded becomes null, so listening still starts instead of ending as
    // disconnected.
    const opened = openInbox(ownerId, await loadJson(storageKey).catch(() => null));
    if (hasEnded) return;
    inbox = opened;
    tell({ unread: opened.list(), connection: 'connecting' });

    const onEvent = (event: MerchantArrivalEvent) => {
      const entry = hasEnded ? null : opened.ingest(event);
      if (!entry) return;
      // Comes before the check for the foreground: an arrival in the background must still be
      // listed and remembered.
      keep(opened);
      if (!isInFront()) return;
      vibrate([0, 180, 100, 180]);
      speak(entry);
    };
    const onStatus = (status: string) => tell({ connection: status === 'connected' ? 'connected' : 'disconnected' });

    const stop = await subscribe({ onEvent, onStatus });
    // If `end` ran while `subscribe` was pending, it found no `unsubscribe` to call, so the
    // subscription is stopped here.
    if (hasEnded) stop?.();
    else unsubscribe = stop;
  }

  start().catch(() => tell({ connection: 'disconnected' }));

  return {
    /** Takes an entry off the list; the order itself stays as it is. */
    acknowledge(key: string): void {
      // Does nothing until the stored record is loaded.
      inbox?.acknowledge(key);
      if (inbox) keep(inbox);
    },
    end(): void {
      hasEnded = true;
      unsubscribe?.();
    },
  };
}
