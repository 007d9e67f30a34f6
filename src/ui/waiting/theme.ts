import { useContext } from 'react';
import { ThemeContext } from '../theme/ThemeProvider';
import type { QUILLORA_TOKENS } from '../theme/tokens';

export const useTheme = () => useContext(ThemeContext).theme;
export const useThemeReady = () => useContext(ThemeContext).ready;

export const rmCardShadow = { elevation: 4 } as const;
export const rmFabShadow = { elevation: 3 } as const;

/** The collapsed registration button's label. */
export const getFabCollapsedLabel = (mode?: string) => (mode === 'election' ? '후보자 등록' : '이벤트 등록');

export type DesignTokens = typeof QUILLORA_TOKENS;
