import * as Clipboard from 'expo-clipboard';

/** Fails where the browser forbids it. */
export async function copyText(text: string): Promise<void> {
  if (!(await Clipboard.setStringAsync(text))) throw new Error('the clipboard was not filled');
}
