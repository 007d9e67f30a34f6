import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

/** platform ← core ← ui ← features ← shell: an import may only point to the left, or stay where it is. */
const LAYERS = ['platform', 'core', 'ui', 'feature', 'shell'];
/** Packages that stand for the phone or the browser; everything above talks to them through `platform`. */
const PHONE_PACKAGE =
  /^(expo|@expo|@react-native-async-storage|@maplibre|maplibre-gl|react-native-(?!web$|safe-area-context))/;
/** What new browsers and Node know already, and people's older ones don't: `public/index.html` says which those are. */
const UNSURE_IN_BROWSERS =
  /\.(?:toSorted|toReversed|toSpliced|groupBy|fromAsync|withResolvers|canParse|checkVisibility)(?:<[^(]*>)?\(|\bAbortSignal\.any\b/g;
/** The same of a phone's engine: it would fail there alone. */
const UNSURE_ON_PHONES =
  /\bstream: true\b|\bAbortSignal\.timeout\b|\bIntl\.(?:Segmenter|ListFormat|DisplayNames|DurationFormat)\b/g;
const ENTRY = 'src/shell/entry.ts';
const LEGACY_LOOK = 'src/ui/theme/legacy.ts';
/** The files that were drawn before the design tokens. The list only ever gets shorter. */
const OLDER_LOOK = 'scripts/olderLook.txt';
/** What is ready, and what nothing in the app leads to yet. */
const WAITING = /^src\/\w+\/waiting\//;
/** Exports of the app's own files that only tests read, or nobody yet. The list only ever gets shorter. */
const UNREAD = 'scripts/unreadExports.txt';
/** What is sold and for how much is true only together: who writes a field of it alone sells one dish at another's price. */
const WRITERS_OF_OFFERS = ['src/eventForm/offer/writeOffer.ts', 'src/election/copy/pledgeInForm.ts'];
/** Records for tests and measurements. */
const EXAMPLE = /\/example\w+\.ts$/;
/** These join the app without an import: a worker by its address, types of server calls by their declarations. */
const JOINS_ALONE = /^src\/(platform|core\/wire\/rest)\/|messageWorker\.ts$|\.test\.tsx?$/;
const COPY = 'src/ui/copy/';
const COPY_NOT_SHOWN = 'src/ui/waiting/texts.ts';

interface Import {
  /** As it is written there. */
  name: string;
  /** Undefined for a package, and for what leads nowhere. */
  target: string | undefined;
  isPackage: boolean;
  isLazy: boolean;
  /** The names that may be taken from it. */
  taken: string[];
}

interface Source {
  file: string;
  text: string;
  isTest: boolean;
  imports: Import[];
}

function findFile(base: string): string | undefined {
  const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '.memory.ts', '/index.ts'];
  return endings.map((ending) => base + ending).find((path) => existsSync(path) && /\.tsx?$/.test(path));
}

const IMPORT =
  /(?:^|\n)\s*(?:import|export)\s+(?:type\s+)?(?:([\w*{][^'";]*?)from\s+)?'([^']+)'|import\(\s*'([^']+)'\s*\)/g;

function importsOf(file: string, text: string): Import[] {
  return [...text.matchAll(IMPORT)].map(([, taken = '*', eager, later]) => {
    const name = eager ?? later ?? '';
    const isPackage = !name.startsWith('@/') && !name.startsWith('.');
    const path = name.startsWith('@/') ? join('src', name.slice(2)) : join(dirname(file), name);
    return {
      name,
      target: isPackage ? undefined : findFile(path),
      isPackage,
      isLazy: Boolean(later),
      // Of a whole file, whatever is named anywhere may be taken.
      taken: (taken.includes('*') ? text : taken).match(/\w+/g) ?? [],
    };
  });
}

const sources: Source[] = readdirSync('src', { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name))
  .map((entry) => {
    const file = join(entry.parentPath, entry.name);
    const text = readFileSync(file, 'utf8');
    return { file, text, isTest: /\.test\.tsx?$/.test(file), imports: importsOf(file, text) };
  });

/** All imports that lead to another file of the app. */
const links = sources.flatMap(({ file, isTest, imports }) =>
  imports.flatMap(({ target, ...link }) => (target ? [{ ...link, file, isTest, target }] : [])),
);

const folderOf = (file: string) => relative('src', file).split('/')[0] ?? '';
const layerOf = (file: string) => {
  const layer = LAYERS.indexOf(folderOf(file));
  return layer >= 0 ? layer : LAYERS.indexOf('feature');
};
const isFeature = (file: string) => LAYERS[layerOf(file)] === 'feature';
const linksOfFeatures = links.filter(
  ({ file, target }) => isFeature(file) && isFeature(target) && folderOf(file) !== folderOf(target),
);

const listedIn = (list: string) => readFileSync(list, 'utf8').trim().split('\n');

const findPhonePackages = () =>
  sources
    .filter(({ file, isTest }) => folderOf(file) !== 'platform' && file !== ENTRY && !isTest)
    .flatMap(({ file, imports }) =>
      imports
        .filter(({ isPackage, name }) => isPackage && PHONE_PACKAGE.test(name))
        .map(({ name }) => `${file}: only src/platform may import "${name}"`),
    );

const findBrokenImports = () =>
  sources.flatMap(({ file, imports }) =>
    imports
      .filter(({ isPackage, name, target }) => !isPackage && !target && !/\.(png|jpg|svg|ttf|json|css)$/.test(name))
      .map(({ name }) => `${file}: "${name}" leads nowhere`),
  );

const findImportsToTheRight = () =>
  links
    .filter(({ file, isTest, target }) => !isTest && layerOf(target) > layerOf(file))
    .map(({ file, target }) => `${file}: may not import ${target}`);

const findScreensOpenedByImport = () =>
  linksOfFeatures
    .filter(({ target }) => /Screen\.tsx$/.test(target))
    .map(({ file, target }) => `${file}: opens ${target} by import; navigate by route name`);

function findWhatSomeMayNotKnow(): string[] {
  const namesIn = (text: string, unsure: RegExp) => [...text.matchAll(unsure)].map(([name]) => name);
  const code = sources.filter(({ file, isTest }) => !isTest && !file.includes('.memory.'));
  return code.flatMap(({ file, text }) => [
    ...namesIn(text, UNSURE_IN_BROWSERS).map((name) => `${file}: older browsers and phones don't know "${name}"`),
    ...(file.includes('.web.') ? [] : namesIn(text, UNSURE_ON_PHONES)).map(
      (name) => `${file}: phones may not know "${name}"`,
    ),
  ]);
}

/** A text sees to it itself. */
const findSilentNews = () =>
  sources.flatMap(({ file, text }) =>
    [...text.matchAll(/<View\b[^>]*?role="(?:alert|status)"[^>]*>/g)]
      .filter(([tag]) => !tag.includes('aria-live'))
      .map(() => `${file}: Android says nothing of a View's role "alert" or "status" without its aria-live`),
  );

const findOtherWritersOfOffers = () =>
  links
    .filter(({ file, isTest, taken }) => !isTest && taken.includes('writeFields') && !WRITERS_OF_OFFERS.includes(file))
    .map(({ file }) => `${file}: an offer is written by writeOffer, and all else by writeForm`);

/** Whoever asks past `callServer` judges the answer by a yardstick of their own. */
const findOtherJudges = () =>
  links
    .filter(({ target }) => /^src\/core\/http\/(calls|upload)\.ts$/.test(target))
    .filter(({ file, isTest }) => !isTest && !EXAMPLE.test(file) && !file.startsWith('src/core/http/'))
    .map(({ file }) => `${file}: asks the server through core/http/callServer.ts`);

/** An ability is one file to whoever imports it, however many twins it has. */
const withoutTwins = (file: string) => file.replace(/(\.web|\.memory)?\.tsx?$/, '');

/** Else the app would hold what waits, and a change there would change something for members. */
const findImportsOfWhatWaits = () =>
  links
    .filter(({ file, target }) => WAITING.test(target) && !WAITING.test(file))
    .map(({ file, target }) => `${file}: ${target} waits for its place; move it out of "waiting" to use it`);

const living = (() => {
  const linksOf = Map.groupBy(links, ({ file }) => file);
  const inApp = new Set([ENTRY]);
  for (const file of inApp) for (const { target } of linksOf.get(file) ?? []) inApp.add(target);
  return sources.filter(({ file }) => !WAITING.test(file) && (inApp.has(file) || JOINS_ALONE.test(file)));
})();

const findUnreachedFiles = () =>
  sources
    .filter((source) => !living.includes(source) && !WAITING.test(source.file) && !EXAMPLE.test(source.file))
    .map(({ file }) => `${file}: nothing in the app leads here; use it, or move it to ${folderOf(file)}/waiting`);

/** What a file offers by name and doesn't use itself. */
function offeredBy(code: string): string[] {
  const own = [...code.matchAll(/^export (?:async )?(?:const|function|class|interface|type) (\w+)/gm)];
  const unused = own.map(([, name = '']) => name).filter((name) => code.split(new RegExp(`\\b${name}\\b`)).length <= 2);
  // `export const { width, height } = …`: the record names them too, so a file that does so only hands them on.
  const parts = [...code.matchAll(/^export const \{([^}]*)\}/gm)];
  return [...unused, ...parts.flatMap(([, names = '']) => names.match(/\w+(?=\s*(?:,|$))/g) ?? [])];
}

function findUnreadExports(): string[] {
  const code = living.filter(({ file }) => !/\.(test|memory)\.tsx?$/.test(file));
  const names = new Set(code.map(({ file }) => file));
  const taken = new Set(
    links
      .filter(({ file }) => names.has(file))
      .flatMap((link) => link.taken.map((name) => `${withoutTwins(link.target)} ${name}`)),
  );
  return code
    .filter(({ file }) => !file.startsWith('src/core/wire/rest/'))
    .flatMap(({ file, text }) => {
      // An atom's key repeats its name, and nobody reads it by that.
      const code = text.replace(/^\s*(\/\*|\*|\/\/).*|\bkey: '\w+'/gm, '');
      return offeredBy(code)
        .filter((name) => !taken.has(`${withoutTwins(file)} ${name}`))
        .map((name) => `${file} ${name}`);
    });
}

function compareWithUnread(): string[] {
  const [unread, listed] = [findUnreadExports(), listedIn(UNREAD)];
  return [
    ...unread
      .filter((place) => !listed.includes(place))
      .map((place) => `${place}: nothing in the app reads this; use it, or move it to a folder "waiting"`),
    ...listed
      .filter((place) => !unread.includes(place))
      .map((place) => `${place}: is read by now, or is gone, so take it off ${UNREAD}`),
  ];
}

function findUnreadCopy(): string[] {
  const code = sources.filter(({ file, isTest }) => !isTest && !file.startsWith(COPY) && file !== COPY_NOT_SHOWN);
  const words = new Set(code.flatMap(({ text }) => text.match(/\b[A-Z][A-Z\d_]+\b/g) ?? []));
  return sources
    .filter(({ file }) => file.startsWith(`${COPY}ko/`))
    .flatMap(({ file, text }) =>
      [...text.matchAll(/^ {2}(\w+):/gm)]
        .filter(([, row = '']) => !words.has(row))
        .map(([, row]) => `${file}: no code reads ${row}, so its text belongs in ${COPY_NOT_SHOWN}`),
    );
}

function compareWithOlderLook(): string[] {
  // The entry takes no look from it: the older screens expect the phone to be measured when the app starts.
  const older = new Set(
    links.filter(({ file, target }) => target === LEGACY_LOOK && file !== ENTRY).map(({ file }) => file),
  );
  const listed = listedIn(OLDER_LOOK);
  return [
    ...[...older]
      .filter((file) => !listed.includes(file))
      .map((file) => `${file}: takes its look from ui/theme/tokens.ts, not from legacy.ts`),
    ...listed
      .filter((file) => !older.has(file))
      .map((file) => `${file}: no longer needs legacy.ts, so take it off ${OLDER_LOOK}`),
  ];
}

function findCycles(steps: (readonly [from: string, to: string])[]): string[][] {
  const graph = Map.groupBy(steps, ([from]) => from);
  const cycles: string[][] = [];
  const done = new Set<string>();
  const visit = (node: string, trail: string[]): void => {
    const start = trail.indexOf(node);
    if (start >= 0) cycles.push([...trail.slice(start), node]);
    if (start >= 0 || done.has(node)) return;
    for (const [, next] of graph.get(node) ?? []) visit(next, [...trail, node]);
    done.add(node);
  };
  for (const node of graph.keys()) visit(node, []);
  return cycles;
}

/** Also what is known as a type alone: two files that can only be read together are a circle, too. */
const findImportCycles = () =>
  findCycles(links.filter(({ isLazy }) => !isLazy).map(({ file, target }) => [file, target])).map(
    (cycle) => `import cycle: ${cycle.join(' → ')}`,
  );

/** Which feature knows which other one, and through which file. */
function findFeatureCycles(): string[] {
  const known = linksOfFeatures.filter(({ isTest }) => !isTest);
  const cycles = findCycles(known.map(({ file, target }) => [folderOf(file), folderOf(target)]));
  return cycles.map((cycle) => {
    const through = cycle.slice(1).map((next, place) => {
      const link = known.find(({ file, target }) => folderOf(file) === cycle[place] && folderOf(target) === next);
      return link?.file;
    });
    return `features know each other: ${cycle.join(' → ')} (${through.join(', ')})`;
  });
}

const faults = [
  ...findPhonePackages(),
  ...findBrokenImports(),
  ...findImportsToTheRight(),
  ...findScreensOpenedByImport(),
  ...findWhatSomeMayNotKnow(),
  ...findSilentNews(),
  ...findImportsOfWhatWaits(),
  ...findOtherWritersOfOffers(),
  ...findOtherJudges(),
  ...findUnreachedFiles(),
  ...compareWithUnread(),
  ...findUnreadCopy(),
  ...compareWithOlderLook(),
  ...findImportCycles(),
  ...findFeatureCycles(),
];
for (const fault of faults) console.error(fault);
console.log(`House: ${sources.length} files, ${faults.length} faults`);
process.exitCode = faults.length > 0 ? 1 : 0;
