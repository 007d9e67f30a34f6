/**
 * Why the app must end the session: a login on another device, a refresh that the server refused, or another tab of the
 * browser that has ended it already.
 */
export const logoutType = { dup: 'dup', refreshVerify: 'refreshVerify', otherTab: 'otherTab' } as const;

/** What the tabs that find the stored session gone tell their member. */
export type SessionEnd = 'loggedOut' | 'unkept' | typeof logoutType.dup | typeof logoutType.refreshVerify;

export type LogoutReason = (typeof logoutType)[keyof typeof logoutType];
