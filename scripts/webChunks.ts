import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = '_expo/static/js/web';

/** How much script comes in the time that one more request takes, in characters. */
const REQUEST = 20_000;

/** Whoever logs in waits for these; other screens are opened now and then. */
const FIRST_SCREEN = /\/(LoadScreen|HomeScreen|RewardMarketTab)-/;
const FIRST_WEIGHT = 10;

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

/** Fewer requests for whoever needs both, against more script for those who need only one of them. */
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
    Object.assign(places, JSON.parse(found));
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

/**
 * The bundler writes a file for every combination of screens that share some code, hundreds of small ones, and the
 * entry names them again for each screen. This leaves a few dozen, and one short table of them.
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
  if (!entry || chunks.length === 0) throw new Error('The bundler names its files in another way than before.');

  const replace = (name: string, files: string[], head = ''): string => {
    const script = head + files.map((file) => scripts.get(file)).join('\n');
    const hash = createHash('sha256').update(script).digest('hex').slice(0, 12);
    for (const file of files) rmSync(join(client, file));
    writeFileSync(join(client, FOLDER, `${name}-${hash}.js`), script);
    return `/${FOLDER}/${name}-${hash}.js`;
  };
  const joined = new Map(
    joinChunks(chunks).flatMap(({ files }) => {
      const place = replace('screens', files);
      return files.map((file) => [file, place] as const);
    }),
  );
  const table = Object.entries(places).map(([module, files]) => [
    module,
    typeof files === 'string' ? files : [...new Set(files.map((file) => joined.get(file)))],
  ]);
  const newEntry = replace('entry', [entry], `var chunkPlaces=${JSON.stringify(Object.fromEntries(table))};\n`);
  const page = join(client, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replace(entry, newEntry));
}
