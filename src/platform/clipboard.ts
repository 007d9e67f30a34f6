import * as Clipboard from 'expo-clipboard';

/** Fails where it can't be done. */
export async function copyText(text: string): Promise<void> {
  if (!(await Clipboard.setStringAsync(text))) throw new Error('the clipboard was not filled');
}
