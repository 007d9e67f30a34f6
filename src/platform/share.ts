import { Share } from 'react-native';

/** Only some phones and browsers tell when a member has changed their mind. */
export type Shared = 'shared' | 'cancelled' | 'copied' | 'failed';

/** Offers a text to the phone's other apps. The title heads a mail. */
export const shareText = (message: string, url?: string, title?: string): Promise<Shared> =>
  Share.share({ message, url, title }).then(
    ({ action }) => (action === Share.dismissedAction ? 'cancelled' : 'shared'),
    () => 'failed',
  );
