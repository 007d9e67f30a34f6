/** Browsers know no `accessibilityHint`, and nothing hands their own word for it on. */
export const describedBy = (hint: string | undefined) => (button: object | null) => {
  if (!(button instanceof HTMLElement)) return;
  if (hint) button.setAttribute('aria-description', hint);
  else button.removeAttribute('aria-description');
};
