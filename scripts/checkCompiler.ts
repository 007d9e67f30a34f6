/*
 * Runs the React compiler over the components and hooks in src and fails with a list of the
 * functions that it leaves out. A file that passed is remembered by a hash and skipped next time;
 * one with faults is not, so it is reported at every run until it changes.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { transformSync } from '@babel/core';

interface CompilerEvent {
  kind: string;
  fnLoc?: { start: { line: number } } | null;
  detail?: { reason?: string };
}

/** Files whose functions all passed, so that the next run compiles only what changed. */
const PASSED = 'build/compiled.json';

const version = readFileSync('node_modules/babel-plugin-react-compiler/package.json', 'utf8');
const passed = new Set<string>(existsSync(PASSED) ? JSON.parse(readFileSync(PASSED, 'utf8')) : []);
const stillPassed: string[] = [];
const faults = new Set<string>();

function compile(file: string, code: string): boolean {
  // The compiler reports through logEvent while transformSync runs, so a grown set afterwards
  // means that this file has faults.
  const before = faults.size;
  const logEvent = (_file: string, { kind, fnLoc, detail }: CompilerEvent) => {
    if (!/Error|Throw/.test(kind)) return;
    faults.add(
      `${file}:${fnLoc?.start.line ?? 1}: the React compiler leaves this function out: ${detail?.reason ?? kind}`,
    );
  };
  transformSync(code, {
    filename: file,
    configFile: false,
    babelrc: false,
    code: false,
    parserOpts: { plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [['babel-plugin-react-compiler', { logger: { logEvent } }]],
  });
  return faults.size === before;
}

for (const entry of readdirSync('src', { recursive: true, withFileTypes: true })) {
  if (!/\.tsx?$/.test(entry.name) || /\.test\./.test(entry.name)) continue;
  const file = join(entry.parentPath, entry.name);
  const code = readFileSync(file, 'utf8');
  // Only components and hooks are compiled.
  if (!/\.tsx$/.test(entry.name) && !/\buse[A-Z]/.test(code)) continue;
  // The compiler's package file goes into the hash, so another version of it checks everything
  // again.
  const key = createHash('sha1').update(version).update(code).digest('hex');
  // Only hashes met in this run are kept, which drops those of changed or deleted files.
  if (passed.has(key) || compile(file, code)) stillPassed.push(key);
}

mkdirSync('build', { recursive: true });
writeFileSync(PASSED, JSON.stringify(stillPassed));
for (const fault of faults) console.error(fault);
process.exitCode = faults.size > 0 ? 1 : 0;
