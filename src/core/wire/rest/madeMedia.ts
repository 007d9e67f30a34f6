import type { Row } from '@/core/values/read';
import type { Call } from './call';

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

interface MadeMediaCalls {
  'ai/company-event-media': Call<CSCompanyMediaStatus, CompanyMediaJobStatus>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends MadeMediaCalls {}
}
