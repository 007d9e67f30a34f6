import { type ReactElement, useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { isPdfAddress, protectedAddress } from './linkScheme';

export interface SitePageProps {
  address: string;
  /** Told where the page goes. When it answers false the page stays, if it hasn't left yet. */
  onMove: (address: string) => boolean;
  onLoading: (isLoading: boolean) => void;
  /** The page didn't come. Browsers don't tell. */
  onFail?: () => void;
  /**
   * Drawn over a page that didn't come; `again` asks for it once more. A phone would tell the error's code and address in
   * English. Browsers show a page of their own.
   */
  renderMissing: (again: () => void) => ReactElement;
}

/** Android's web pages can't show a PDF: they would download it and stay blank. */
export const canShowDocument = (address: string): boolean => Platform.OS !== 'android' || !isPdfAddress(address);

/** Any page of the web, with cookies of its own. */
export function SitePage({ address, onMove, onLoading, onFail, renderMissing }: SitePageProps) {
  const page = useRef<WebView<object>>(null);
  return (
    <WebView
      ref={page}
      source={{ uri: protectedAddress(address) }}
      // What isn't on this list would be opened outside of the app without asking.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      // Within a page that scrolls itself, Android would scroll only that one.
      nestedScrollEnabled
      sharedCookiesEnabled={false}
      thirdPartyCookiesEnabled
      onShouldStartLoadWithRequest={({ url }) => onMove(url)}
      // A page can change its own address without a request: only this event tells of that.
      onNavigationStateChange={({ url }) => void onMove(url)}
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => onLoading(false)}
      onError={onFail}
      renderError={() => renderMissing(() => page.current?.reload())}
    />
  );
}
