/*
 * Makes a picture address for a dish from its name and, where given, its merchant's context.
 * buildGeneratedMenuArtUri asks for a curated photograph and, if that comes back empty, works out
 * a category and calls drawMenuArt. That picks a profile by the name, puts its colours and
 * ingredients into one fixed SVG template and passes the text to svgAddress. Nothing is random:
 * the small differences between plates come from a hash of the name.
 */
import { firstUnits } from '@/core/text/letters';
import { textOf } from '@/core/values/read';
import type { ContextSource } from '../industry/merchantImageContext';
import { resolveCuratedMenuPhotoUri } from './curatedPhoto';
import { DISH_PROFILES, type DishProfile, plainDish } from './dishProfiles';
import { getCategoryColor, resolveMenuCategory } from './menuCategory';
import { escapeXml, hashText, svgAddress } from './svg';

/** Of a dish whose kind isn't known: in the grey of unknown things it would look like no food. */
const UNKNOWN_DISH = '#B45309';

function buildDishProfile(name: string, category: string): DishProfile {
  // The name decides before the category does. Spaces go first, so that "김치 찌개" is tested as
  // "김치찌개"; the first match wins, which makes the order of DISH_PROFILES matter.
  const written = name.replace(/\s+/g, '');
  const known = DISH_PROFILES.find(({ words }) => words.test(written));
  // 'default' has to be caught here, because getCategoryColor would answer it with its grey.
  return known ?? plainDish(category === 'default' ? UNKNOWN_DISH : getCategoryColor(category));
}

/**
 * No stroke colour is set: the path inherits it from the group around it, and without one it
 * wouldn't show.
 */
const steam = (d: string, width: number, opacity: number) =>
  `<path d="${d}" fill="none" stroke-linecap="round" stroke-width="${width}" opacity="${opacity}"/>`;

const STEAM =
  steam('M286 126c-28 35 32 47 0 86', 11, 0.2) +
  steam('M360 108c-32 42 36 54 0 101', 13, 0.22) +
  steam('M434 126c-28 35 32 47 0 86', 11, 0.2);

/** A plate with what makes the dish: always the same for the same name. */
export function drawMenuArt(menuName: string, category: string): string {
  const name = menuName.trim() || '메뉴';
  const profile = buildDishProfile(name, category);
  const { base, broth, sauce, garnish, subtitle, ingredients } = profile;
  // Moves the small dot and tilts the plate. A hash of 10 puts the dot at x = 44 + 10 = 54 and
  // turns the plate by 10 % 7 - 3 = 0 degrees.
  const hash = hashText(`${name}:${profile.key}`);
  // A name of 16 units stays whole; one of 17 is cut to 15 and gets three dots.
  const caption = name.length > 16 ? `${firstUnits(name, 15)}...` : name;
  // Later shapes cover earlier ones, so the order of the elements counts. Caption and subtitle are
  // escaped, since a "&" or "<" in them would break the markup; the ingredients are markup
  // themselves and go in as they are.
  return svgAddress(`<svg xmlns="http://www.w3.org/2000/svg" width="720" height="540" viewBox="0 0 720 540">
    <defs>
      <linearGradient id="bg" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#FFF7ED"/><stop offset="0.52" stop-color="#FFFFFF"/><stop offset="1" stop-color="${base}" stop-opacity="0.24"/></linearGradient>
      <radialGradient id="plate" cx="50%" cy="42%" r="58%"><stop offset="0" stop-color="#FFFFFF"/><stop offset="1" stop-color="#E5E7EB"/></radialGradient>
      <filter id="shadow" x="-20%" y="-20%" width="140%" height="150%"><feDropShadow dx="0" dy="18" stdDeviation="18" flood-color="#111827" flood-opacity="0.18"/></filter>
    </defs>
    <rect width="720" height="540" rx="48" fill="url(#bg)"/>
    <circle cx="${44 + (hash % 34)}" cy="74" r="8" fill="${base}" opacity="0.34"/>
    <circle cx="650" cy="92" r="18" fill="${garnish}" opacity="0.16"/>
    <circle cx="620" cy="424" r="42" fill="${base}" opacity="0.10"/>
    ${profile.steam ? `<g stroke="${base}">${STEAM}</g>` : ''}
    <g filter="url(#shadow)" transform="rotate(${(hash % 7) - 3} 360 292)">
      <ellipse cx="360" cy="324" rx="226" ry="82" fill="#D1D5DB" opacity="0.42"/>
      <ellipse cx="360" cy="286" rx="236" ry="170" fill="url(#plate)"/>
      <ellipse cx="360" cy="286" rx="188" ry="126" fill="#FFFFFF"/>
      <path d="M205 274c48-76 258-110 344-23 40 41 18 109-65 142-96 38-247 15-291-41-22-28-18-54 12-78z" fill="${broth}"/>
      <path d="M226 292c42-56 205-82 283-17 32 27 13 71-52 95-81 29-202 13-239-30-17-20-14-35 8-48z" fill="${sauce}" opacity="0.88"/>
      ${ingredients.join('')}
      <path d="M270 334c62 38 179 42 238 1" fill="none" stroke="#FFFFFF" stroke-width="14" stroke-linecap="round" opacity="0.45"/>
    </g>
    <rect x="86" y="418" width="548" height="76" rx="28" fill="#111827" opacity="0.93"/>
    <text x="360" y="462" text-anchor="middle" font-family="Arial, sans-serif" font-size="31" font-weight="800" fill="#FFFFFF">${escapeXml(caption)}</text>
    <text x="360" y="508" text-anchor="middle" font-family="Arial, sans-serif" font-size="17" font-weight="700" fill="${base}">${escapeXml(subtitle)}</text>
  </svg>`);
}

/** A photograph of the dish where one is known, else a drawing. */
export function buildGeneratedMenuArtUri(menuName: unknown, context?: ContextSource): string {
  const name = textOf(menuName) || '메뉴';
  return resolveCuratedMenuPhotoUri(name) || drawMenuArt(name, resolveMenuCategory(name, context).category);
}
