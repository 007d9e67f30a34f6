import { WebView } from 'react-native-webview';

export interface SitePageProps {
  address: string;
  /** Told where the page goes. When it answers false the page stays, if it hasn't left yet. */
  onMove: (address: string) => boolean;
  onLoading: (isLoading: boolean) => void;
}

/** Any page of the web, with cookies of its own. */
export function SitePage({ address, onMove, onLoading }: SitePageProps) {
  return (
    <WebView
      source={{ uri: address }}
      // What isn't on this list would be opened outside of the app without asking.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      sharedCookiesEnabled={false}
      thirdPartyCookiesEnabled
      onShouldStartLoadWithRequest={({ url }) => onMove(url)}
      // A page that changes its own address asks nobody.
      onNavigationStateChange={({ url }) => void onMove(url)}
      onLoadStart={() => onLoading(true)}
      onLoadEnd={() => onLoading(false)}
    />
  );
}
