import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** What ends up in every bundle of the client. */
export const CLIENT_SOURCES = [
  'src',
  'package-lock.json',
  'app.config.ts',
  'babel.config.cjs',
  'metro.config.cjs',
  'scripts/localClient.ts',
];

function newestChange(path: string): number {
  if (!statSync(path).isDirectory()) return statSync(path).mtimeMs;
  const files = readdirSync(path, { recursive: true, withFileTypes: true }).filter(
    (entry) => entry.isFile() && !/\.test\.tsx?$/.test(entry.name),
  );
  return Math.max(0, ...files.map((entry) => statSync(join(entry.parentPath, entry.name)).mtimeMs));
}

/** Whether nothing that a file was built from has changed since. */
export const isFresh = (built: string, sources: string[]): boolean =>
  existsSync(built) && statSync(built).mtimeMs >= Math.max(...sources.map(newestChange));
