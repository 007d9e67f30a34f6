import { copyText } from './clipboard';
import { answerTo } from './question';
import type { Shared } from './share';

/** Browsers on a computer know nobody to share with: there the text waits on the clipboard. */
export async function shareText(message: string, _url?: string, title?: string): Promise<Shared> {
  try {
    if (!navigator.share) {
      await copyText(message);
      return 'copied';
    }
    await answerTo(navigator.share({ text: message, title }));
    return 'shared';
  } catch (error) {
    return error instanceof Error && error.name === 'AbortError' ? 'cancelled' : 'failed';
  }
}
