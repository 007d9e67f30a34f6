import type { Row } from '@/core/values/read';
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

declare module '@/core/wire/payload' {
  interface RestCalls extends MadeMediaCalls {}
}
