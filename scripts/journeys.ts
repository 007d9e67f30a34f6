import { readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { run } from 'node:test';
import { inspect } from 'node:util';
import { chromium } from 'playwright-core';
import { chromiumOptions } from '../journeys/browser.ts';

interface Failure {
  file: string;
  name: string;
}

const seconds = (milliseconds: number) => `${Math.round(milliseconds / 1000)} s`;

/** Runs the files and says of each how long it took; of the journeys themselves only those that failed. */
async function walk(files: string[], concurrency: number, only?: string[]): Promise<Failure[]> {
  const failures: Failure[] = [];
  const patterns = only?.map((name) => new RegExp(`^${RegExp.escape(name)}$`));
  for await (const { type, data } of run({ files, concurrency, testNamePatterns: patterns })) {
    if (type === 'test:fail' && data.file && data.name !== data.file) {
      failures.push({ file: data.file, name: data.name });
      const { error } = data.details;
      console.log(`\n✘ ${basename(data.file)}: ${data.name}\n${inspect(error.cause ?? error)}\n`);
    }
    if (type === 'test:summary' && data.file) {
      console.log(`${data.success ? '✔' : '✘'} ${basename(data.file)} ${seconds(data.duration_ms)}`);
    }
  }
  return failures;
}

const list = (failures: Failure[]) => failures.map(({ file, name }) => `  ${basename(file)}: ${name}`).join('\n');

const asked = process.argv.slice(2);
// The longest first, so that none of them is left alone at the end.
const files = readdirSync('journeys')
  .filter((name) => name.endsWith('.test.ts') && (asked.length === 0 || asked.some((part) => name.includes(part))))
  .map((name) => join(process.cwd(), 'journeys', name))
  .sort((one, other) => statSync(other).size - statSync(one).size);

const browser = await chromium.launchServer(chromiumOptions());
process.env.JOURNEYS_BROWSER = browser.wsEndpoint();

let failures = await walk(files, Math.max(2, availableParallelism() - 2));
if (failures.length > 0 && process.env.CI) {
  const doubtful = failures;
  failures = await walk(
    [...new Set(doubtful.map(({ file }) => file))],
    1,
    doubtful.map(({ name }) => name),
  );
  const passed = doubtful.filter(({ name }) => !failures.some((failure) => failure.name === name));
  if (passed.length > 0) console.log(`\nThese needed a second try. Mend them before anything else:\n${list(passed)}`);
}
if (failures.length > 0) console.log(`\nFailed:\n${list(failures)}`);
await browser.close();
process.exit(failures.length > 0 ? 1 : 0);
