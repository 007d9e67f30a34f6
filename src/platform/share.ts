import { Share } from 'react-native';

export type Shared = 'shared' | 'copied' | 'failed';

/** Offers a text to the phone's other apps; a member who changes their mind has shared nothing, and that is fine. */
export const shareText = (message: string, url: string): Promise<Shared> =>
  Share.share({ message, url }).then(
    () => 'shared',
    () => 'failed',
  );
