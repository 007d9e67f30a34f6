import { isRow, type Row, readText } from '../../src/core/values/read.ts';
import { STANDING, type Standing } from '../town/standing.ts';
import type { StoredEvent } from './events.ts';

/** Whom of those that the election commission knows a promotion is about: nobody's number counts for that, only who they are. */
export const officialOf = (meta: Row): Standing | undefined =>
  STANDING.find(
    ({ name, sgTypecode, sdName, sggName }) =>
      name === readText(meta, 'candidateName') &&
      sgTypecode === readText(meta, 'sgTypecode') &&
      `${sdName} ${sggName}`.trim() === readText(meta, 'region'),
  );

/** Whether all pledges of a promotion are still those that the commission has published, word by word. */
export function repeatsOfficialPledges(meta: Row): boolean {
  const published = officialOf(meta)?.pledges ?? [];
  const lines = readText(meta, 'pledgeFull').split('\n').filter(Boolean);
  return lines.length > 0 && lines.every((line) => published.includes(line));
}

/** Tells whether candidates whom the service would promote by itself do so themselves: one person has one place. */
export function promotedThemselves(registered: StoredEvent[]): (official: Standing | undefined) => boolean {
  const promoted = registered.map(({ candidate }) => isRow(candidate?.meta) && officialOf(candidate.meta));
  return (official) => official !== undefined && promoted.includes(official);
}
