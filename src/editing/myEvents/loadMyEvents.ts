import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { keepsDrafts, keepsOwnEvents } from '@/core/config/abilities';
import { ApiError } from '@/core/http/answer';
import { APIfetch } from '@/core/http/calls';
import { ownedReadFailure } from '@/core/http/ownedReadFailure';
import { newestCreatedRecords } from '@/core/values/createdTime';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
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

const unread = (status: number, data: unknown): Answer => ({
  events: null,
  failure: ownedReadFailure(status, data),
});

const UNREADABLE: Answer = { events: null, failure: '' };

async function askForEvents(): Promise<Answer> {
  const myId = readAtom(idState);
  if (!myId || !keepsOwnEvents) return UNREADABLE;
  try {
    const { status, data } = await APIfetch('loadMyEventList', { tag: 'all', myId });
    if (status !== httpStatusCode.SUCCESS) return unread(status, data);
    if (!isRow(data) || !Array.isArray(data.myEventList)) return UNREADABLE;
    const events = newestCreatedRecords(data.myEventList.filter(isRow)).map(readEvent);
    // Without a number an event can't be opened.
    const readable = events.filter(({ rmId }) => rmId !== undefined);
    const isUnreadable = readable.length === 0 && data.myEventList.length > 0;
    return isUnreadable ? UNREADABLE : { events: readable, failure: '' };
  } catch (error) {
    return error instanceof ApiError ? unread(error.status, error.data) : UNREADABLE;
  }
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
export async function loadMyEvents(): Promise<MyEvents> {
  const [drafts, answer] = await Promise.all([findDrafts(), askForEvents()]);
  return { ...answer, drafts };
}
