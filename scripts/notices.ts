import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { PHOTO_FILES } from '../src/menu/pictures/photoFiles.ts';

interface Bundle {
  dependencies: Map<string, unknown>;
  transformOptions: { platform?: string | null };
}

interface Package {
  name: string;
  version: string;
  license?: string;
  author?: string | { name: string };
}

const readPackage = (folder: string): Package => JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));

/** What is shipped without a line of its code in the bundle: fonts, and what only the phone's own side runs. */
function silentPackages(platform: string): string[] {
  if (platform === 'web') return ['@fontsource-variable/noto-sans-kr', 'twemoji-colr-font'];
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const native = Object.keys(dependencies).filter((name) => existsSync(`node_modules/${name}/android`));
  return ['@expo-google-fonts/noto-sans-kr', ...native];
}

function licenceOf(folder: string): string {
  const files = readdirSync(folder).filter((name) => /^(licen[cs]e|notice)/i.test(name));
  if (files.length > 0) return files.map((name) => readFileSync(join(folder, name), 'utf8').trim()).join('\n\n');
  const { license, author } = readPackage(folder);
  const holder = typeof author === 'object' ? author.name : author;
  return [license, holder].filter(Boolean).join(', ');
}

/** The icons' package tells of itself alone, and the photographs aren't ours: they are shown from where they lie. */
function otherNotices(): [of: string, notice: string][] {
  const pages = Object.values(PHOTO_FILES).map((file) => `https://commons.wikimedia.org/wiki/File:${encodeURI(file)}`);
  return [
    ['Ionicons', 'MIT, Copyright (c) 2015-present Ionic (https://ionic.io)'],
    ['Material Icons', `Copyright Google LLC\n\n${readFileSync('node_modules/typescript/LICENSE', 'utf8').trim()}`],
    ['Photographs of dishes', `Each page names who took the photograph, and its licence.\n\n${pages.join('\n')}`],
  ];
}

/** The folder that the bundler was told to write to. It has none while it serves pages that still change. */
function outputFolder(): string | undefined {
  const [folder, bundle] = ['--output-dir', '--bundle-output'].map((name) => {
    const place = process.argv.indexOf(name);
    return place < 0 ? undefined : process.argv[place + 1];
  });
  return folder ?? (bundle && dirname(bundle));
}

const shipped = new Set<string>();

/** Writes the licences of all that a client holds beside its bundle, from where they get into the installed app. */
export function writeNotices({ dependencies, transformOptions }: Bundle): void {
  const output = outputFolder();
  if (!output) return;
  // A worker has a bundle of its own.
  for (const path of dependencies.keys()) {
    const [folder] = /^.*node_modules\/(@[^/]+\/)?[^/]+/.exec(path) ?? [];
    if (folder) shipped.add(folder);
  }
  for (const name of silentPackages(transformOptions.platform ?? ''))
    shipped.add(join(process.cwd(), 'node_modules', name));

  const sharers = new Map<string, Set<string>>();
  for (const folder of [...shipped].sort()) {
    const { name, version } = readPackage(folder);
    const licence = licenceOf(folder);
    sharers.set(licence, (sharers.get(licence) ?? new Set()).add(`${name} ${version}`));
  }
  const notices = [...sharers].map(([licence, names]) => [[...names].join(', '), licence]);
  mkdirSync(output, { recursive: true });
  writeFileSync(
    join(output, 'notices.txt'),
    [...notices, ...otherNotices()].map(([of, notice]) => `${of}\n\n${notice}\n`).join(`\n${'-'.repeat(80)}\n\n`),
  );
}
