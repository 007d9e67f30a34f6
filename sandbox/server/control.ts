import type { ServerResponse } from 'node:http';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { waitingFor } from '../records/chats.ts';
import { memberByPhone, pointsOf, userInfoOf } from '../records/members.ts';
import { pushesOf } from '../records/pushes.ts';
import type { Sandbox } from './sandbox.ts';

interface ForcedAnswer {
  times: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  drop?: 'before' | 'after';
  /** Called when the question has come, with what will carry the answer; that waits for what it returns. */
  hold?: (reply: ServerResponse) => Promise<void>;
}

const SECRET = /password|token|secret|otp|pin$/i;
/** Longer than anything that a member types: a picture. */
const LONGEST_TEXT = 20_000;

/** As it came, but for secrets at its top and for pictures anywhere, of which a few dozen would fill the memory. */
function noteOf(body: Record<string, unknown>): Record<string, unknown> {
  const open = Object.fromEntries(Object.entries(body).filter(([name]) => !SECRET.test(name)));
  return JSON.parse(
    JSON.stringify(open, (_name, value) =>
      typeof value === 'string' && value.length > LONGEST_TEXT ? `(${value.length} letters)` : value,
    ),
  );
}

/** What the tests decide about the next answers, and what the client asked so far. */
export class Control {
  /** Only for whoever can ask for them. */
  keepsCalls = false;
  private forced = new Map<string, ForcedAnswer[]>();
  private calls: { path: string; at: number; body: Record<string, unknown>; authorized: boolean }[] = [];

  clear(): void {
    this.forced.clear();
    this.calls = [];
  }

  force(path: string, answer: ForcedAnswer): void {
    this.forced.set(path, [...(this.forced.get(path) ?? []), answer]);
  }

  next(path: string): ForcedAnswer | undefined {
    const queue = this.forced.get(path);
    const answer = queue?.[0];
    if (queue && answer && --answer.times <= 0) queue.shift();
    return answer;
  }

  note(path: string, body: Record<string, unknown>, authorized: boolean): void {
    if (this.keepsCalls) this.calls.push({ path, at: Date.now(), body: noteOf(body), authorized });
  }

  list(path?: string) {
    return path ? this.calls.filter((call) => call.path === path) : this.calls;
  }
}

export function addControlRoutes(app: FastifyInstance, sandbox: Sandbox): void {
  sandbox.control.keepsCalls = true;
  const text = (value: unknown) => (typeof value === 'string' ? value : '');
  const memberOr404 = (phone: unknown, reply: FastifyReply) => {
    const member = memberByPhone(sandbox.db, text(phone));
    if (!member) reply.code(404).send({ message: 'no such member' });
    return member;
  };

  app.post('/sandbox/reset', () => {
    sandbox.reset();
    return { ok: true };
  });
  app.post('/sandbox/answer', (request) => {
    const { path, times, ...answer } = request.body as ForcedAnswer & { path: string };
    sandbox.control.force(path, { ...answer, times: times ?? 1 });
    return { ok: true };
  });
  app.get('/sandbox/calls', (request) => sandbox.control.list((request.query as { path?: string }).path));
  app.post('/sandbox/expire', (request, reply) => {
    const { phone, token } = request.body as { phone: string; token: 'access' | 'refresh' };
    const member = memberOr404(phone, reply);
    if (!member) return reply;
    const column = token === 'refresh' ? 'refresh_until = 0, access_until = 0' : 'access_until = 0';
    sandbox.db.prepare(`UPDATE session SET ${column} WHERE mb_id = ?`).run(member.mb_id);
    return { ok: true };
  });
  app.post('/sandbox/send', (request, reply) => {
    const { phone, record } = request.body as { phone: string; record: Record<string, unknown> };
    const member = memberOr404(phone, reply);
    return member ? { ok: sandbox.push(member.mb_id, record) } : reply;
  });
  app.get('/sandbox/waiting', (request, reply) => {
    const member = memberOr404((request.query as { phone?: string }).phone, reply);
    return member ? waitingFor(sandbox.db, member.mb_id, 0).map(({ record }) => record) : reply;
  });
  app.post('/sandbox/approve', () => ({ approved: sandbox.approve(Date.now()) }));
  app.post('/sandbox/cut', () => {
    sandbox.cutConnections();
    return { ok: true };
  });
  app.get('/sandbox/member', (request, reply) => {
    const member = memberOr404((request.query as { phone?: string }).phone, reply);
    return member ? { ...userInfoOf(sandbox.db, member.mb_id), points: pointsOf(sandbox.db, member.mb_id) } : reply;
  });
  app.get('/sandbox/pushes', (request, reply) => {
    const member = memberOr404((request.query as { phone?: string }).phone, reply);
    return member ? pushesOf(sandbox.db, member.mb_id) : reply;
  });
}
