import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import type { AgentCampaign, AgentCampaignContext, AgentMessage } from '@/core/wire/rest/advertiserAgent';

/** The member whom the server knows; null for a guest, of whom nothing is sent. */
const knownMember = () => (readAtom(tokenState) && readAtom(idState)) || null;

/** The conversation as the server has kept it. Where there is none it begins with the greeting. */
export async function loadContext(greeting: AgentMessage): Promise<AgentMessage[]> {
  const sessionId = knownMember();
  if (!sessionId) return [];
  const reply = await callServer('ai/assist/register', { action: 'get', sessionId });
  if (reply.is !== 'done') return [];
  const { context, memoryMode } = reply.said;
  if (memoryMode) console.log('[AI_Agent] cache memoryMode:', memoryMode);
  if (context.length === 0) {
    await callServer('ai/assist/register', { action: 'set', sessionId, context: [greeting] });
  }
  return context;
}

export async function persistMessage(message: AgentMessage): Promise<void> {
  const sessionId = knownMember();
  if (sessionId) await callServer('ai/assist/register', { sessionId, message });
}

export async function syncCampaignContext(context: AgentCampaignContext): Promise<void> {
  const myId = knownMember();
  if (myId) await callServer('campaign/context', { myId, context });
}

/** The advertiser's latest campaign; null where there is none, or it can't be asked for. */
export async function loadCampaign(): Promise<AgentCampaign | null> {
  const myId = knownMember();
  const reply = myId && (await callServer('campaign/latest', { myId }));
  return reply && reply.is === 'done' ? reply.said : null;
}

/** Whether the server has taken the approval. */
export async function approveCampaign({ campaignId }: AgentCampaign): Promise<boolean> {
  const { is: outcome } = await callServer('campaign/status', { campaignId, status: 'approved' });
  // The answer may have got lost on its way, and the server may refuse a second approval.
  return outcome === 'done' || (await loadCampaign())?.status === 'approved';
}
