/*
 * Picks a document through a file input that never joins the page, and gives it as an object URL.
 */
import type { DocumentPicker } from './documentPicker';

export const documentPicker: DocumentPicker = {
  pick: (mimeType) =>
    new Promise((resolve) => {
      const input = document.createElement('input');
      input.type = 'file';
      input.accept = mimeType;
      input.onchange = () => {
        const file = input.files?.[0];
        resolve(file ? { uri: URL.createObjectURL(file), size: file.size } : null);
      };
      // Closing the dialog fires no change event, so without this the promise would stay pending.
      input.oncancel = () => resolve(null);
      input.click();
    }),
};
