import type { MemberId } from '@/core/records/member';
import { type Row, readRows, readText } from '@/core/values/read';
import { byStatus, type RulesOf, says } from '../reply';
import type { Call } from './call';

/** One message between an advertiser and the agent. */
export interface AgentMessage {
  role: 'agent' | 'user';
  text: string;
}

/** What the agent has just learned of an advertiser and their event. The server lays it over what it knows. */
export interface AgentCampaignContext {
  companyName?: string | null;
  location?: string | null;
  category?: string | null;
  contact?: string;
  packageType?: 'PREMIUM' | 'GENERAL' | null;
  paymentMethod?: 'PREPAID' | 'POSTPAID' | null;
  /** In won. */
  budget?: number | null;
  agencyCode?: string;
  event?: AgentCampaignEvent;
}

/** The event in the words of its advertiser: prices and days are texts. */
export interface AgentCampaignEvent {
  locationDetail?: string | null;
  title?: string;
  productName?: string;
  copywrite?: string;
  introduce?: string;
  originPrice?: string;
  salePrice?: string;
  salePercent?: string;
  startDate?: string;
  endDate?: string;
  target?: string;
  method?: string;
  organizer?: string;
  rewardPoint?: number;
  quiz?: string;
}

export interface AgentCampaign {
  campaignId: string | number;
  /** "pending_review" until its advertiser has approved it. */
  status: string;
}

/** The conversation is kept under its member's id. */
interface CSAgentMemory {
  sessionId: MemberId;
  action?: 'get' | 'set';
  /** With "set": the whole conversation. */
  context?: AgentMessage[];
  /** Without an action: goes to its end. */
  message?: AgentMessage;
}

interface AdvertiserAgentCalls {
  'ai/assist/register': Call<CSAgentMemory, { context?: AgentMessage[]; memoryMode?: string }>;
  'campaign/context': Call<{ myId: MemberId; context: AgentCampaignContext }>;
  'campaign/latest': Call<{ myId: MemberId }, Partial<AgentCampaign>>;
  'campaign/status': Call<{ campaignId: AgentCampaign['campaignId']; status: 'approved' }>;
}

const readMessage = (row: Row): AgentMessage[] => {
  const [role, text] = [readText(row, 'role'), readText(row, 'text')];
  return text && (role === 'agent' || role === 'user') ? [{ role, text }] : [];
};

/** Null where the advertiser has none. */
function readCampaign(campaign: Row): AgentCampaign | null {
  const campaignId = readText(campaign, 'campaignId');
  return campaignId ? { campaignId, status: readText(campaign, 'status') } : null;
}

export const advertiserAgentRules = {
  'ai/assist/register': says((memory) => ({
    context: readRows(memory, 'context').flatMap(readMessage),
    memoryMode: readText(memory, 'memoryMode'),
  })),
  'campaign/context': byStatus(),
  'campaign/latest': says(readCampaign),
  'campaign/status': byStatus(),
} satisfies RulesOf<AdvertiserAgentCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AdvertiserAgentCalls {}
}
