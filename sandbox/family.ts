import type { DatabaseSync } from 'node:sqlite';

export interface SandboxMember {
  mb_id: number;
  mb_phonenumber: string;
  mb_name: string;
}

export interface SandboxRequest {
  path: string;
  /** The JSON body, or the text fields of a multipart form. */
  body: Record<string, unknown>;
  files: SandboxFile[];
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  /** The member whose bearer token came along; absent on open paths called without one. */
  member?: SandboxMember;
  /** Path pieces named in the route, such as `requestId` in `status/:requestId`. */
  params: Record<string, string>;
  db: DatabaseSync;
  origin: string;
  /** Sends a record to every open socket of a member; false when none is connected. */
  push(memberId: number, record: Record<string, unknown>): boolean;
}

export interface SandboxFile {
  field: string;
  name: string;
  type: string;
  bytes: Buffer;
}

export interface SandboxAnswer {
  status: number;
  body: unknown;
  /** Set for pictures and other files; without it the body goes out as JSON. */
  type?: string;
}

export type Handler = (request: SandboxRequest) => SandboxAnswer | Promise<SandboxAnswer>;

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
  push(memberId: number, record: SocketRecord): boolean;
  isConnected(memberId: number): boolean;
}

export interface SocketEvent extends OpenSocketEvent {
  memberId: number;
  /** Tells the phones on which the member has logged in besides this one, and pushes nothing more to them. */
  dismissOthers(record: SocketRecord): void;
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

export const post = (path: string, handle: Handler): Endpoint => ({ method: 'POST', path, open: false, handle });
export const openPost = (path: string, handle: Handler): Endpoint => ({ method: 'POST', path, open: true, handle });
export const openGet = (path: string, handle: Handler): Endpoint => ({ method: 'GET', path, open: true, handle });
export const get = (path: string, handle: Handler): Endpoint => ({ method: 'GET', path, open: false, handle });

export const ok = (body: unknown): SandboxAnswer => ({ status: 200, body });
export const refuse = (status: number, body: unknown): SandboxAnswer => ({ status, body });

export const textOf = (value: unknown): string =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '';
