const STAGE = /^(\[[A-Z0-9_]+\])+$/;

/** Says where a registration stands. What is in it, phone numbers among others, stays out of the log. */
export function sanitizedRegistrationLog(tag: string, ...details: unknown[]): void {
  const stage = STAGE.test(tag) ? tag : 'REGISTRATION_STAGE';
  console.log('[EVENT_REGISTER_SAFE]', { stage, detailCount: details.length });
}
