import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { isDone } from '@/core/http/isDone';
import { messageOf } from '@/core/values/messageOf';
import { readRows, readText } from '@/core/values/read';
import type { AgentCampaign, AgentCampaignContext, AgentMessage } from '@/core/wire/rest/advertiserAgent';

/** These calls run beside the conversation: a failure is only logged, and interrupts nothing. */
const logFailure = (what: string) => (error: unknown) => console.log(`${what} error`, messageOf(error));

/** The member whom the server knows; null for a guest, of whom nothing is sent. */
const knownMember = () => (readAtom(tokenState) && readAtom(idState)) || null;

const readMessage = (row: unknown): AgentMessage[] => {
  const role = readText(row, 'role');
  const text = readText(row, 'text');
  return text && (role === 'agent' || role === 'user') ? [{ role, text }] : [];
};

/** The conversation as the server has kept it. Where there is none it begins with the greeting. */
export async function loadContext(greeting: AgentMessage): Promise<AgentMessage[]> {
  const sessionId = knownMember();
  if (!sessionId) return [];
  try {
    const answer = await askQuietly('ai/assist/register', { action: 'get', sessionId });
    if (!isDone(answer)) return [];
    const memoryMode = readText(answer.data, 'memoryMode');
    if (memoryMode) console.log('[AI_Agent] cache memoryMode:', memoryMode);
    const kept = readRows(answer.data, 'context').flatMap(readMessage);
    if (kept.length === 0) {
      await askQuietly('ai/assist/register', { action: 'set', sessionId, context: [greeting] });
    }
    return kept;
  } catch (error) {
    logFailure('loadContext')(error);
    return [];
  }
}

export async function persistMessage(message: AgentMessage): Promise<void> {
  const sessionId = knownMember();
  if (sessionId) {
    await askQuietly('ai/assist/register', { sessionId, message }).catch(logFailure('ai assist persist'));
  }
}

export async function syncCampaignContext(context: AgentCampaignContext): Promise<void> {
  const myId = knownMember();
  if (myId) await askQuietly('campaign/context', { myId, context }).catch(logFailure('campaign context sync'));
}

/** The advertiser's latest campaign; null where there is none, or it can't be asked for. */
export async function loadCampaign(): Promise<AgentCampaign | null> {
  const myId = knownMember();
  if (!myId) return null;
  try {
    const answer = await askQuietly('campaign/latest', { myId });
    const campaignId = isDone(answer) ? readText(answer.data, 'campaignId') : '';
    return campaignId ? { campaignId, status: readText(answer.data, 'status') } : null;
  } catch (error) {
    logFailure('loadCampaign')(error);
    return null;
  }
}

/** Whether the server has taken the approval. */
export async function approveCampaign({ campaignId }: AgentCampaign): Promise<boolean> {
  try {
    if (isDone(await askQuietly('campaign/status', { campaignId, status: 'approved' }))) return true;
  } catch (error) {
    logFailure('approveCampaign')(error);
  }
  // The answer may have got lost on its way, and the server may refuse a second approval.
  return (await loadCampaign())?.status === 'approved';
}
