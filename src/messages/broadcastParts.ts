import { messageOf } from '@/core/values/messageOf';
import { type BroadcastRecipientResult, MOST_RECIPIENTS, type SendToMembers } from './broadcast';

/** A shop with more friends than one broadcast takes reaches them by several, one after the other. */
export const inParts =
  (send: SendToMembers): SendToMembers =>
  async ({ recipientIds, requestId, onProgress = () => {}, ...message }) => {
    const everybody = [...new Set(recipientIds.map(String))].sort();
    const total = everybody.length;
    if (total <= MOST_RECIPIENTS) return send({ ...message, recipientIds, requestId, onProgress });
    const results: BroadcastRecipientResult[] = [];
    for (let start = 0; start < total; start += MOST_RECIPIENTS) {
      const before = [...results];
      const ids = everybody.slice(start, start + MOST_RECIPIENTS);
      const tellProgress = (told: BroadcastRecipientResult[], completed: number) =>
        onProgress([...before, ...told], { completed: before.length + completed, total });
      const part = await send({
        ...message,
        recipientIds: ids,
        requestId: `${requestId}-${start / MOST_RECIPIENTS}`,
        onProgress: (told, { completed }) => tellProgress(told, completed),
      }).catch((error) => {
        // Among the others there may be some who want the news.
        if (messageOf(error) !== 'CAMPAIGN_NOBODY_AGREED') throw error;
        const unagreed = ids.map((recipientId) => ({ recipientId, status: 'unagreed' }) as const);
        tellProgress(unagreed, unagreed.length);
        return { readbackVerified: true, results: unagreed };
      });
      results.push(...part.results);
      if (!part.readbackVerified) return { ...part, results };
    }
    if (results.every(({ status }) => status === 'unagreed')) throw new Error('CAMPAIGN_NOBODY_AGREED');
    return { readbackVerified: true, results };
  };
