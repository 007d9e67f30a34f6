import type { DatabaseSync } from 'node:sqlite';
import { isRow, type Row } from '../../src/core/values/read.ts';
import type { AnswerOf, ApiPath, BodyOf, Verdict } from '../../src/core/wire/payload.ts';

export interface SandboxMember {
  mb_id: number;
  mb_phonenumber: string;
  mb_name: string;
}

/** The fields that the client means to send, a form's under their own names. Nobody has checked what stands in them. */
type Sent<Path extends ApiPath> =
  BodyOf<Path> extends FormData ? Row : { readonly [Field in keyof BodyOf<Path>]?: unknown };

export interface SandboxRequest<Body = Row> {
  path: string;
  /** The JSON body, or the text fields of a multipart form. */
  body: Body;
  files: SandboxFile[];
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** The member whose bearer token came along; absent on open paths called without one. */
  member?: SandboxMember;
  /** Path pieces named in the route, such as `requestId` in `status/:requestId`. */
  params: Record<string, string>;
  db: DatabaseSync;
  origin: string;
  /** Sends what has come to wait for a member to the phones that are there. */
  deliver(memberId: number): void;
  /** Ends the chat connections whose session has been closed. */
  hangUp(): void;
}

export interface SandboxFile {
  field: string;
  name: string;
  type: string;
  bytes: Buffer;
}

export interface SandboxAnswer<Body = unknown> {
  status: number;
  body: Body;
  /** Set for pictures and other files; without it the body goes out as JSON. */
  type?: string;
}

/**
 * All that a handler writes counts, or nothing: whatever it throws, or if the server ends in its midst. One that has to
 * wait for something writes only in a function that it answers with.
 */
type Handler<Body = Row, Answered = unknown> = (
  request: SandboxRequest<Body>,
) => SandboxAnswer<Answered> | Promise<SandboxAnswer<Answered> | (() => SandboxAnswer<Answered>)>;

export interface Endpoint {
  method: 'GET' | 'POST';
  path: string;
  /** Open endpoints answer without a bearer token; all others say 401. */
  open: boolean;
  handle: Handler;
}

type SocketRecord = Record<string, unknown>;

/** An event from a phone on which nobody may be logged in yet. */
export interface OpenSocketEvent {
  name: string;
  payload: SocketRecord;
  db: DatabaseSync;
  /** Answers the asking phone alone. */
  answer(record: SocketRecord): void;
  /** Whether the member is logged in on another device than this one; a device that was never theirs hears no. */
  isElsewhere(memberId: number): boolean;
}

export interface SocketEvent extends OpenSocketEvent {
  memberId: number;
  /** Tells the phones on which the member has logged in besides this one, and ends their sessions. */
  dismissOthers(): void;
  /** From now on this phone is sent the records that wait for its member, the old ones first. */
  startDelivery(): void;
  /** Sends what has come to wait for a member to the phones that are there. */
  deliver(memberId: number): void;
  /** Ends the chat connections whose session has been closed. */
  hangUp(): void;
}

/** One family of endpoints. Every file in `families/` exports one as `family` and is found by itself. */
export interface Family {
  /** Creates the family's tables and its believable first state; called at start and at every reset. */
  seed?(db: DatabaseSync): void;
  endpoints: Endpoint[];
  /** Answers to socket events of logged-in members, by event name. */
  socket?: Record<string, (event: SocketEvent) => void>;
  /** The same for events that come before a login as well. */
  openSocket?: Record<string, (event: OpenSocketEvent) => void>;
}

const endpoint =
  (method: Endpoint['method'], open: boolean) =>
  <Path extends ApiPath>(path: Path, handle: Handler<Sent<Path>, AnswerOf<Path>>): Endpoint => ({
    method,
    path,
    open,
    handle: handle as Handler,
  });

/** The path says what comes in and what may go out: the same records as on the client's side. */
export const post = endpoint('POST', false);
export const openPost = endpoint('POST', true);
export const get = endpoint('GET', false);
export const openGet = endpoint('GET', true);

/** What isn't the service's own: pictures, and the stand-ins of other services. */
export const openFile = (path: string, handle: Handler): Endpoint => ({ method: 'GET', path, open: true, handle });

export const ok = <Body = Verdict>(body: NoInfer<Body>): SandboxAnswer<Body> => ({ status: 200, body });
export const refuse = <Body = Verdict>(status: number, body: NoInfer<Body>): SandboxAnswer<Body> => ({ status, body });

/** Yes or no, and null where nobody has said either. */
export const saidOf = (value: unknown): boolean | null => (typeof value === 'boolean' ? value : null);

/** A text as it was sent, with the blanks at its ends; empty where none came. Half a letter would fit into no address. */
export const sentText = (value: unknown): string =>
  typeof value === 'string' ? value.toWellFormed() : typeof value === 'number' ? String(value) : '';

/** A list as it was sent; empty where none came. */
export const sentList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** The member who asks. */
export const myId = ({ member }: Pick<SandboxRequest, 'member'>): number => Number(member?.mb_id);

/** The record that a form carries in one text field; an empty one where that can't be read. */
export function recordIn(field: unknown): Row {
  try {
    const record: unknown = JSON.parse(sentText(field));
    return isRow(record) ? record : {};
  } catch {
    return {};
  }
}
