/*
 * Shows a web page under a title bar with a close button, and watches where the page moves.
 * `SitePage` reports each address to `follow`, which may reset the app to the login, and reports
 * its loading state, which drives the spinner laid over the page. An address that fails the check
 * up front gets a short message and the same close button instead.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sessionToken } from '@/core/http/session';
import { isPageAddress } from '@/platform/linkScheme';
import { SitePage } from '@/platform/sitePage';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { MissingPage } from '@/ui/controls/MissingPage';
import { Text } from '@/ui/controls/Text';
import { WebPageFrame } from '@/ui/controls/WebPageFrame';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { isSignupCompleteDeepLinkUrl, isWebSignupDoneUrl } from './signupLinks';

export interface WebPageRouteParams {
  /**
   * Optional, since the route may be opened without parameters; the screen then shows its message,
   * not a page.
   */
  url?: string;
  title?: string;
}

/** A page of the web inside the app. A signup that ends there leads to the login. */
export default function WebPageScreen({ route }: ScreenProps<'WebViewScreen'>) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const [isLoading, setLoading] = useState(true);
  // A ref, not state: it changes at once, so a second matching address that arrives before the
  // next render doesn't reset the navigation again.
  const hasLeft = useRef(false);
  const { url, title = '웹' } = route.params ?? {};
  // The `typeof` test also narrows `url` for the compiler: after the early return below it is
  // known to be a string.
  const isPage = typeof url === 'string' && isPageAddress(url);

  // Answers whether the page may move on. The app's own completion link gets `false`, whoever is
  // logged in, while a web address that marks the signup as done gets `true` and still leads to
  // the login if there is no session.
  function follow(address: string): boolean {
    const isBack = isSignupCompleteDeepLinkUrl(address);
    // Any page can hold such a link; whoever is logged in stays so.
    if ((isBack || isWebSignupDoneUrl(address)) && !hasLeft.current && !sessionToken()) {
      // Set before the reset, so that a move reported during it already finds the flag.
      hasLeft.current = true;
      navigation.reset('Login');
    }
    return !isBack;
  }

  // Built once here because both the message and the title bar show it. In the bar an empty view
  // of the same style balances it, which keeps the title centred.
  const close = (
    <HighlightPressable opacity={0.6} style={styles.close} onPress={navigation.goBack}>
      <Text style={styles.closeText}>← 닫기</Text>
    </HighlightPressable>
  );

  if (!isPage) {
    return (
      <View style={[styles.page, styles.empty]}>
        <Text style={styles.missing}>URL이 없습니다.</Text>
        {close}
      </View>
    );
  }
  return (
    <WebPageFrame style={{ paddingTop: top }}>
      <View style={styles.bar}>
        {close}
        <Text accessibilityRole="header" aria-level={1} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={styles.close} />
      </View>
      <View style={styles.body}>
        <SitePage
          address={url}
          onMove={follow}
          onLoading={setLoading}
          renderMissing={(again) => <MissingPage onRetry={again} />}
        />
        {isLoading && (
          <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.empty]}>
            <ActivityIndicator size="large" color={colors.brandPrimary} />
          </View>
        )}
      </View>
    </WebPageFrame>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  empty: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  bar: { height: 52, paddingHorizontal: 8, flexDirection: 'row', alignItems: 'center' },
  body: { flex: 1 },
  close: { width: 80, height: 44, alignItems: 'center', justifyContent: 'center' },
  closeText: { fontSize: 15, fontWeight: '600', color: colors.secondary },
  missing: { fontSize: 16, color: colors.ink },
  title: { flex: 1, fontSize: 17, fontWeight: '700', textAlign: 'center', color: colors.ink },
});
