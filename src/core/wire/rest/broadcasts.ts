import type { MemberId } from '@/core/records/member';
import { type Row, readFlag } from '@/core/values/read';
import { affirms, anySuccess, mustList, type RulesOf, says } from '../reply';
import type { Call } from './call';

/** An advertiser's notice. A message from one member to friends has none. */
export interface BroadcastCampaign {
  type: 'event' | 'notice' | 'live';
  /** Empty for none. */
  link: string;
}

export interface CSBroadcastEligibility {
  requestId: string;
  recipientIds: string[];
  campaign: BroadcastCampaign;
}

export interface SCBroadcastEligibility {
  requestId: string;
  advertiserVerified: boolean;
  /** Every recipient has agreed to get such messages. */
  receiveConsentVerified: boolean;
  /** What the campaign tells of is there. */
  sourceVerified: boolean;
  eligibleRecipientIds: MemberId[];
}

export interface CSBroadcastSend {
  /** Names the batch: the server takes each once, however often it comes. */
  requestId: string;
  recipientIds: string[];
  body: string;
  consent: true;
  /** Sends again to those whom it couldn't reach before. */
  retryFailed: boolean;
  campaign?: BroadcastCampaign;
}

export interface CSBroadcastStatus {
  requestId: string;
}

export interface SCBroadcastStatus {
  requestId: string;
  /** A recipient's id and what became of the message. */
  results: Row[];
}

export interface CSBroadcastConsent {
  myId: MemberId;
  receiveConsent: true;
}

export interface SCBroadcastConsent {
  receiveConsent: boolean;
}

export interface CSBroadcastInbox {
  myId: MemberId;
}

export interface SCBroadcastInbox {
  messages: { messageId: string; body: string }[];
}

interface BroadcastCalls {
  'chat/broadcast/eligibility': Call<CSBroadcastEligibility, SCBroadcastEligibility>;
  'chat/broadcast/send': Call<CSBroadcastSend>;
  'chat/broadcast/status': Call<CSBroadcastStatus, SCBroadcastStatus>;
  'chat/broadcast/consent': Call<CSBroadcastConsent, SCBroadcastConsent>;
  'chat/broadcast/inbox': Call<CSBroadcastInbox, SCBroadcastInbox>;
}

export const broadcastRules = {
  'chat/broadcast/eligibility': affirms('ok'),
  'chat/broadcast/send': affirms('ok', { 501: 'BROADCAST_NOT_CONFIGURED' }),
  'chat/broadcast/status': affirms('ok'),
  'chat/broadcast/consent': (answer) => says((record) => readFlag(record, 'receiveConsent'))(anySuccess(answer)),
  'chat/broadcast/inbox': (answer) => mustList<Row>('messages')(anySuccess(answer)),
} satisfies RulesOf<BroadcastCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends BroadcastCalls {}
}
