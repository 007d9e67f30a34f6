import { type ReactElement, useRef } from 'react';
import { WebView } from 'react-native-webview';

export interface GatewayPageProps {
  address: string;
  /** Posted to the address, URL-encoded; without it the page is just opened. */
  form?: string;
  /** Told where the page wants to go. Only when it answers true the page goes there; browsers don't ask. */
  onMove: (address: string) => boolean;
  /** What the page itself reports; nobody else's pages are heard. */
  onMessage: (text: string) => void;
  /**
   * Drawn over a page that didn't come; `again` asks for it once more. A phone would tell the error's code and address in
   * English. Browsers show a page of their own.
   */
  renderMissing: (again: () => void) => ReactElement;
}

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** A page on which a member pays: it may lead to others, and to the apps of banks. */
export function GatewayPage({ address, form, onMove, onMessage, renderMissing }: GatewayPageProps) {
  const page = useRef<WebView<object>>(null);
  return (
    <WebView
      ref={page}
      source={form === undefined ? { uri: address } : { uri: address, method: 'POST', body: form }}
      // What isn't on this list would be opened outside of the app without asking.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={({ url }) => onMove(url)}
      renderError={() => renderMissing(() => page.current?.reload())}
      onMessage={({ nativeEvent: { url, data } }) => {
        if (originOf(url) === originOf(address)) onMessage(data);
      }}
    />
  );
}
