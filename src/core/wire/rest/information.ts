import type { EventId } from '@/core/records/event';
import type { Coordinate } from '@/core/records/place';
import { type Row, readRecord } from '@/core/values/read';
import { lists, type RulesOf, says } from '../reply';
import type { Call } from './call';

export interface CSInformationList {
  /** "all" or one kind of information. */
  category: string;
  coordinate: Coordinate;
  isNationwide: boolean;
}

export interface SCInformationList {
  items: Row[];
}

export interface CSInformationDetail {
  rmId: EventId;
}

export interface SCInformationDetail {
  event: Row;
  /** What an entry about a candidate says of them. */
  election_meta: Row;
  information: Row;
  /** A question that came with the entry. */
  quiz: Row;
}

interface InformationCalls {
  'information/list': Call<CSInformationList, SCInformationList>;
  'information/detail': Call<CSInformationDetail, SCInformationDetail>;
}

export const informationRules = {
  'information/list': lists<Row>('items'),
  'information/detail': says((entry) => (readRecord(entry, 'event') ? entry : undefined)),
} satisfies RulesOf<InformationCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends InformationCalls {}
}
