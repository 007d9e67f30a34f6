import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import type { EventId } from '@/core/records/event';
import { messageOf } from '@/core/values/messageOf';
import { firstPresent, readNumber, readRecord, readText } from '@/core/values/read';
import type { RevisionChanges } from '@/core/wire/rest/ownedRevision';

export interface OwnedRevision {
  eventId: EventId;
  /** Which state of the approved event it was written for. */
  sourceVersion: number | string;
  /** 0 before the first one was saved. */
  revision: number;
  /** As the server has them; those of the approved event before the first revision. */
  changes: RevisionChanges;
}

const SILENT = { silentNetworkAlert: true };

const readChanges = (record: unknown): RevisionChanges => ({
  title: readText(record, 'title'),
  introduce: readText(record, 'introduce'),
  startDate: readText(record, 'startDate'),
  endDate: readText(record, 'endDate'),
});

const isKey = (value: unknown): value is number | string => typeof value === 'number' || typeof value === 'string';

/** Fails unless the server of the test environment tells the whole event: nobody's text may be taken for an empty one. */
async function load(eventId: EventId): Promise<OwnedRevision> {
  const answer = await APIfetch('events/owned-revision/load', { myId: readAtom(idState), eventId }, SILENT);
  const event = readRecord(answer.data, 'event');
  const [id, sourceVersion] = [firstPresent(event, 'eventId'), firstPresent(event, 'sourceVersion')];
  const isTold = isDone(answer) && readText(answer.data, 'environment') === 'test';
  if (!isTold || !isKey(id) || !isKey(sourceVersion)) throw new Error(`OWNED_REVISION_UNREADABLE ${answer.status}`);
  const revision = readRecord(answer.data, 'revision');
  return {
    eventId: id,
    sourceVersion,
    revision: readNumber(revision, 'revision') ?? 0,
    changes: readChanges(readRecord(revision, 'changes') ?? event),
  };
}

async function orNull(work: Promise<OwnedRevision>): Promise<OwnedRevision | null> {
  return work.catch((error) => {
    console.warn('[OWNED_REVISION]', messageOf(error));
    return null;
  });
}

/** Null where it can't be told how the event reads. */
export const openRevision = (eventId: EventId): Promise<OwnedRevision | null> => orNull(load(eventId));

async function save({ eventId, sourceVersion, revision }: OwnedRevision, changes: RevisionChanges) {
  const body = { myId: readAtom(idState), eventId, sourceVersion, expectedRevision: revision, changes };
  const answer = await APIfetch('events/owned-revision/save', body, SILENT);
  if (!isDone(answer) || answer.data?.readbackVerified !== true) throw new Error(`NOT_SAVED ${answer.status}`);
  const stored = await load(eventId);
  const wanted = { ...changes, title: changes.title.trim(), introduce: changes.introduce.trim() };
  const isStored = stored.revision > 0 && JSON.stringify(stored.changes) === JSON.stringify(wanted);
  if (!isStored) throw new Error('READ_OTHERWISE');
  return stored;
}

/** The revision as the server reads it out again; null unless that is what was written. */
export const saveRevision = (opened: OwnedRevision, changes: RevisionChanges): Promise<OwnedRevision | null> =>
  orNull(save(opened, changes));
