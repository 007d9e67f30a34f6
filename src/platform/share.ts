import { Share } from 'react-native';
import { answerTo } from './question';

/** Only some phones and browsers tell when a member has changed their mind. */
export type Shared = 'shared' | 'cancelled' | 'copied' | 'failed';

/** Android answers before the sheet is there, and only then puts the app aside for it. */
const UNTIL_OPEN_MS = 1000;

/** Offers a text to the phone's other apps, which is no absence to the screen lock. The title heads a mail. */
export function shareText(message: string, url?: string, title?: string): Promise<Shared> {
  const shared = Share.share({ message, url, title }).then(
    ({ action }) => (action === Share.dismissedAction ? 'cancelled' : 'shared'),
    () => 'failed' as const,
  );
  void answerTo(shared.then(() => new Promise((opened) => setTimeout(opened, UNTIL_OPEN_MS))));
  return shared;
}
