import { LONGEST_MESSAGE } from '@/core/chat/messageContent';
import { saidOrFail } from '@/core/http/saidOrFail';
import type { MemberId } from '@/core/records/member';
import { isEmptyString, isRow, type Row, readList, textOf } from '@/core/values/read';
import type { BodyOf } from '@/core/wire/payload';
import type { BroadcastCampaign } from '@/core/wire/rest/broadcasts';
import type { ReplyOf, RuledPath } from '@/core/wire/rules';

/** Asks the server in the sender's name, or refuses to. */
export type BroadcastPost = <Path extends RuledPath>(path: Path, body: BodyOf<Path>) => Promise<ReplyOf<Path>>;

const STATUSES = ['stored', 'blocked', 'failed', 'pending'] as const;

export interface BroadcastRecipientResult {
  recipientId: string;
  /**
   * "stored" says that the server has it, not that anybody got or read it. To those who haven't agreed to advertisements
   * nothing was sent.
   */
  status: (typeof STATUSES)[number] | 'unagreed';
}

export interface BroadcastProgress {
  completed: number;
  total: number;
}

export interface ChatBroadcastRequest {
  recipientIds: readonly MemberId[];
  body: string;
  /** The same id goes on with the same broadcast. */
  requestId: string;
  /** The sender's own word that this goes to these people. */
  consent?: boolean;
  /** An advertiser's notice, which only goes to those who have agreed to get them. */
  campaign?: BroadcastCampaign | null;
  retryFailed?: boolean;
  isCancelled?: () => boolean;
  onProgress?: (results: BroadcastRecipientResult[], progress: BroadcastProgress) => void;
}

export interface ChatBroadcastResult {
  /** Every outcome was read back from the server. */
  readbackVerified: boolean;
  results: BroadcastRecipientResult[];
  cancelled?: true;
}

export type SendToMembers = (request: ChatBroadcastRequest) => Promise<ChatBroadcastResult>;

const BATCH = 5;
export const MOST_RECIPIENTS = 1000;
const CAMPAIGNS: readonly string[] = ['event', 'notice', 'live'];

/** Whether a list from the server names exactly these people, each once. */
function namesAll(listed: unknown, ids: readonly string[]): boolean {
  if (!Array.isArray(listed) || listed.length !== ids.length) return false;
  const named = new Set(listed.map(textOf));
  return named.size === ids.length && ids.every((id) => named.has(id));
}

function readResult(row: Row): BroadcastRecipientResult | null {
  const status = STATUSES.find((known) => known === row.status);
  return status ? { recipientId: textOf(row.recipientId), status } : null;
}

/** Who may get the advertisement, as the server tells it. Anything but a plain yes to every question is a no. */
async function checkEligibility(
  post: BroadcastPost,
  requestId: string,
  recipientIds: string[],
  campaign: BroadcastCampaign,
): Promise<{ eligible: string[]; areAgreed: boolean }> {
  const reply = await post('chat/broadcast/eligibility', { requestId, recipientIds, campaign });
  const answer = saidOrFail(reply, 'CAMPAIGN_ELIGIBILITY_UNCONFIRMED');
  const told = textOf(answer.requestId) === requestId ? answer : null;
  const listed: unknown = told?.eligibleRecipientIds;
  const named = new Set(Array.isArray(listed) ? listed.map(textOf) : []);
  const eligible = recipientIds.filter((id) => named.has(id));
  const needsSource = campaign.type !== 'notice';
  if (told?.advertiserVerified === false) throw new Error('CAMPAIGN_NO_ADVERTISER');
  if (needsSource && told?.sourceVerified === false) throw new Error('CAMPAIGN_NO_SOURCE');
  const isConfirmed =
    told?.advertiserVerified === true && (!needsSource || told.sourceVerified === true) && namesAll(listed, eligible);
  if (!isConfirmed) throw new Error('CAMPAIGN_ELIGIBILITY_UNCONFIRMED');
  return { eligible, areAgreed: told.receiveConsentVerified === true && eligible.length === recipientIds.length };
}

/** Those of the recipients who have agreed to get advertisements, asked for once more without the others. */
async function findAgreed(
  post: BroadcastPost,
  requestId: string,
  recipientIds: string[],
  campaign: BroadcastCampaign,
): Promise<string[]> {
  const { eligible, areAgreed } = await checkEligibility(post, requestId, recipientIds, campaign);
  if (areAgreed) return recipientIds;
  if (eligible.length === 0) throw new Error('CAMPAIGN_NOBODY_AGREED');
  const isPart = eligible.length < recipientIds.length;
  if (!isPart || !(await checkEligibility(post, requestId, eligible, campaign)).areAgreed) {
    throw new Error('CAMPAIGN_ELIGIBILITY_UNCONFIRMED');
  }
  return eligible;
}

/** `formerIds` are those whom an earlier try may have reached by the same batch: the server still tells of them. */
async function readBack(
  post: BroadcastPost,
  requestId: string,
  recipientIds: string[],
  formerIds: string[],
): Promise<BroadcastRecipientResult[]> {
  const reply = await post('chat/broadcast/status', { requestId });
  const answer = saidOrFail(reply, 'BROADCAST_READBACK_FAILED');
  const rows = readList(answer, 'results');
  const results = rows.filter(isRow).flatMap((row) => readResult(row) ?? []);
  const told = results.map(({ recipientId }) => recipientId);
  const isWhole =
    textOf(answer.requestId) === requestId &&
    results.length === rows.length &&
    namesAll(told, [...recipientIds, ...formerIds.filter((id) => told.includes(id))]);
  if (!isWhole) throw new Error('BROADCAST_READBACK_FAILED');
  return results;
}

/**
 * Sends one message to many members, a few at a time, and believes in nothing that it hasn't read back. It keeps
 * nothing itself: what was sent before a failure stays sent, and the same request id goes on from there.
 */
export const createChatBroadcastClient =
  (post: BroadcastPost): SendToMembers =>
  async ({ body, requestId, consent, campaign = null, retryFailed = false, ...request }) => {
    const { isCancelled = () => false, onProgress = () => {} } = request;
    const recipientIds = [...new Set(request.recipientIds.map(String))].sort();
    const total = recipientIds.length;
    if (consent !== true) throw new Error('BROADCAST_CONSENT_REQUIRED');
    const isSendable = total > 0 && total <= MOST_RECIPIENTS && !isEmptyString(body) && body.length <= LONGEST_MESSAGE;
    if (!isSendable || !requestId) throw new Error('BROADCAST_INVALID');

    let agreed = new Set(recipientIds);
    const outcomes = new Map<string, BroadcastRecipientResult>();
    const learn = (news: BroadcastRecipientResult[]) => {
      for (const result of news) outcomes.set(result.recipientId, result);
    };
    const stopped = (): ChatBroadcastResult => ({
      cancelled: true,
      readbackVerified: false,
      results: [...outcomes.values()],
    });
    if (campaign) {
      if (!CAMPAIGNS.includes(campaign.type)) throw new Error('CAMPAIGN_INVALID');
      if (isCancelled()) return stopped();
      agreed = new Set(await findAgreed(post, requestId, recipientIds, campaign));
      const others = recipientIds.filter((id) => !agreed.has(id));
      learn(others.map((recipientId) => ({ recipientId, status: 'unagreed' })));
    }
    for (let start = 0; start < total; start += BATCH) {
      if (isCancelled()) return stopped();
      // A batch keeps its name also where somebody has agreed since the last try.
      const named = recipientIds.slice(start, start + BATCH);
      const batch = named.filter((id) => agreed.has(id));
      if (batch.length === 0) continue;
      const batchId = `${requestId}:${start / BATCH}`;
      const message = { requestId: batchId, recipientIds: batch, body: body.trim(), consent, retryFailed };
      const sent = await post('chat/broadcast/send', campaign ? { ...message, campaign } : message);
      saidOrFail(sent, 'BROADCAST_SEND_UNCONFIRMED');
      const others = named.filter((id) => !agreed.has(id));
      const told = await readBack(post, batchId, batch, others);
      learn(told);
      const results = [...outcomes.values()];
      const completed = results.filter(({ status }) => status !== 'pending').length;
      onProgress(results, { completed, total });
      if (told.some(({ status }) => status === 'pending')) throw new Error('BROADCAST_PENDING');
    }
    return { readbackVerified: true, results: [...outcomes.values()] };
  };
