/*
 * Extends React Navigation's theme with a palette for the app's own components, and merges
 * overrides into it. The defaults are built from the design tokens, and `createQuilloraTheme` lays
 * an override over them without changing them. The brand colour stands both in the palette and in
 * the navigation's colours, and the merge carries a new one from the first to the second.
 */
import { DefaultTheme, type Theme } from '@react-navigation/native';
import { fontFamily } from '@/platform/fonts';
import { QUILLORA_TOKENS } from './tokens';

interface Role {
  main: string;
  dark?: string;
  contrastText?: string;
}

interface Palette {
  primary: Role;
  secondary: Role;
  error: Role;
  warning: Role;
  success: Role;
  background: { default: string; paper: string };
  text: { primary: string; secondary: string };
}

/** The navigation container takes it as it stands. */
export interface QuilloraTheme extends Theme {
  palette: Palette;
}

/**
 * Lets an override leave out whole groups, and single fields within a group.
 */
type Groups<T> = { [Group in keyof T]?: Partial<T[Group]> };

/**
 * `fonts` isn't partial inside: if given, it replaces all four weights and has to name each of
 * them.
 */
export interface ThemeOverrides extends Partial<Omit<QuilloraTheme, 'palette' | 'colors'>> {
  palette?: Groups<Palette>;
  colors?: Partial<Theme['colors']>;
}

const { colors } = QUILLORA_TOKENS;

export const QUILLORA_BRAND_PRIMARY = colors.brandPrimary;
export const QUILLORA_BRAND_PRIMARY_DARK = '#D92F6A';

export const DEFAULT_QUILLORA_THEME: QuilloraTheme = {
  ...DefaultTheme,
  palette: {
    primary: { main: QUILLORA_BRAND_PRIMARY, dark: QUILLORA_BRAND_PRIMARY_DARK, contrastText: '#FFFFFF' },
    secondary: { main: '#004EA2', contrastText: '#FFFFFF' },
    error: { main: '#E53935', contrastText: '#FFFFFF' },
    warning: { main: '#FF9800', contrastText: '#111111' },
    success: { main: '#2E7D32', contrastText: '#FFFFFF' },
    background: { default: colors.background, paper: colors.surface },
    text: { primary: colors.ink, secondary: colors.secondary },
  },
  colors: {
    ...DefaultTheme.colors,
    primary: QUILLORA_BRAND_PRIMARY,
    background: colors.background,
    card: '#FFFFFF',
    text: colors.ink,
    border: colors.border,
    notification: QUILLORA_BRAND_PRIMARY,
  },
  fonts: {
    regular: { fontFamily, fontWeight: '400' },
    medium: { fontFamily, fontWeight: '500' },
    bold: { fontFamily, fontWeight: '700' },
    heavy: { fontFamily, fontWeight: '900' },
  },
};

/**
 * Navigation's `primary` comes from `colors`, then from the palette, then from the default.
 * `notification` doesn't follow the palette: with `main` set to '#123456' it stays the default
 * pink unless `colors` names it.
 */
export function createQuilloraTheme(overrides: ThemeOverrides = {}): QuilloraTheme {
  const base = DEFAULT_QUILLORA_THEME;
  // The cast hides that groups may be incomplete here. An override of `error`, `warning` or
  // `success` has to bring its own `main`, since nothing fills it in.
  const palette = { ...base.palette, ...overrides.palette } as Palette;
  return {
    ...base,
    ...overrides,
    palette: {
      ...palette,
      // Only these four keep what an override leaves out; the others are replaced whole.
      primary: { ...base.palette.primary, ...overrides.palette?.primary },
      secondary: { ...base.palette.secondary, ...overrides.palette?.secondary },
      background: { ...base.palette.background, ...overrides.palette?.background },
      text: { ...base.palette.text, ...overrides.palette?.text },
    },
    colors: {
      ...base.colors,
      ...overrides.colors,
      primary: overrides.colors?.primary ?? overrides.palette?.primary?.main ?? base.colors.primary,
    },
  };
}

export const QUILLORA_NAV_THEME = createQuilloraTheme();
