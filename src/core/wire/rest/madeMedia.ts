import { isRow, type Row, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { affirms, anySuccess, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';

/** Has the pictures of a company's event made from its order board. */
export interface CSStartCompanyMedia {
  sourceDraftId: unknown;
  /** The event's. */
  title: string;
  count: number;
  /** The advertiser has asked again: what was finished before can stay. */
  retry: boolean;
}

/** Asks how the job stands that makes a company's pictures. */
export interface CSCompanyMediaStatus {
  action: 'status';
  jobId: string;
}

export interface CompanyMediaJobStatus {
  ok: boolean;
  /** "running" or "succeeded"; anything else is a failed job. */
  status: string;
  jobId: string;
  completedImages: number;
  completedGifs: number;
  /** The server has stored every picture, and found it again. */
  storageReadbackVerified: boolean;
  /** What the pictures were made from. The three are compared as they come: a number is not its text. */
  sourceDraftId: unknown;
  sourceVersion: unknown;
  menuId: unknown;
  /** Each with `assetKey` and `uri`; an animated one also has `gifUri`, `gifFrames` and `gifDurationMs`. */
  images: Row[];
  code: string;
}

/** What the server can make for an event. */
export interface EventMediaCapabilities {
  ok: boolean;
  companyPromotionEnabled: boolean;
  /** It checks whose order board it is. */
  ownedSourceVerification: boolean;
  /** It stores what it makes, and finds it again. */
  companyStorageReadback: boolean;
  companyWorkflowRoute: string;
  eventStep4Skill: {
    registered: boolean;
    id: string;
    environment: string;
    autoSubmit: boolean;
    sha256: string;
    version: string;
  };
}

interface MadeMediaCalls {
  'ai/event-media-capabilities': Call<Record<string, never>, EventMediaCapabilities>;
  'ai/company-event-media': Call<CSStartCompanyMedia | CSCompanyMediaStatus, CompanyMediaJobStatus>;
}

export interface CompanyMediaJob extends Partial<CompanyMediaJobStatus> {
  isRunning: boolean;
}

const readJob = affirms('ok', { notOffered: 'other' });

/** Where a gateway writes its number the media server names how the job stands. */
const isJobNamed = (data: unknown): boolean => /^[a-z]/i.test(readText(data, 'status'));

export const madeMediaRules = {
  'ai/event-media-capabilities': (answer): Reply<Partial<EventMediaCapabilities>> => {
    const reply = says((able) => able, { notOffered: 'other' })(anySuccess(answer));
    return reply.is === 'done' && !isRow(answer.data) ? { is: 'unknown', told: reply.told } : reply;
  },
  /** Refused with the code by which the server names what went wrong. */
  'ai/company-event-media': (answer): Reply<CompanyMediaJob, string> => {
    const { status, data } = answer;
    const reply = readJob(answer);
    const why = readText(data, 'code') || 'other';
    if (reply.is === 'done') {
      const isRunning = status === httpStatusCode.ACCEPTED && reply.said.status === 'running';
      return { ...reply, said: { ...reply.said, isRunning } };
    }
    // Some servers tell a failed job by a status under which others say nothing.
    const hasFailed = isJobNamed(data) || (status === httpStatusCode.SERVERERROR && why !== 'other');
    return reply.is === 'refused' || hasFailed ? { is: 'refused', why, told: reply.told } : reply;
  },
} satisfies RulesOf<MadeMediaCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends MadeMediaCalls {}
}
