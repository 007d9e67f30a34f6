import { readText } from '@/core/values/read';

/** A registration that a kiosk is being built for: it is prepared, and never sent by itself. */
export const KIOSK_DRAFT_MODE = 'draft_until_step11';

export const shouldHoldKioskSubmission = (params: unknown): boolean =>
  readText(params, 'workflowMode') === KIOSK_DRAFT_MODE;
