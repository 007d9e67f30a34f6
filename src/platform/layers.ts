import { onBackButton } from './backButton';

/** Lets Back close what has been laid over a screen, the newest first. Answers how to take it away again. */
export const layOnTop = (close: () => void): (() => void) =>
  onBackButton(() => {
    close();
    return true;
  });

/** Only a browser remembers pages that the app has closed. */
export function forgetOtherPages(): void {}
