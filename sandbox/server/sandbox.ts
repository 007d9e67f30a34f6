import { readdirSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import type { Socket, Server as SocketServer } from 'socket.io';
import { forgetWaiting, waitingFor } from '../records/chats.ts';
import { approveEvents } from '../records/events.ts';
import {
  bearerOf,
  formerMemberOf,
  isKnownDevice,
  isLoggedInElsewhere,
  isOpenSession,
  knowDevice,
  memberOfAccess,
  seedMembers,
  sessionOfAccess,
  takeSessionsOver,
} from '../records/members.ts';
import { seedPushes } from '../records/pushes.ts';
import { Control } from './control.ts';
import type { Endpoint, Family, OpenSocketEvent, SandboxMember } from './family.ts';

const REVIEWS_EVERY_MS = 5_000;

const TAKEN_OVER = { type: 'DuplicateLogin' };

const FAMILIES = join(import.meta.dirname, '../families');

async function loadFamilies(): Promise<Family[]> {
  const files = readdirSync(FAMILIES)
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .sort();
  return Promise.all(
    files.map(async (name) => {
      const { family }: { family?: Family } = await import(join(FAMILIES, name));
      if (!family) throw new Error(`sandbox/families/${name} exports no family, so nothing in it would answer`);
      return family;
    }),
  );
}

/** A phone may name its event as it likes, also like something that every object has. */
const handlerOf = <Handler>(handlers: Record<string, Handler> = {}, name: string): Handler | undefined =>
  Object.hasOwn(handlers, name) ? handlers[name] : undefined;

const tablesOf = (db: DatabaseSync): string =>
  db
    .prepare("SELECT sql FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%' ORDER BY name")
    .all()
    .map(({ sql }) => sql)
    .join();

/** The state behind the local server: one database, the families that answer, the open sockets. */
export class Sandbox {
  db: DatabaseSync;
  readonly control = new Control();
  readonly endpoints: Endpoint[];
  private sockets?: SocketServer;
  /** What others will hear of the work that is being done. */
  private news?: (() => void)[];
  private readonly families: Family[];
  private readonly file: string;

  constructor(families: Family[], folder?: string) {
    this.families = families;
    this.endpoints = families.flatMap((family) => family.endpoints);
    this.file = folder ? join(folder, 'sandbox.sqlite') : ':memory:';
    this.db = this.openDatabase();
  }

  static async open(folder?: string): Promise<Sandbox> {
    return new Sandbox(await loadFamilies(), folder);
  }

  reset(): void {
    const tables = this.db.prepare("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'");
    for (const { name } of tables.all()) this.db.exec(`DROP TABLE "${name}"`);
    this.seed(this.db);
    this.control.clear();
    this.sockets?.disconnectSockets();
  }

  /**
   * Writes all that the work does, or nothing. Others hear of it only once it counts. Work that waits for something would
   * hold what others write meanwhile: whatever it has written by then is taken back, and it goes on as work of its own.
   */
  wholly<Done>(work: () => Done): Done {
    const { db } = this;
    let news: (() => void)[] = [];
    db.exec('BEGIN');
    this.news = [];
    try {
      const done = work();
      if (!(done instanceof Promise)) {
        db.exec('COMMIT');
        news = this.news;
      }
      return done;
    } finally {
      if (db.isTransaction) db.exec('ROLLBACK');
      this.news = undefined;
      for (const tell of news) tell();
    }
  }

  private onceItCounts(tell: () => void): void {
    if (this.news) this.news.push(tell);
    else tell();
  }

  /** Drops all connections without a closing message, as a bad network does. */
  cutConnections(): void {
    for (const socket of this.sockets?.sockets.sockets.values() ?? []) socket.conn.close();
  }

  /** The phones call again by themselves, and learn then that they have to log in. */
  hangUp = (): void =>
    this.onceItCounts(() => {
      for (const { data, conn } of this.sockets?.sockets.sockets.values() ?? [])
        if (data.member && !isOpenSession(this.db, data.session)) conn.close();
    });

  private socketsOf(memberId: number): Socket[] {
    const ids = this.sockets?.sockets.adapter.rooms.get(String(memberId)) ?? [];
    return [...ids].flatMap((id) => this.sockets?.sockets.sockets.get(id) ?? []);
  }

  /** Sends a record to every open socket of a member; false when none is connected. */
  push(memberId: number, record: Record<string, unknown>): boolean {
    this.sockets?.to(String(memberId)).emit('RecvData', record);
    return this.socketsOf(memberId).length > 0;
  }

  deliver = (memberId: number): void =>
    this.onceItCounts(() => {
      for (const socket of this.socketsOf(memberId)) {
        if (socket.data.delivered === undefined) continue;
        for (const { id, record } of waitingFor(this.db, memberId, socket.data.delivered)) {
          socket.data.delivered = id;
          socket.emit('RecvData', record, () => forgetWaiting(this.db, id));
        }
      }
    });

  /** Opens what has waited for its review since before this time, and tells its owners. */
  approve(registeredBefore?: number): number {
    const approved = this.wholly(() => approveEvents(this.db, registeredBefore));
    for (const { data } of this.sockets?.sockets.sockets.values() ?? [])
      if (data.member) this.deliver(data.member.mb_id);
    return approved;
  }

  listen(sockets: SocketServer): void {
    this.sockets = sockets;
    setInterval(() => this.approve(), REVIEWS_EVERY_MS).unref();
    sockets.use((socket, next) => {
      const token = bearerOf(socket.handshake.headers);
      socket.data.member = memberOfAccess(this.db, token);
      socket.data.session = sessionOfAccess(this.db, token);
      socket.data.isTaken = formerMemberOf(this.db, token) !== undefined;
      next(token && !socket.data.member && !socket.data.isTaken ? new Error('UNAUTHORIZED') : undefined);
    });
    sockets.on('connection', (socket) => this.serveSocket(socket));
  }

  private serveSocket(socket: Socket): void {
    const { data } = socket;
    const everywhere = String(data.member?.mb_id);
    // A device may have several lines: another tab that hasn't heard of a new login yet, or one that broke unnoticed.
    const device = `device ${socket.handshake.auth.device ?? socket.id}`;
    const here = [`session ${data.session}`, device];
    if (data.member) {
      void socket.join([everywhere, ...here]);
      this.wholly(() => knowDevice(this.db, data.member.mb_id, device, data.session));
    }
    // It was asleep while its member logged in elsewhere. Refused, it would renew its tokens and never learn of that.
    if (data.isTaken) socket.emit('RecvData', TAKEN_OVER);
    socket.onAny((name: string, payload: unknown) => {
      const member: SandboxMember | undefined = data.member;
      const record = payload && typeof payload === 'object' ? (payload as Record<string, unknown>) : {};
      this.control.note(`socket:${name}`, record, Boolean(member));
      const event: OpenSocketEvent = {
        name,
        payload: record,
        db: this.db,
        answer: (answer) => this.onceItCounts(() => socket.emit('RecvData', answer)),
        isElsewhere: (id) => isKnownDevice(this.db, id, device) && isLoggedInElsewhere(this.db, id, device),
      };
      const dismissOthers = () => {
        if (!member) return;
        takeSessionsOver(this.db, member.mb_id, device, data.session);
        this.onceItCounts(() => {
          for (const other of this.socketsOf(member.mb_id)) {
            if (here.some((room) => other.rooms.has(room))) continue;
            other.emit('RecvData', TAKEN_OVER);
            void other.leave(everywhere);
            // What it still sends, such as its logout, doesn't speak for the member.
            other.data.member = undefined;
          }
        });
      };
      const startDelivery = () => {
        this.onceItCounts(() => {
          data.delivered ??= 0;
        });
        if (member) this.deliver(member.mb_id);
      };
      const { deliver, hangUp } = this;
      const own = member && { memberId: member.mb_id, dismissOthers, startDelivery, deliver, hangUp };
      try {
        this.wholly(() => {
          for (const family of this.families) {
            handlerOf(family.openSocket, name)?.(event);
            if (own) handlerOf(family.socket, name)?.({ ...event, ...own });
          }
        });
      } catch (error) {
        // Anybody can send anything here.
        console.warn(`[socket] unreadable ${name}`, error);
      }
    });
  }

  private openDatabase(): DatabaseSync {
    const fresh = new DatabaseSync(':memory:');
    this.seed(fresh);
    if (this.file === ':memory:') return fresh;
    const kept = new DatabaseSync(this.file);
    if (tablesOf(kept) === tablesOf(fresh)) return kept;
    if (tablesOf(kept) !== '') {
      kept.close();
      renameSync(this.file, `${this.file}.old`);
      console.log(
        `The data in ${this.file} is of an older server. It is kept beside it as .old, and a new town begins.`,
      );
      return this.openDatabase();
    }
    this.seed(kept);
    return kept;
  }

  private seed(db: DatabaseSync): void {
    db.exec('BEGIN');
    seedMembers(db);
    seedPushes(db);
    for (const family of this.families) family.seed?.(db);
    db.exec('COMMIT');
  }
}
