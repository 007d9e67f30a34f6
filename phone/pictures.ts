import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { openBrowser } from '../journeys/browser.ts';
import type { HostView } from './hostViews.ts';
import { LOOK, SCREEN, screenHtml } from './screenHtml.ts';

const FOLDER = 'build/phone';
/** As phone/packages.ts tells the app. */
const BARS = { top: 32, bottom: 48 };

const font = (family: string, weight: number, path: string) =>
  `@font-face { font-family: '${family}'; font-weight: ${weight}; src: url(${pathToFileURL(resolve('node_modules', path))}) }`;
const ICONS = '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts';
const FONTS = [
  font('Noto Sans KR', 400, '@expo-google-fonts/noto-sans-kr/400Regular/NotoSansKR_400Regular.ttf'),
  font('Noto Sans KR', 700, '@expo-google-fonts/noto-sans-kr/700Bold/NotoSansKR_700Bold.ttf'),
  font('material', 400, `${ICONS}/MaterialIcons.ttf`),
  font('ionicons', 400, `${ICONS}/Ionicons.ttf`),
].join('\n');

/** Texts that reach out of the screen, or stand beneath the phone's own bars for good. */
function findMisfits({ top, bottom }: typeof BARS): string[] {
  return [...document.querySelectorAll<HTMLElement>('.text')].flatMap((text) => {
    const { left, right, top: upper, bottom: lower, width, height } = text.getBoundingClientRect();
    const words = text.textContent?.trim().slice(0, 40);
    if (!words || width < 2 || height < 2 || text.closest('.across')) return [];
    if (text.matches('.loose')) return [`outside of any text: ${words}`];
    if (left < -1 || right > innerWidth + 1) return [`reaches out of the screen: ${words}`];
    const isUnderBar = (upper < top - 4 && lower > 4) || (lower > innerHeight - bottom + 4 && upper < innerHeight - 4);
    return isUnderBar && !text.closest('.scroller') ? [`beneath the phone's own bar: ${words}`] : [];
  });
}

/** Writes what a road has shown, one picture for each press, and tells what doesn't fit. */
export async function drawPictures(road: string, screens: HostView[][]): Promise<void> {
  const folder = join(FOLDER, road);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: SCREEN, deviceScaleFactor: 2 });
  const sheet = resolve(folder, 'screen.html');
  const told = new Set<string>();
  for (const [place, roots] of screens.entries()) {
    writeFileSync(
      sheet,
      `<meta charset="utf-8"><style>${FONTS} body { margin: 0 } ${LOOK}</style>${screenHtml(roots, BARS)}`,
    );
    await page.goto(pathToFileURL(sheet).href);
    await page.evaluate(() => document.fonts.ready);
    const name = `${String(place + 1).padStart(2, '0')}.png`;
    await page.screenshot({ path: join(folder, name) });
    for (const misfit of await page.evaluate(findMisfits, BARS)) {
      if (!told.has(misfit)) process.stdout.write(`${folder}/${name} ${misfit}\n`);
      told.add(misfit);
    }
  }
  await browser.close();
  rmSync(sheet);
}
