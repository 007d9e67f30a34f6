/*
 * Runs the test files in the journeys folder, or those whose names contain one of the arguments,
 * and exits with 1 if failures remain. The walk hands the files to Node's test runner and gathers
 * failures from its events. On CI, files with failures are walked a second time, one by one; what
 * passes then is listed as doubtful but doesn't fail the run. Both walks share the record of the
 * slowest file.
 */
import { readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { run } from 'node:test';
import { inspect } from 'node:util';

interface Failure {
  file: string;
  name: string;
}

const describe = ({ file, name }: Failure) => `${file}: ${name}`;

/** What waits for ever fails by then. */
const LIMIT_MS = 12 * 60_000;

const slowest = { name: '', duration: 0 };

const seconds = (duration: number) => `${Math.round(duration / 1000)} s`;

/** Runs the files, says a line when one is done, and tells of the journeys that failed. */
async function walk(files: string[], concurrency: number): Promise<Failure[]> {
  const failures: Failure[] = [];
  const complaints: Record<string, string> = {};
  for await (const { type, data } of run({ files, concurrency, timeout: LIMIT_MS })) {
    // Kept by file until a failure needs it, since the text comes in pieces and files run side by
    // side.
    if (type === 'test:stderr') complaints[data.file] = (complaints[data.file] ?? '') + data.message;
    if (type === 'test:fail') {
      const { file = data.name, name, details } = data;
      // A file that breaks off is reported by its own name, and said why before.
      const reason = name === file ? complaints[file] : inspect(details.error.cause ?? details.error);
      const failure = { file: basename(file), name: basename(name) };
      failures.push(failure);
      console.log(`\n✘ ${describe(failure)}\n${reason}\n`);
    }
    if (type === 'test:summary' && data.file) {
      const { file, success, duration_ms: duration } = data;
      const name = basename(file);
      console.log(`${success ? '✔' : '✘'} ${name} ${seconds(duration)}`);
      if (duration > slowest.duration) Object.assign(slowest, { name, duration });
    }
  }
  return failures;
}

const list = (failures: Failure[]) => failures.map((failure) => `  ${describe(failure)}`).join('\n');

const asked = process.argv.slice(2);
const names = readdirSync('journeys').filter((name) => name.endsWith('.test.ts'));
/**
 * One argument that fits no file ends the run, even if others fit.
 */
const unknown = asked.filter((part) => !names.some((name) => name.includes(part)));
if (unknown.length > 0) {
  console.log(`No file of journeys is called ${unknown.join(' or ')}`);
  process.exit(1);
}
// The longest first, so that none of them is left alone at the end.
const files = names
  .filter((name) => asked.length === 0 || asked.some((part) => name.includes(part)))
  .map((name) => join(process.cwd(), 'journeys', name))
  .sort((one, other) => statSync(other).size - statSync(one).size);

/**
 * Two cores stay free, but at least two files run at once: 8 cores give 6, 2 cores give 2.
 */
let failures = await walk(files, Math.max(2, availableParallelism() - 2));
let doubtful: Failure[] = [];
if (failures.length > 0 && process.env.CI) {
  doubtful = failures;
  // The whole file runs again, so this walk can also bring failures that the first didn't have;
  // they count too.
  const again = files.filter((path) => doubtful.some(({ file }) => path.endsWith(file)));
  failures = await walk(again, 1);
  const stillFail = new Set(failures.map(describe));
  // Compared by file and name, so a journey that failed twice is listed as failed alone.
  doubtful = doubtful.filter((failure) => !stillFail.has(describe(failure)));
}

console.log(`${files.length} files, the longest ${slowest.name} ${seconds(slowest.duration)}`);
if (doubtful.length > 0) console.log(`Mend before anything else, they needed a second try:\n${list(doubtful)}`);
if (failures.length > 0) console.log(`Failed:\n${list(failures)}`);
process.exit(failures.length > 0 ? 1 : 0);
