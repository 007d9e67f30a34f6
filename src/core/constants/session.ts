/** Why the app must end the session: a login on another device, or a refresh that the server refused. */
export const logoutType = { dup: 'dup', refreshVerify: 'refreshVerify' } as const;

export type LogoutReason = (typeof logoutType)[keyof typeof logoutType];
