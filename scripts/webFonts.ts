import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { pickEmoji } from './emojiFont.ts';

const OUT = 'public/fonts';
const KOREAN = 'node_modules/@fontsource-variable/noto-sans-kr';
const ICONS = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const ICON_SETS = ['MaterialIcons', 'Ionicons'];

/** What is a picture even in the middle of a text; arrows and ticks stay letters. */
const EMOJI =
  'U+200D,U+231A-231B,U+23E9-23F3,U+2600-2604,U+2614-2615,U+26A0-26A1,U+2702,U+2705,U+270A-270D,U+2728,U+274C,' +
  'U+2753-2757,U+2764,U+2795-2797,U+2B50,U+FE0F,U+1F000-1FAFF';

/** Joins several emoji to one, or colours the one before it: only the whole font holds what comes of it. */
const JOINING = /[\u{200D}\u{1F1E6}-\u{1F1FF}\u{1F3FB}-\u{1F3FF}]/u;

/** Under a name that changes with the font: browsers keep it without ever asking again. */
function writeFont(name: string, font: Buffer): string {
  const file = `${name}-${createHash('sha256').update(font).digest('hex').slice(0, 12)}.woff2`;
  writeFileSync(join(OUT, file), font);
  return `url(${file})`;
}

/** The computer's own emoji, or else ours: not every computer has any. */
function emojiRule(name: string, font: Buffer, range: string): string {
  const own = ['Apple Color Emoji', 'Segoe UI Emoji', 'Noto Color Emoji'].map((known) => `local("${known}")`);
  const src = [...own, `${writeFont(name, font)} format("woff2")`].join();
  return `@font-face{font-family:"Noto Sans KR";font-weight:100 900;src:${src};unicode-range:${range}}`;
}

/** Those that the app itself shows come in a small font: the whole one is larger than all the script of the start. */
async function emojiRules(sources: string): Promise<string> {
  const all = readFileSync('node_modules/twemoji-colr-font/twemoji.woff2');
  const ranges = EMOJI.replace(/U\+/g, '')
    .replace(/[0-9A-F]+/g, '\\u{$&}')
    .replaceAll(',', '');
  const shown = new Set(sources.match(new RegExp(`[${ranges}]`, 'gu')));
  const codes = [...shown].filter((sign) => !JOINING.test(sign)).map((sign) => sign.codePointAt(0) ?? 0);
  const range = codes.map((code) => `U+${code.toString(16)}`).join();
  return emojiRule('emoji', all, EMOJI) + emojiRule('emoji-shown', await pickEmoji(all, codes), range);
}

/** Fails where a newer package writes its rules in another way: members would read all texts in another font. */
function rewrite(css: string, pattern: RegExp, put: (match: string, name: string) => string): string {
  if (css.search(pattern) < 0) throw new Error(`The font's stylesheet holds no ${pattern}.`);
  return css.replace(pattern, put);
}

/** The browser loads only the character ranges that a page shows. */
async function writeText(sources: string): Promise<void> {
  const given = readFileSync(join(KOREAN, 'index.css'), 'utf8');
  const named = rewrite(given, /Noto Sans KR Variable/g, () => 'Noto Sans KR');
  const css = rewrite(named, /url\(\.\/files\/([\w-]+)\.woff2\)/g, (_match, name) =>
    writeFont(name, readFileSync(join(KOREAN, `files/${name}.woff2`))),
  );
  // The last rule for a character wins.
  writeFileSync(join(OUT, 'noto-sans-kr.css'), css + (await emojiRules(sources)));
}

function readSources(): string {
  const files = readdirSync('src', { recursive: true, withFileTypes: true }).filter((entry) =>
    /\.tsx?$/.test(entry.name),
  );
  return files.map((entry) => readFileSync(join(entry.parentPath, entry.name), 'utf8')).join('\n');
}

/** Every quoted word; an icon's name always stands there in full. */
const wordsIn = (sources: string) =>
  new Set([...sources.matchAll(/['"]([a-z][a-z0-9-]*)['"]/g)].map((match) => match[1] ?? ''));

async function writeIcons(isShown: (name: string) => boolean): Promise<void> {
  const rules = await Promise.all(
    ICON_SETS.map(async (set) => {
      const glyphs: Record<string, number> = JSON.parse(readFileSync(join(ICONS, `glyphmaps/${set}.json`), 'utf8'));
      const shown = Object.entries(glyphs).filter(([name]) => isShown(name));
      const letters = shown.map(([, code]) => String.fromCodePoint(code)).join('');
      const font = await subsetFont(readFileSync(join(ICONS, `Fonts/${set}.ttf`)), letters, { targetFormat: 'woff2' });
      return [
        `@font-face{font-family:${set};src:${writeFont(set, font)} format("woff2");font-display:block}`,
        `.${set}{font-family:${set}}`,
        ...shown.map(([name, code]) => `.${set}[data-icon="${name}"]::before{content:"\\${code.toString(16)}"}`),
      ].join('\n');
    }),
  );
  writeFileSync(join(OUT, 'icons.css'), rules.join('\n'));
}

/** Puts the fonts beside the page. While working on the app every icon is at hand, in a build only those it shows. */
export async function writeFonts({ everyIcon }: { everyIcon: boolean }): Promise<void> {
  rmSync(OUT, { recursive: true, force: true });
  mkdirSync(OUT, { recursive: true });
  const sources = readSources();
  await writeText(sources);
  const words = wordsIn(sources);
  await writeIcons((name) => everyIcon || words.has(name));
}
