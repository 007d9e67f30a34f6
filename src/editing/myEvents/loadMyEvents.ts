import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { keepsDrafts, keepsOwnEvents } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import { ownedReadFailure } from '@/core/http/ownedReadFailure';
import { newestCreatedRecords } from '@/core/values/createdTime';
import { messageOf } from '@/core/values/messageOf';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { loadOwnDrafts, type ResumableDraft } from '@/registration/drafts/ownedDraft';

export interface MyEvents {
  /** The newest first; null when the server didn't say. */
  events: EventPageModel[] | null;
  /** What has to be looked into before they can be read; empty where nobody said. */
  failure: string;
  /** The registrations that were left unfinished. */
  drafts: ResumableDraft[];
}

type Answer = Pick<MyEvents, 'events' | 'failure'>;

const UNREADABLE: Answer = { events: null, failure: '' };

async function askForEvents(tellsLoss: boolean): Promise<Answer> {
  const myId = readAtom(idState);
  if (!myId || !keepsOwnEvents) return UNREADABLE;
  const reply = await callServer('loadMyEventList', { tag: 'all', myId }, { tellsLoss });
  if (reply.is === 'unknown' && reply.lost) return { events: null, failure: ownedReadFailure(0, null) };
  if (reply.is !== 'done') return { events: null, failure: reply.told };
  const events = newestCreatedRecords(reply.said).map(readEvent);
  // Without a number an event can't be opened.
  const readable = events.filter(({ rmId }) => rmId !== undefined);
  const isUnreadable = readable.length === 0 && events.length > 0;
  return isUnreadable ? UNREADABLE : { events: readable, failure: '' };
}

/** Without the drafts the events can still be shown. */
async function findDrafts(): Promise<ResumableDraft[]> {
  if (!keepsDrafts) return [];
  return loadOwnDrafts().catch((error) => {
    console.warn('[MY_EVENTS]', messageOf(error));
    return [];
  });
}

/** All that the member has registered, and what they have begun to. */
export async function loadMyEvents(tellsLoss = true): Promise<MyEvents> {
  const [drafts, answer] = await Promise.all([findDrafts(), askForEvents(tellsLoss)]);
  return { ...answer, drafts };
}
