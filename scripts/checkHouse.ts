import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

/** platform ← core ← ui ← features ← shell: an import may only point to the left, or stay where it is. */
const LAYERS = ['platform', 'core', 'ui', 'feature', 'shell'];
/** Packages that stand for the phone or the browser; everything above talks to them through `platform`. */
const PHONE_PACKAGE =
  /^(expo|@expo|@react-native-async-storage|@maplibre|maplibre-gl|react-native-(?!web$|safe-area-context))/;
/** What browsers and Node know already, and a phone's engine may not: it would fail there alone. */
const UNSURE_ON_PHONES =
  /\.(?:toSorted|toReversed|toSpliced|groupBy|fromAsync|withResolvers)\(|\bstream: true\b|\bAbortSignal\.(?:any|timeout)\b|\bIntl\.(?:Segmenter|ListFormat|DisplayNames|DurationFormat)\b/g;
const ENTRY = 'src/shell/entry.ts';
const LEGACY_LOOK = 'src/ui/theme/legacy.ts';
/** The files that were drawn before the design tokens. The list only ever gets shorter. */
const OLDER_LOOK = readFileSync('scripts/olderLook.txt', 'utf8').trim().split('\n');
/** Where the files are listed, and the exports of others, that are ready and that nothing in the app asks for yet. */
const WAITING = 'scripts/notInApp.txt';
const NOT_IN_APP = readFileSync(WAITING, 'utf8').trim().split('\n');
/** These join the app without an import: a worker by its address, types of server calls by their declarations. */
const JOINS_ALONE = /^src\/(platform|core\/wire\/rest)\/|messageWorker\.ts$|\.test\.tsx?$/;

const files = readdirSync('src', { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name))
  .map((entry) => join(entry.parentPath, entry.name));

const folderOf = (file: string) => relative('src', file).split('/')[0] ?? '';
const layerOf = (file: string) => {
  const layer = LAYERS.indexOf(folderOf(file));
  return layer >= 0 ? layer : LAYERS.indexOf('feature');
};

function findFile(base: string): string | undefined {
  const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '.memory.ts', '/index.ts'];
  return endings.map((ending) => base + ending).find((path) => existsSync(path) && /\.tsx?$/.test(path));
}

function importsOf(file: string) {
  const text = readFileSync(file, 'utf8');
  const pattern =
    /(?:^|\n)\s*(?:import|export)\s+(?:type\s+)?(?:([\w*{][^'";]*?)from\s+)?'([^']+)'|import\(\s*'([^']+)'\s*\)/g;
  return [...text.matchAll(pattern)].map(([, taken = '*', name, later]) => ({
    lazy: Boolean(later),
    name: name ?? later ?? '',
    // Of a whole file, whatever is named anywhere may be taken.
    taken: (taken.includes('*') ? text : taken).match(/\w+/g) ?? [],
  }));
}

const faults: string[] = [];
const graph = new Map<string, string[]>();
/** All that a file names, also what it opens later or knows as a type alone. */
const named = new Map<string, { target: string; taken: string[] }[]>();
/** Which feature knows which other one, and through which file. */
const neighbours = new Map<string, Map<string, string>>();

const olderFiles = new Set<string>();

for (const file of files) {
  const isTest = /\.test\.tsx?$/.test(file);
  /** Also what is known as a type alone: two files that can only be read together are a circle, too. */
  const eager: string[] = [];
  const targets: { target: string; taken: string[] }[] = [];
  for (const { name, lazy, taken } of importsOf(file)) {
    const local = name.startsWith('@/')
      ? join('src', name.slice(2))
      : name.startsWith('.') && join(dirname(file), name);
    if (!local) {
      const allowed = folderOf(file) === 'platform' || file === ENTRY || isTest;
      if (!allowed && PHONE_PACKAGE.test(name)) faults.push(`${file}: only src/platform may import "${name}"`);
      continue;
    }
    const target = findFile(local);
    if (!target) {
      if (!/\.(png|jpg|svg|ttf|json|css)$/.test(name)) faults.push(`${file}: "${name}" leads nowhere`);
      continue;
    }
    targets.push({ target, taken });
    // The entry takes no look from it: the older screens expect the phone to be measured when the app starts.
    if (target === LEGACY_LOOK && file !== ENTRY) olderFiles.add(file);
    if (layerOf(target) > layerOf(file) && !isTest) faults.push(`${file}: may not import ${target}`);
    const otherFeature = LAYERS[layerOf(file)] === 'feature' && folderOf(file) !== folderOf(target);
    if (otherFeature && LAYERS[layerOf(target)] === 'feature' && /Screen\.tsx$/.test(target)) {
      faults.push(`${file}: opens ${target} by import; navigate by route name`);
    }
    if (otherFeature && LAYERS[layerOf(target)] === 'feature' && !isTest) {
      const known = neighbours.get(folderOf(file)) ?? new Map<string, string>();
      neighbours.set(folderOf(file), known.set(folderOf(target), file));
    }
    if (!lazy) eager.push(resolve(target));
  }
  graph.set(resolve(file), eager);
  named.set(file, targets);
  if (!isTest && !/\.(web|memory)\.tsx?$/.test(file)) {
    for (const [name] of readFileSync(file, 'utf8').matchAll(UNSURE_ON_PHONES)) {
      faults.push(`${file}: phones may not know "${name}"`);
    }
  }
}

const inApp = new Set([ENTRY]);
for (const file of inApp) for (const { target } of named.get(file) ?? []) inApp.add(target);
const lost = files.filter((file) => !inApp.has(file) && !JOINS_ALONE.test(file));

/** An ability is one file to whoever imports it, however many twins it has. */
const withoutTwins = (file: string) => file.replace(/(\.web|\.memory)?\.tsx?$/, '');
const living = files.filter((file) => !lost.includes(file) && !/\.(test|memory)\.tsx?$/.test(file));
const taken = new Set(
  living.flatMap((file) =>
    (named.get(file) ?? []).flatMap((known) => known.taken.map((name) => `${withoutTwins(known.target)} ${name}`)),
  ),
);
for (const file of living.filter((name) => !name.startsWith('src/core/wire/rest/'))) {
  // An atom's key repeats its name, and nobody reads it by that.
  const text = readFileSync(file, 'utf8').replace(/^\s*(\/\*|\*|\/\/).*|\bkey: '\w+'/gm, '');
  for (const [, name] of text.matchAll(/^export (?:async )?(?:const|function|class|interface|type) (\w+)/gm)) {
    const isReadHere = text.split(new RegExp(`\\b${name}\\b`)).length > 2;
    if (!isReadHere && !taken.has(`${withoutTwins(file)} ${name}`)) lost.push(`${file} ${name}`);
  }
}

for (const place of lost.filter((name) => !NOT_IN_APP.includes(name))) {
  faults.push(`${place}: nothing in the app leads here; use it, or list it in ${WAITING}`);
}
for (const place of NOT_IN_APP.filter((name) => !lost.includes(name))) {
  faults.push(`${place}: waits for its place in the app no longer, so take it off ${WAITING}`);
}

const COPY = 'src/ui/copy/';
const code = files.filter((file) => !file.startsWith(COPY) && !/\.test\.tsx?$/.test(file));
const words = new Set(code.flatMap((file) => readFileSync(file, 'utf8').match(/\b[A-Z][A-Z\d_]+\b/g) ?? []));
for (const file of files.filter((name) => name.startsWith(`${COPY}ko/`))) {
  for (const [, row = ''] of readFileSync(file, 'utf8').matchAll(/^ {2}(\w+):/gm)) {
    if (!words.has(row)) faults.push(`${file}: no code reads ${row}, so its text belongs in ${COPY}notShown.ts`);
  }
}

for (const file of olderFiles) {
  if (!OLDER_LOOK.includes(file)) faults.push(`${file}: takes its look from ui/theme/tokens.ts, not from legacy.ts`);
}
for (const file of OLDER_LOOK) {
  if (!olderFiles.has(file)) faults.push(`${file}: no longer needs legacy.ts, so take it off scripts/olderLook.txt`);
}

function findCycles(nextOf: (node: string) => Iterable<string>, nodes: Iterable<string>): string[][] {
  const cycles: string[][] = [];
  const done = new Set<string>();
  const visit = (node: string, trail: string[]): void => {
    const start = trail.indexOf(node);
    if (start >= 0) cycles.push([...trail.slice(start), node]);
    if (start >= 0 || done.has(node)) return;
    for (const next of nextOf(node)) visit(next, [...trail, node]);
    done.add(node);
  };
  for (const node of nodes) visit(node, []);
  return cycles;
}

for (const cycle of findCycles((file) => graph.get(file) ?? [], graph.keys())) {
  faults.push(`import cycle: ${cycle.map((path) => relative('.', path)).join(' → ')}`);
}
for (const cycle of findCycles((folder) => neighbours.get(folder)?.keys() ?? [], neighbours.keys())) {
  const through = cycle.slice(1).map((next, place) => neighbours.get(cycle[place] ?? '')?.get(next));
  faults.push(`features know each other: ${cycle.join(' → ')} (${through.join(', ')})`);
}

for (const fault of faults) console.error(fault);
console.log(`House: ${files.length} files, ${faults.length} faults`);
process.exitCode = faults.length > 0 ? 1 : 0;
