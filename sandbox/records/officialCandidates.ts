import { type Row, readText } from '../../src/core/values/read.ts';
import { STANDING, type Standing } from '../town/standing.ts';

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
