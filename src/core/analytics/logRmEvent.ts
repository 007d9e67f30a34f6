import { isUiRenewalV1Enabled } from '@/core/config/flags';
import { callServer } from '@/core/http/callServer';
import { sessionToken } from '@/core/http/session';
import type { Reply } from '@/core/wire/reply';

const ALIASES: Record<string, string> = {
  rm_event_cta_click: '[EVENT_DETAIL_CTA_CLICK]',
  rm_event_detail_view: '[EVENT_DETAIL_VIEW]',
  rm_quiz_open: '[QUIZ_MODAL_OPEN]',
  rm_quiz_modal_open: '[QUIZ_MODAL_OPEN]',
};

/** The fields that the server keeps; all others reach the console only. */
export interface RmEventFields {
  user_id?: unknown;
  myId?: unknown;
  event_id?: unknown;
  rm_id?: unknown;
  [field: string]: unknown;
}

const numberOf = (value: unknown) => (value == null ? undefined : Number(value));

/** A field left out of this record isn't sent; null says that the caller knew none. */
function rmAnalyticsPayload(name: string, memberId: unknown, eventId: unknown, fields: RmEventFields) {
  const id = numberOf(eventId);
  return {
    myId: memberId,
    event_name: name,
    event_id: id,
    rm_id: id,
    advertiser_id: numberOf(fields.advertiser_id),
    sales_channel: fields.sales_channel ?? null,
    agency_id: numberOf(fields.agency_id) ?? null,
    source_section: fields.source_section ?? null,
    screen_name: fields.screen_name ?? null,
    source_index: fields.source_index ?? fields.rank_index ?? undefined,
    cta_label: fields.cta_label ?? null,
    cta_subtext: fields.cta_subtext ?? null,
    cta_position: fields.cta_position ?? null,
    distance_m: fields.distance_m ?? null,
    verify_method: fields.verify_method ?? null,
    success: fields.success ?? undefined,
    code: fields.code ?? null,
  };
}

/**
 * Tells how members meet the market's events. Each event goes out by itself, and a lost one isn't sent again. Await the
 * reply where it matters that the server has the event.
 */
export async function logRmEvent(
  name: string,
  fields: RmEventFields = {},
  { skipServer = false } = {},
): Promise<Reply> {
  const memberId = fields.user_id ?? fields.myId;
  const eventId = fields.event_id ?? fields.rm_id;
  const line = {
    event_name: name,
    timestamp: new Date().toISOString(),
    feature_flag_ui_v1: isUiRenewalV1Enabled(),
    ...fields,
    event_id: eventId,
    user_id: memberId,
  };
  console.log('[RM_ANALYTICS]', JSON.stringify(line));
  if (ALIASES[name]) console.log(ALIASES[name], { alias: true, rmId: eventId, userId: memberId });
  if (skipServer || !sessionToken() || !memberId) return { is: 'unknown', told: '' };
  const payload = rmAnalyticsPayload(name, memberId, eventId, fields);
  return callServer('rewardMarket/rm-analytics', payload, { timeoutMs: 8_000 });
}
