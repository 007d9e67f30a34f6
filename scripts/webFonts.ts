import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';

const OUT = 'public/fonts';
const KOREAN = 'node_modules/@fontsource-variable/noto-sans-kr';
const ICONS = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const ICON_SETS = ['MaterialIcons', 'Ionicons'];

/** What is a picture even in the middle of a text; arrows and ticks stay letters. */
const EMOJI =
  'U+200D,U+231A-231B,U+23E9-23F3,U+2600-2604,U+2614-2615,U+26A0-26A1,U+2702,U+2705,U+270A-270D,U+2728,U+274C,' +
  'U+2753-2757,U+2764,U+2795-2797,U+2B50,U+FE0F,U+1F000-1FAFF';

/** Under a name that changes with the font: browsers keep it without ever asking again. */
function writeFont(name: string, font: Buffer): string {
  const file = `${name}-${createHash('sha256').update(font).digest('hex').slice(0, 12)}.woff2`;
  writeFileSync(join(OUT, file), font);
  return `url(${file})`;
}

/** The computer's own emoji, or else ours: not every computer has any. */
function emojiRule(): string {
  const ours = writeFont('emoji', readFileSync('node_modules/twemoji-colr-font/twemoji.woff2'));
  const own = ['Apple Color Emoji', 'Segoe UI Emoji', 'Noto Color Emoji'].map((name) => `local("${name}")`);
  const src = [...own, `${ours} format("woff2")`].join();
  return `@font-face{font-family:"Noto Sans KR";font-weight:100 900;src:${src};unicode-range:${EMOJI}}`;
}

/** The browser loads only the character ranges that a page shows. */
function writeText(): void {
  const css = readFileSync(join(KOREAN, 'index.css'), 'utf8')
    .replaceAll('Noto Sans KR Variable', 'Noto Sans KR')
    .replace(/url\(\.\/files\/([\w-]+)\.woff2\)/g, (_match, name: string) =>
      writeFont(name, readFileSync(join(KOREAN, `files/${name}.woff2`))),
    );
  // The last rule for a character wins.
  writeFileSync(join(OUT, 'noto-sans-kr.css'), css + emojiRule());
}

/** Every quoted word of the sources; an icon's name always stands there in full. */
function wordsInSources(): Set<string> {
  const files = readdirSync('src', { recursive: true, withFileTypes: true }).filter((entry) =>
    /\.tsx?$/.test(entry.name),
  );
  const texts = files.map((entry) => readFileSync(join(entry.parentPath, entry.name), 'utf8'));
  return new Set(
    texts.flatMap((text) => [...text.matchAll(/['"]([a-z][a-z0-9-]*)['"]/g)].map((match) => match[1] ?? '')),
  );
}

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
  writeText();
  const words = wordsInSources();
  await writeIcons((name) => everyIcon || words.has(name));
}
