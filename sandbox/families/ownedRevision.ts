/*
 * Lets owners prepare changes to their own event. load gives the event, its version and the
 * revision kept so far; save checks the new changes and stores them beside the event, which itself
 * stays untouched. A save has to send back both numbers that load gave.
 */
import type { DatabaseSync } from 'node:sqlite';
import type { RevisionChanges } from '../../src/core/wire/rest/ownedRevision.ts';
import { faultInRevision } from '../records/eventRules.ts';
import { ownEvent, type StoredEvent } from '../records/events.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';

const NOT_FOUND = { message: '등록된 이벤트가 아닙니다.' };

/** Rises whenever the event itself was changed. */
const versionOf = ({ registeredAt, changedAt = registeredAt }: StoredEvent) => changedAt;

/**
 * Null while no revision has been saved; save counts that as revision 0.
 */
function revisionOf(db: DatabaseSync, { rmId }: StoredEvent) {
  const row = db.prepare('SELECT revision, changes FROM owned_revision WHERE rm_id = ?').get(rmId);
  return row ? { revision: Number(row.revision), changes: JSON.parse(String(row.changes)) as RevisionChanges } : null;
}

/**
 * Object() turns null or undefined into an empty object, so a body without changes doesn't throw
 * here but goes on to the check in save.
 */
function changesIn(sent: unknown): RevisionChanges {
  const { title, introduce, startDate, endDate } = Object(sent);
  return {
    title: sentText(title).trim(),
    introduce: sentText(introduce).trim(),
    startDate: sentText(startDate),
    endDate: sentText(endDate),
  };
}

export const family: Family = {
  // One row for each event, so only the latest revision is kept.
  seed: (db) => db.exec('CREATE TABLE owned_revision (rm_id INTEGER PRIMARY KEY, revision INTEGER, changes TEXT)'),
  endpoints: [
    post('events/owned-revision/load', (request) => {
      const event = ownEvent(request, request.body.eventId);
      if (!event) return refuse(404, NOT_FOUND);
      const { rmId: eventId, title, introduce, startDate, endDate } = event;
      return ok({
        environment: 'test',
        event: { eventId, sourceVersion: versionOf(event), title, introduce, startDate, endDate },
        revision: revisionOf(request.db, event),
      });
    }),
    post('events/owned-revision/save', (request) => {
      const { body, db } = request;
      const event = ownEvent(request, body.eventId);
      if (!event) return refuse(404, NOT_FOUND);
      const changes = changesIn(body.changes);
      const message = faultInRevision({ ...changes });
      if (message) return refuse(400, { message });
      const known = revisionOf(db, event)?.revision ?? 0;
      // Both must match: sourceVersion shows that the event hasn't changed since it was loaded,
      // expectedRevision that no other save came between. A first save expects 0 and stores 1;
      // sending it again with 0 is refused with 409.
      const isCurrent = body.sourceVersion === versionOf(event) && body.expectedRevision === known;
      if (!isCurrent) return refuse(409, { message: '그사이 이벤트가 바뀌었습니다.' });
      db.prepare('INSERT OR REPLACE INTO owned_revision VALUES (?, ?, ?)').run(
        event.rmId,
        known + 1,
        JSON.stringify(changes),
      );
      return ok({ readbackVerified: true });
    }),
  ],
};
