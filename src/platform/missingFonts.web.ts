import { watchReconnection } from './network';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

const sheets = () => document.querySelectorAll<HTMLLinkElement>('link[href^="/fonts/"]');

/** Null where the file didn't come: the browser then has an empty sheet, and lets nobody look into it. */
function rulesOf({ sheet }: HTMLLinkElement): CSSRule[] | null {
  try {
    return sheet && [...sheet.cssRules];
  } catch {
    return null;
  }
}

const unquoted = (name: string) => name.replaceAll('"', '');
const WHOLE_RANGE = 'U+0-10FFFF';

const isRuleOf = (face: FontFace) => (rule: CSSRule) =>
  rule instanceof CSSFontFaceRule &&
  unquoted(rule.style.getPropertyValue('font-family')) === unquoted(face.family) &&
  (rule.style.getPropertyValue('unicode-range') || WHOLE_RANGE) === face.unicodeRange;

/** A browser asks only once for a font that a rule names: the same rule has to come anew. */
function renewRule(face: FontFace): void {
  for (const link of sheets()) {
    const rules = rulesOf(link) ?? [];
    const place = rules.findIndex(isRuleOf(face));
    const rule = rules[place];
    if (!rule) continue;
    link.sheet?.deleteRule(place);
    link.sheet?.insertRule(rule.cssText, place);
  }
}

let pause = FIRST_PAUSE_MS;
let isTryAhead = false;

/** One page misses several at once: they share a try. */
function askLater(): void {
  if (isTryAhead) return;
  isTryAhead = true;
  setTimeout(() => {
    isTryAhead = false;
    pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
    askAgain();
  }, pause);
}

/** Without its font an icon is an empty box, and so is a letter that no font of the device has. */
function askAgain(): void {
  for (const face of [...document.fonts].filter(({ status }) => status === 'error')) renewRule(face);
  for (const link of sheets()) {
    // Until the page is complete, they may still be on their way.
    if (rulesOf(link) || document.readyState !== 'complete') continue;
    const next = link.cloneNode() as HTMLLinkElement;
    next.addEventListener('error', askLater);
    link.replaceWith(next);
  }
}

document.fonts.addEventListener('loadingerror', askLater);
document.fonts.addEventListener('loadingdone', ({ fontfaces }) => {
  if (fontfaces.length > 0) pause = FIRST_PAUSE_MS;
});
// Some may be missing since before this code had come.
addEventListener('load', askAgain);
watchReconnection(askAgain);
