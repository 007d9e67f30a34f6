/** At least 8 characters, with a Latin letter and a digit among them. */
export const isSignupPassword = (text: string): boolean =>
  text.length >= 8 && /[A-Za-z]/.test(text) && /[0-9]/.test(text);
