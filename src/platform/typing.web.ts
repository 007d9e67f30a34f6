export const TEXT_FIELDS =
  'textarea, input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=range])';

/**
 * Browsers don't tell of the keyboard on the screen. It is up while a finger's device has the cursor in a text field,
 * until the page grows again: Back takes the keyboard away and leaves the cursor.
 */
export function watchTyping(listener: (isTyping: boolean) => void): () => void {
  const ended = new AbortController();
  const { signal } = ended;
  let height = window.innerHeight;
  const follow = ({ target }: Event) =>
    listener(matchMedia('(pointer: coarse)').matches && target instanceof Element && target.matches(TEXT_FIELDS));
  document.addEventListener('focusin', follow, { signal });
  document.addEventListener('focusout', () => listener(false), { signal });
  window.addEventListener(
    'resize',
    () => {
      if (window.innerHeight > height) listener(false);
      height = window.innerHeight;
    },
    { signal },
  );
  return () => ended.abort();
}
