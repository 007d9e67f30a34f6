import { TEXT_FIELDS } from './typing.web';

const ask = (event: BeforeUnloadEvent) => event.preventDefault();

/** Has the browser ask before the page is closed or loaded anew. Answers how to end that. */
export function askBeforeClosing(): () => void {
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}

/** Screens beneath the one in front keep their fields. */
export const holdsTypedText = (): boolean =>
  [...document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>(TEXT_FIELDS)].some(({ value }) => value);
