import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { affirms, anySuccess, type RulesOf, says } from '../reply';
import type { Call } from './call';

/** What a revision can change of an event. */
export interface RevisionChanges {
  title: string;
  introduce: string;
  /** YYYY-MM-DD, like the other one. */
  startDate: string;
  endDate: string;
}

export interface CSLoadOwnedRevision {
  myId: MemberId;
  eventId: EventId;
}

export interface SCLoadOwnedRevision {
  environment: 'test' | 'production';
  /** As members see it. */
  event: RevisionChanges & { eventId: EventId; sourceVersion: number | string };
  /** What waits for its review; null before the first one. */
  revision: { revision: number; changes: RevisionChanges } | null;
}

export interface CSSaveOwnedRevision {
  myId: MemberId;
  eventId: EventId;
  /** The event and the revision that were changed: the server refuses what was written over another one. */
  sourceVersion: number | string;
  expectedRevision: number;
  changes: RevisionChanges;
}

export interface SCSaveOwnedRevision {
  /** The server has read again what it stored. */
  readbackVerified: boolean;
}

interface OwnedRevisionCalls {
  'events/owned-revision/load': Call<CSLoadOwnedRevision, SCLoadOwnedRevision>;
  'events/owned-revision/save': Call<CSSaveOwnedRevision, SCSaveOwnedRevision>;
}

const readEvent = says((record) => record);

export const ownedRevisionRules = {
  'events/owned-revision/load': (answer) => readEvent(anySuccess(answer)),
  'events/owned-revision/save': affirms('readbackVerified'),
} satisfies RulesOf<OwnedRevisionCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends OwnedRevisionCalls {}
}
