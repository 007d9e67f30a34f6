import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { isRow, type Row, readAnswer, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, anySuccess, byStatus, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';
import type { EventDetails } from './eventFields';
import type { CSRegistEvent } from './sentEvent';

/** The event as it was taken, and how its review stands. */
export interface SCRegistEvent {
  success: boolean;
  rmId: EventId;
  /** "pending" or "review" until somebody has approved it. */
  rm_state: string;
  /** What became of the pictures, such as "PARTIAL_IMAGE_SUCCESS_PENDING". */
  code: string;
  message: string;
  title: string;
  isExceptProduct: boolean;
  businessName: string;
  productName: string | null;
  image: string;
  originPrice: number | string | null;
  salePrice: number | string | null;
  rm_promotion_label: string;
  startDate: string;
  endDate: string;
  imageNum: number;
  /** The addresses of the pictures that were kept. */
  rm_images: string[];
  requestedImageCount: number;
  savedImageCount: number;
  pendingReview: boolean;
  reviewQueuePosition: number;
  pendingReviewTotal: number;
}

export interface CSEditEvent extends EventDetails {
  rmId: EventId;
  id: MemberId;
  /** Left out where the server has none either. */
  coordinate?: Coordinate;
  youtubeUrl: (string | null)[];
  election_mode: boolean;
  election_meta: Row | null;
  quiz_json: Row | null;
  imageKey: string;
  imageNum: number;
}

export type SCEditEvent = object;

export interface CSExtendEventDate {
  rmId: EventId;
  startDate: string;
  endDate: string;
}

export type SCExtendEventDate = object;

export interface CSDeleteEvent {
  myId: MemberId;
  rmId: EventId;
}

export type SCDeleteEvent = object;

/** Whether the member may register an event now. Any of the three flags says yes. */
interface PossibleEventAddResponse {
  allow: boolean;
  ok: boolean;
  success: boolean;
  /** "INSUFFICIENT_INCENTIVE", "INSUFFICIENT_AD_BALANCE" or another reason. */
  code: string;
  message: string;
}

interface RegistrationCalls {
  isPossibleEventAdd: Call<{ myId: MemberId }, PossibleEventAddResponse>;
  registEvent: Call<FormData, SCRegistEvent>;
  editEvent: Call<FormData, SCEditEvent>;
  extendEventDate: Call<CSExtendEventDate, SCExtendEventDate>;
  deleteEvent: Call<CSDeleteEvent, SCDeleteEvent>;
}

/** Whoever sends these again changes nothing twice: a failure of the server's own is one, and needs no looking into. */
const changed = byStatus({ 500: 'failed' });

const readRegistered = says((event) => (readText(event, 'rmId', 'rm_id') ? event : undefined));

/** Statuses under which a server says what has to be bought first. */
const PAY_FIRST: number[] = [204, 402];

/** `guide`: become an advertiser first. `package` and `balance`: buy advertising first. */
function readPermission(answer: Answer): Reply<null, 'guide' | 'package' | 'balance'> {
  const { status, data } = answer;
  const reply = byStatus({ 404: 'guide' })(answer);
  const { told } = reply;
  if (PAY_FIRST.includes(status)) {
    const code = readText(data, 'code');
    // Its participations are used up: a new event can wait for the next ones.
    if (code === 'INSUFFICIENT_INCENTIVE') return { is: 'done', said: null, told };
    return { is: 'refused', why: code === 'INSUFFICIENT_AD_BALANCE' ? 'balance' : 'package', told };
  }
  if (status !== httpStatusCode.SUCCESS) return reply;
  const said = ['allow', 'ok', 'success'].map((flag) => readAnswer(data, flag));
  if (said.includes(true)) return { is: 'done', said: null, told };
  return said.includes(false) || told ? { is: 'refused', why: 'other', told } : { is: 'unknown', told };
}

export const registrationRules = {
  isPossibleEventAdd: readPermission,
  /**
   * Only a record under a plain refusal says that no event was made of it, by this send or an earlier one. Whoever reads
   * anything else sends it again under the same trace id.
   */
  registEvent: (answer): Reply<Row, 'failed'> => {
    const reply = readRegistered(anySuccess(answer));
    const { told } = reply;
    if (answer.status >= httpStatusCode.SERVERERROR) return { is: 'refused', why: 'failed', told };
    return reply.is === 'refused' && !isRow(answer.data) ? { is: 'unknown', told } : reply;
  },
  editEvent: changed,
  extendEventDate: changed,
  deleteEvent: changed,
} satisfies RulesOf<RegistrationCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends RegistrationCalls {}

  interface FormPayloads {
    CSRegistEvent: CSRegistEvent;
    CSEditEvent: CSEditEvent;
  }
}
