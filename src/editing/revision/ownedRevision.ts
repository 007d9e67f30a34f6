import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { serverEnvironment } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import type { EventId } from '@/core/records/event';
import { isSameData } from '@/core/values/canonicalText';
import { messageOf } from '@/core/values/messageOf';
import { firstPresent, readNumber, readRecord, readText } from '@/core/values/read';
import type { RevisionChanges } from '@/core/wire/rest/ownedRevision';
import { readEventPeriod } from '@/event/eventPeriod';

export interface OwnedRevision {
  eventId: EventId;
  /** Which state of the approved event it was written for. */
  sourceVersion: number | string;
  /** 0 before the first one was saved. */
  revision: number;
  /** As the server has them; those of the approved event before the first revision. */
  changes: RevisionChanges;
}

const readChanges = (record: unknown): RevisionChanges => ({
  title: readText(record, 'title'),
  introduce: readText(record, 'introduce'),
  ...readEventPeriod(record),
});

const isKey = (value: unknown): value is number | string => typeof value === 'number' || typeof value === 'string';

/**
 * Fails unless the build's own server tells the whole event: a text that it leaves out would be saved as an empty one.
 */
async function load(eventId: EventId): Promise<OwnedRevision> {
  const reply = await callServer('events/owned-revision/load', { myId: readAtom(idState), eventId });
  const told = reply.is === 'done' ? reply.said : null;
  const event = readRecord(told, 'event');
  const [id, sourceVersion] = [firstPresent(event, 'eventId'), firstPresent(event, 'sourceVersion')];
  const isTold = readText(told, 'environment') === serverEnvironment;
  if (!isTold || !isKey(id) || !isKey(sourceVersion)) throw new Error(`OWNED_REVISION_UNREADABLE ${reply.is}`);
  const revision = readRecord(told, 'revision');
  return {
    eventId: id,
    sourceVersion,
    revision: readNumber(revision, 'revision') ?? 0,
    changes: readChanges(readRecord(revision, 'changes') ?? event),
  };
}

/** Null where it can't be told how the event reads. */
export const openRevision = (eventId: EventId): Promise<OwnedRevision | null> =>
  load(eventId).catch((error) => {
    console.warn('[OWNED_REVISION]', messageOf(error));
    return null;
  });

/** Whether the server said that it had stored the changes, and else why not, where it told. */
async function send({ eventId, sourceVersion, revision }: OwnedRevision, changes: RevisionChanges) {
  const body = { myId: readAtom(idState), eventId, sourceVersion, expectedRevision: revision, changes };
  const reply = await callServer('events/owned-revision/save', body);
  const isLost = reply.is === 'unknown' && reply.lost !== undefined;
  return {
    isConfirmed: reply.is === 'done',
    reason: reply.is === 'done' ? '' : isLost ? '연결을 확인하고 다시 저장해 주세요.' : reply.told,
  };
}

const OVERTAKEN = '그사이 다른 곳에서 저장한 새 내용이 있어 함께 불러왔습니다. 확인한 뒤 다시 저장해 주세요.';

interface SavedRevision {
  isStored: boolean;
  /** What the server has by now; null where it can't be told. */
  present: OwnedRevision | null;
  /** Why it wasn't stored, as far as anybody knows. */
  reason: string;
}

/** Reads the revision again whatever was answered: an answer can get lost, and another tab may have saved one too. */
export async function saveRevision(opened: OwnedRevision, changes: RevisionChanges): Promise<SavedRevision> {
  const { isConfirmed, reason } = await send(opened, changes);
  const present = await openRevision(opened.eventId);
  if (!present) return { isStored: false, present, reason };
  const wanted = { ...changes, title: changes.title.trim(), introduce: changes.introduce.trim() };
  const isNew = present.revision > (isConfirmed ? 0 : opened.revision);
  if (isNew && isSameData(present.changes, wanted)) return { isStored: true, present, reason: '' };
  // The server takes nothing that was written over an older state.
  const isOvertaken = present.revision !== opened.revision || present.sourceVersion !== opened.sourceVersion;
  return { isStored: false, present, reason: isOvertaken && !isConfirmed ? OVERTAKEN : reason };
}
