const forgetters: (() => void)[] = [];

/**
 * Registers how a feature empties what it holds of a registration outside of the form, such as a candidate's pledges.
 * `endRegistration` calls it, or the next registration would begin with that.
 */
export const forgetWithRegistration = (forget: () => void): void => void forgetters.push(forget);

export function forgetBesides(): void {
  for (const forget of forgetters) forget();
}
