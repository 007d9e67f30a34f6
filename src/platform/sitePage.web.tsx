import { isPdfAddress, protectedAddress } from './linkScheme';
import type { SitePageProps } from './sitePage';

/** All that a page needs to be read and filled in, but not the right to put another page in the app's place. */
const RIGHTS =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-downloads';

/** A browser tells where a page goes only for pages of the app's own site. */
function addressIn(frame: HTMLIFrameElement): string | undefined {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

/**
 * Browsers refuse a PDF in a frame without all rights, and many sites refuse any frame. Neither can be told from here, and
 * what remains is a broken box: documents of other sites are for the browser itself.
 */
export const canShowDocument = (address: string): boolean =>
  address.startsWith(`${location.origin}/`) && !isPdfAddress(address);

export function SitePage({ address, onMove, onLoading }: SitePageProps) {
  return (
    <iframe
      sandbox={RIGHTS}
      title="웹"
      src={protectedAddress(address)}
      style={{ width: '100%', height: '100%', border: 0 }}
      onLoad={({ currentTarget }) => {
        onLoading(false);
        const now = addressIn(currentTarget);
        if (now) onMove(now);
      }}
    />
  );
}
