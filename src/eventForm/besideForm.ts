const forgetters: (() => void)[] = [];

/** For what a feature above holds beside the form: it ends with the registration. */
export const forgetWithRegistration = (forget: () => void): void => void forgetters.push(forget);

export function forgetBesides(): void {
  for (const forget of forgetters) forget();
}
