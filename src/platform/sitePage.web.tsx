import type { SitePageProps } from './sitePage';

/** A browser tells where a page goes only for pages of the app's own site. */
function addressIn(frame: HTMLIFrameElement): string | undefined {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

export const canShowDocument = (_address: string): boolean => true;

export function SitePage({ address, onMove, onLoading }: SitePageProps) {
  return (
    <iframe
      title="웹"
      src={address}
      style={{ width: '100%', height: '100%', border: 0 }}
      onLoad={({ currentTarget }) => {
        onLoading(false);
        const now = addressIn(currentTarget);
        if (now) onMove(now);
      }}
    />
  );
}
