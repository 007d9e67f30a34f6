import { spawnSync } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';

const STATE = 'build/journeys.json';

function run(atOnce: number): number {
  const options = ['--test', `--test-concurrency=${atOnce}`, `--test-rerun-failures=${STATE}`];
  return spawnSync('node', [...options, 'journeys/*.test.ts'], { stdio: 'inherit' }).status ?? 1;
}

mkdirSync('build', { recursive: true });
rmSync(STATE, { force: true });
if (run(3) !== 0) {
  // A browser starved by three others can miss a moment that nobody would: what failed must pass by itself.
  console.log('\nTrying the failed journeys again, one at a time …\n');
  process.exitCode = run(1);
}
