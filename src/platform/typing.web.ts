export const TEXT_FIELDS =
  'textarea, input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=range])';

/**
 * Browsers don't tell of the keyboard on the screen. It is up while a finger's device has the cursor in a text field,
 * until the page grows again: Back takes the keyboard away and leaves the cursor.
 */
export function watchTyping(listener: (isTyping: boolean) => void): () => void {
  const ended = new AbortController();
  const { signal } = ended;
  const isInField = () => document.activeElement?.matches(TEXT_FIELDS) === true;
  // Asking for it lays out the whole page, which a page that is just being built can't afford.
  let height = isInField() ? window.innerHeight : Number.POSITIVE_INFINITY;
  let isPressed = false;
  // What is pressed has to stay in its place until it was let go: whoever hears of the end may move it.
  const tellEnd = () => setTimeout(() => isPressed || isInField() || signal.aborted || listener(false));
  const follow = () => {
    if (isInField()) listener(matchMedia('(pointer: coarse)').matches);
    else tellEnd();
  };
  const notePress = ({ type }: Event) => {
    isPressed = type === 'mousedown';
    if (!isPressed) tellEnd();
  };
  for (const type of ['focusin', 'focusout']) document.addEventListener(type, follow, { signal });
  for (const type of ['mousedown', 'mouseup', 'dragend'])
    document.addEventListener(type, notePress, { signal, capture: true });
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
