import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import type { Server as SocketServer } from 'socket.io';
import { Control } from './control.ts';
import type { Endpoint, Family } from './family.ts';
import { memberOfAccess, seedMembers } from './members.ts';

const FAMILIES = join(import.meta.dirname, 'families');

async function loadFamilies(): Promise<Family[]> {
  const files = readdirSync(FAMILIES)
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .sort();
  const modules = await Promise.all(files.map((name) => import(join(FAMILIES, name)) as Promise<{ family?: Family }>));
  return modules.flatMap((module) => module.family ?? []);
}

/** The state behind the local server: one database, the families that answer, the open sockets. */
export class Sandbox {
  db: DatabaseSync;
  readonly control = new Control();
  readonly endpoints: Endpoint[];
  private sockets?: SocketServer;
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

  push = (memberId: number, record: Record<string, unknown>): boolean => {
    const room = this.sockets?.sockets.adapter.rooms.get(String(memberId));
    this.sockets?.to(String(memberId)).emit('RecvData', record);
    return Boolean(room?.size);
  };

  listen(sockets: SocketServer): void {
    this.sockets = sockets;
    sockets.on('connection', (socket) => {
      const header = socket.handshake.headers.authorization ?? String(socket.handshake.auth.authorization ?? '');
      const member = memberOfAccess(this.db, header.replace(/^bearer\s+/i, ''));
      if (member) socket.join(String(member.mb_id));
      socket.onAny((name: string, payload: unknown) => {
        const record = payload && typeof payload === 'object' ? (payload as Record<string, unknown>) : {};
        this.control.note(`socket:${name}`, record, Boolean(member));
        if (!member) return;
        for (const family of this.families) {
          family.socket?.[name]?.({ memberId: member.mb_id, name, payload: record, db: this.db, push: this.push });
        }
      });
    });
  }

  private openDatabase(): DatabaseSync {
    const db = new DatabaseSync(this.file);
    const filled = db.prepare("SELECT 1 FROM sqlite_master WHERE name = 'member'").get();
    if (!filled) this.seed(db);
    return db;
  }

  private seed(db: DatabaseSync): void {
    seedMembers(db);
    for (const family of this.families) family.seed?.(db);
  }
}
