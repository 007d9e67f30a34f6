/**
 * Why the app must end the session: a login on another device, a refresh that the server refused, or another tab of the
 * browser that has ended it already.
 */
export const logoutType = { dup: 'dup', refreshVerify: 'refreshVerify', otherTab: 'otherTab' } as const;

export type LogoutReason = (typeof logoutType)[keyof typeof logoutType];
