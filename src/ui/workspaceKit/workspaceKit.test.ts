/*
 * Pins the widths at which the navigation changes its place, and the text shown for small, large
 * and unusable unread counts.
 */
import { shellLayoutMode } from './AppShell';
import { badgeText } from './cards';

test.each([
  [767, 'bottom'],
  [768, 'rail'],
  [1279, 'rail'],
  [1280, 'sidebar'],
])('a window %i wide has its navigation at the %s', (width, mode) => expect(shellLayoutMode(width)).toBe(mode));

test.each([
  [0, '0'],
  [99, '99'],
  [100, '99+'],
  ['7', '7'],
  [-3, '0'],
  ['abc', '0'],
])('%p unread reads "%s"', (count, shown) => expect(badgeText(count)).toBe(shown));
