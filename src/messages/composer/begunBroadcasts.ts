import { keptAtom } from '@/core/atoms/kept';
import { writeAtom } from '@/core/atoms/store';
import { savedRecord } from '@/core/storage/savedRecord';
import { byKey, type Reader } from '@/core/storage/storedShapes';
import { isRow } from '@/core/values/read';
import type { BroadcastProgress, BroadcastRecipientResult } from '../broadcast';
import type { Draft } from './draft';

/** A message that has begun to go out. It is over when its member starts a new one, not when a screen closes. */
export interface BegunBroadcast {
  /** The server knows it by this id: the same content goes on with it instead of reaching everybody twice. */
  id: string;
  snapshot: string;
  /** As the member wrote it. */
  draft: Draft;
  /** With whom it began. They stay, whoever is no friend any more by the next try: the server tells what became of each. */
  recipientIds: string[];
  results: BroadcastRecipientResult[];
  progress: BroadcastProgress;
  /** What the member was last told of it. */
  outcome: string;
  /** Every recipient has an outcome, and none could get the message by another try. */
  isFinished: boolean;
}

type Begun = Record<string, BegunBroadcast>;

const readBegun: Reader<BegunBroadcast> = (stored) =>
  isRow(stored) &&
  typeof stored.id === 'string' &&
  isRow(stored.draft) &&
  Array.isArray(stored.recipientIds) &&
  Array.isArray(stored.results)
    ? (stored as unknown as BegunBroadcast)
    : null;

const RECORD = 'begunBroadcasts';

const saved = savedRecord(
  RECORD,
  byKey(readBegun),
  {},
  {
    save: 'Save BegunBroadcasts Error',
    load: 'Load BegunBroadcasts Error',
  },
);

/** By what the composer that began it opens with: two places that offer the same message continue the same one. */
export const begunBroadcastsState = keptAtom<Begun>({
  key: 'begunBroadcastsState',
  record: RECORD,
  default: {},
  ...saved,
  join: (begun, stored) => ({ ...stored, ...begun }),
});

export const keepBegun = (place: string, broadcast: BegunBroadcast | null) =>
  writeAtom(begunBroadcastsState, ({ [place]: _former, ...others }) =>
    broadcast ? { ...others, [place]: broadcast } : others,
  );
