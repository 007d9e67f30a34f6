import type { Row } from '@/core/values/read';
import type { Call } from './call';

export interface CSMarketEvent {
  event_name: string;
  event_id?: number;
  distance_m?: unknown;
}

interface Taken {
  /** False says that the event will never count: sending it again is in vain. */
  ok: boolean;
}

interface AnalyticsCalls {
  'api/log/event': Call<{ events: Row[] }, Taken>;
  'rewardMarket/rm-analytics': Call<CSMarketEvent, Taken>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends AnalyticsCalls {}
}
