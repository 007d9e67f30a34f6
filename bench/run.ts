import { readdirSync } from 'node:fs';
import { join } from 'node:path';

export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** What the value may be at most: a fixed amount, or a yardstick measured in the same run times `times`. */
  limit: { amount: number; about: string };
}

const FOLDER = import.meta.dirname;
const show = (value: number) => (value >= 100 ? value.toFixed(0) : value.toFixed(2));

const only = process.argv[2];
const files = readdirSync(FOLDER)
  .filter((name) => name.endsWith('.bench.ts') && (!only || name.startsWith(only)))
  .sort();

let missed = 0;
for (const file of files) {
  const { default: measure } = (await import(join(FOLDER, file))) as { default: () => Promise<Figure[]> };
  for (const { name, value, unit, limit } of await measure()) {
    const good = value <= limit.amount;
    if (!good) missed += 1;
    console.log(`${good ? '✔' : '✘'} ${name}: ${show(value)} ${unit}, at most ${show(limit.amount)} (${limit.about})`);
  }
}
process.exitCode = missed > 0 ? 1 : 0;
