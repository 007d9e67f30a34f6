/**
 * At a desk Enter sends and Shift+Enter begins a new line. While a syllable is still being put together the key
 * belongs to it, and comes a second time.
 */
export function isSendKey(event: object): boolean {
  const { key, shiftKey, isComposing, keyCode } = event as KeyboardEvent;
  const isAtDesk = !matchMedia('(pointer: coarse)').matches;
  return isAtDesk && key === 'Enter' && !shiftKey && !isComposing && keyCode !== 229;
}
