import { cpSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';

const OUT = 'public/fonts';
const KOREAN = 'node_modules/@fontsource-variable/noto-sans-kr';
const ICONS = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const ICON_SETS = ['MaterialIcons', 'Ionicons'];

/** The browser loads only the character ranges that a page shows. */
function writeKorean(): void {
  cpSync(join(KOREAN, 'files'), join(OUT, 'files'), { recursive: true });
  const css = readFileSync(join(KOREAN, 'index.css'), 'utf8').replaceAll('Noto Sans KR Variable', 'Noto Sans KR');
  writeFileSync(join(OUT, 'noto-sans-kr.css'), css);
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
      writeFileSync(join(OUT, `${set}.woff2`), font);
      return [
        `@font-face{font-family:${set};src:url(${set}.woff2) format("woff2");font-display:block}`,
        `.${set}{font-family:${set}}`,
        ...shown.map(([name, code]) => `.${set}[data-icon="${name}"]::before{content:"\\${code.toString(16)}"}`),
      ].join('\n');
    }),
  );
  writeFileSync(join(OUT, 'icons.css'), rules.join('\n'));
}

/** Puts the fonts beside the page. While working on the app every icon is at hand, in a build only those it shows. */
export async function writeFonts({ everyIcon }: { everyIcon: boolean }): Promise<void> {
  mkdirSync(OUT, { recursive: true });
  writeKorean();
  const words = wordsInSources();
  await writeIcons((name) => everyIcon || words.has(name));
}
