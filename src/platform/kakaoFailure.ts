/** The screens choose their words by the code. */
export const kakaoFailure = (code: string, message?: string | null): Error =>
  Object.assign(new Error(message || code), { code });
