/*
 * Builds a theme from the overrides it is given and hands it to everything beneath it through a
 * context. By default the first render shows only a spinner, and the children mount once an
 * animation frame has passed.
 */
import { createContext, type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { createQuilloraTheme, DEFAULT_QUILLORA_THEME, type QuilloraTheme, type ThemeOverrides } from './theme';

interface ThemeState {
  theme: QuilloraTheme;
  ready: boolean;
}

/**
 * Without a provider above it, a component reads the default theme and counts as ready.
 */
export const ThemeContext = createContext<ThemeState>({ theme: DEFAULT_QUILLORA_THEME, ready: true });

interface ProviderProps {
  children: ReactNode;
  themeOverrides?: ThemeOverrides;
  showLoadingUntilReady?: boolean;
}

export function QuilloraThemeProvider({ children, themeOverrides, showLoadingUntilReady = true }: ProviderProps) {
  const [ready, setReady] = useState(!showLoadingUntilReady);
  // Made anew on each render, so whoever reads the context renders again whenever the provider
  // does.
  const theme = createQuilloraTheme(themeOverrides);

  useEffect(() => {
    const frame = requestAnimationFrame(() => setReady(true));
    return () => cancelAnimationFrame(frame);
  }, []);

  // The children aren't mounted during this time, so none of their effects run before the frame.
  if (!ready && showLoadingUntilReady) {
    return (
      <View style={styles.loading}>
        <ActivityIndicator size="large" color={theme.palette.primary.main} />
      </View>
    );
  }
  return <ThemeContext value={{ theme, ready }}>{children}</ThemeContext>;
}

const styles = StyleSheet.create({
  loading: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
});
