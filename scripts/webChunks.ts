import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = '_expo/static/js/web';

/** How much script comes in the time that one more request takes, in characters. */
const REQUEST = 20_000;

/** Every login brings these; other screens are opened now and then. */
const FIRST_SCREEN = /\/(LoadScreen|HomeScreen|RewardMarketTab|EventPageScreen)-/;
const FIRST_WEIGHT = 10;

/** Browsers compile several files side by side, while they have nothing else to do yet. */
const ENTRY_PARTS = 3;

/** The files that hold a module and what it needs, by the module's number. A worker has one file of its own. */
type Places = Record<string, string[] | string>;

/** What one screen is made of. */
interface LazyImport {
  files: string[];
  weight: number;
}

interface Chunk {
  files: string[];
  size: number;
  users: Set<LazyImport>;
  weight: number;
}

const weigh = (users: Iterable<LazyImport>) => [...users].reduce((sum, { weight }) => sum + weight, 0);

/** Fewer requests for members who need both, against more script for those who need only one of them. */
function gainOf(a: Chunk, b: Chunk): number {
  const [few, many] = a.users.size < b.users.size ? [a, b] : [b, a];
  let both = 0;
  for (const user of few.users) if (many.users.has(user)) both += user.weight;
  return both * REQUEST - (b.weight - both) * a.size - (a.weight - both) * b.size;
}

/** Joins the two chunks that gain most by it, until none do. */
function joinChunks(chunks: Chunk[]): Chunk[] {
  let best = { gain: 0, pair: [] as Chunk[] };
  for (const [place, a] of chunks.entries()) {
    for (const b of chunks.slice(0, place)) {
      const gain = gainOf(a, b);
      if (gain > best.gain) best = { gain, pair: [a, b] };
    }
  }
  const [a, b] = best.pair;
  if (!a || !b) return chunks;
  const users = new Set([...a.users, ...b.users]);
  const joined = { files: [...a.files, ...b.files], size: a.size + b.size, users, weight: weigh(users) };
  return joinChunks([...chunks.filter((chunk) => chunk !== a && chunk !== b), joined]);
}

/** Takes the places that the modules name out of a script; they read them from one table for all. */
function takePlaces(script: string, places: Places): string {
  return script.replace(/"paths":(\{"\d+":.*?\})\}\);/g, (_match, found: string) => {
    for (const [module, files] of Object.entries(JSON.parse(found) as Places)) {
      const known = places[module] ?? [];
      // A script that imports something leaves itself out, and others may need it as well.
      const isWorker = typeof files === 'string' || typeof known === 'string';
      places[module] = isWorker ? files : [...new Set([...known, ...files])];
    }
    return '"paths":chunkPlaces});';
  });
}

function findChunks(places: Places, scripts: Map<string, string>): Chunk[] {
  const imports = Object.values(places)
    .filter((files) => typeof files !== 'string')
    .map((files): LazyImport => ({ files, weight: files.some((file) => FIRST_SCREEN.test(file)) ? FIRST_WEIGHT : 1 }));
  return [...new Set(imports.flatMap(({ files }) => files))].map((file) => {
    const users = new Set(imports.filter(({ files }) => files.includes(file)));
    return { files: [file], size: scripts.get(file)?.length ?? 0, users, weight: weigh(users) };
  });
}

/** Each module begins a line, and the last lines run the app. */
function splitEntry(script: string): string[] {
  const parts = Array.from({ length: ENTRY_PARTS }, () => '');
  let done = 0;
  for (const module of script.split(/(?<=\n)(?=__d\()/)) {
    const middle = done + module.length / 2;
    parts[Math.floor((middle / script.length) * ENTRY_PARTS)] += module;
    done += module.length;
  }
  return parts;
}

/**
 * The bundler writes a file for every combination of screens that share some code, hundreds of small ones, and the
 * entry names them again for each screen. This joins those that come together, and leaves one short table of them.
 */
export function joinWebChunks(client: string): void {
  const places: Places = {};
  const scripts = new Map(
    readdirSync(join(client, FOLDER)).map((name) => {
      const file = `/${FOLDER}/${name}`;
      return [file, takePlaces(readFileSync(join(client, file), 'utf8'), places)];
    }),
  );
  const chunks = findChunks(places, scripts);
  const entry = [...scripts.keys()].find((file) => file.includes('/entry-'));
  const page = readFileSync(join(client, 'index.html'), 'utf8');
  const tag = (file?: string) => `<script src="${file}" defer></script>`;
  if (!entry || !page.includes(tag(entry)) || chunks.length === 0) {
    throw new Error('The bundler names its files in another way than before.');
  }

  const write = (name: string, script: string): string => {
    const file = `/${FOLDER}/${name}-${createHash('sha256').update(script).digest('hex').slice(0, 12)}.js`;
    writeFileSync(join(client, file), script);
    return file;
  };
  for (const file of [entry, ...chunks.flatMap(({ files }) => files)]) rmSync(join(client, file));
  const joined = new Map(
    joinChunks(chunks).flatMap(({ files }) => {
      const place = write('screens', files.map((file) => scripts.get(file)).join('\n'));
      return files.map((file) => [file, place] as const);
    }),
  );
  const table = Object.entries(places).map(([module, files]) => [
    module,
    typeof files === 'string' ? files : [...new Set(files.map((file) => joined.get(file)))],
  ]);
  const head = `var chunkPlaces=${JSON.stringify(Object.fromEntries(table))};\n`;
  const tags = splitEntry(head + scripts.get(entry)).map((part, place) =>
    tag(write(place === ENTRY_PARTS - 1 ? 'entry' : 'start', part)),
  );
  writeFileSync(join(client, 'index.html'), page.replace(tag(entry), tags.join('')));
}
