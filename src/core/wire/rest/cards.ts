import type { Row } from '@/core/values/read';
import type { Call } from './call';

export interface CSReadBusinessCard {
  imageBase64: string;
}

export interface SCReadBusinessCard {
  ok: boolean;
  code: string;
  /** Which reader it was: some belong to test runs alone. */
  source: string;
  profile: Row;
  rawText: string;
  /** 0 to 1 */
  confidence: number;
}

interface CardCalls {
  'ocr/business-card': Call<CSReadBusinessCard, SCReadBusinessCard>;
  'auth/business-card-ocr': Call<CSReadBusinessCard, SCReadBusinessCard>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends CardCalls {}
}
