import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type DatabaseSync, StatementSync } from 'node:sqlite';
import { mock, test } from 'node:test';
import { io } from 'socket.io-client';
import { paymentsOf, takePayment } from '../sandbox/records/payments.ts';
import { Sandbox } from '../sandbox/server/sandbox.ts';
import { startServer } from '../sandbox/server/server.ts';
import { askingAt, EVENT, formOf } from './asking.ts';
import { ADVERTISER, FRIEND, MEMBER, untilTrue } from './world.ts';

const ROOM = 'room-haneul-bada';

/** Differs as soon as the server knows anything else than before. */
function markOf(db: DatabaseSync): string {
  const tables = db.prepare("SELECT name FROM sqlite_master WHERE type = 'table'").all();
  const rows = tables.map(({ name }) => db.prepare(`SELECT * FROM "${name}"`).all());
  return createHash('sha256').update(JSON.stringify(rows)).digest('hex');
}

/** Lets the server write so many times, and then no more. */
function breakAfter(writes: number) {
  const run = StatementSync.prototype.run;
  let left = writes;
  return mock.method(StatementSync.prototype, 'run', function (this: StatementSync, ...values: Parameters<typeof run>) {
    left -= 1;
    if (left < 0) throw new Error('the disk is full');
    return run.apply(this, values);
  });
}

test('a request that breaks off leaves nothing behind, wherever it does, and nobody hears of it', async (context) => {
  const server = await startServer({ port: 0 });
  const { url, sandbox } = server;
  const { db } = sandbox;
  const { logIn } = askingAt(() => url);
  const [member, owner, friend] = [await logIn(MEMBER), await logIn(ADVERTISER), await logIn(FRIEND)];
  const sockets = [member, friend, owner].map(({ accessToken }) => {
    const socket = io(url, { forceNew: true, extraHeaders: { authorization: `Bearer ${accessToken}` } });
    const heard: { type: string; chatId?: string }[] = [];
    socket.on('RecvData', (record) => heard.push(record));
    socket.emit('Login', {});
    return { socket, heard };
  });
  context.after(async () => {
    for (const { socket } of sockets) socket.disconnect();
    await server.close();
  });
  const [mine, theirs] = sockets as [(typeof sockets)[0], (typeof sockets)[0]];
  await untilTrue(async () => sockets.every(({ heard }) => heard.some(({ type }) => type === 'SuccessLogin')));

  const gift = { topic: ROOM, chatId: 'gift', chatting: '힘내!', mirvoInfo: { ad_mirvo: 'heart' } };
  for (let writes = 0; ; writes += 1) {
    const before = markOf(db);
    const broken = breakAfter(writes);
    mock.method(console, 'warn', () => {});
    mine.socket.emit('SendChat', gift);
    // Answered in their order, and without a write.
    mine.socket.emit('isDuplicateLogin', { myId: 1001 });
    await untilTrue(async () => mine.heard.at(-1)?.type === 'DuplicateCheck');
    broken.mock.restore();
    if (theirs.heard.some(({ chatId }) => chatId === 'gift')) break;
    assert.equal(markOf(db), before, `a message after ${writes} writes`);
    mine.heard.length = 0;
  }

  const impUid = takePayment(db, 1003, 50_000, 'card');
  const ownerConfirmedFields = { addToKioskMenu: true, subject: '소금빵', price: 3000 };
  const form = formOf('CSRegistEvent', { ...EVENT, traceId: 'one', isSetLogo: true, ownerConfirmedFields });
  const requests = [
    ['cpsr', { mirvoInfo: { ad_mirvo: 'heart' }, type: 'CPS' }, member],
    ['checkPayment', { impUid, balance: 50_000 }, owner],
    ['registEvent', form, owner],
    ['withdrawPoint', { requestId: 'one', point: 320 }, friend],
    ['withdrawal', {}, member],
  ] as const;
  const complaints = mock.method(console, 'error', () => {});
  for (const [path, body, asking] of requests) {
    for (let writes = 0; ; writes += 1) {
      const before = markOf(db);
      const broken = breakAfter(writes);
      const { status } = await asking.ask(path, body);
      broken.mock.restore();
      if (status === 200) break;
      assert.deepEqual([status, markOf(db) === before], [500, true], `${path} after ${writes} writes`);
    }
  }
  complaints.mock.restore();
});

/** A server that ends in the midst of confirming a payment: its package is credited, and the payment still open. */
const MORTAL = `
  const { startServer } = await import('./sandbox/server/server.ts');
  const { url, sandbox } = await startServer({ port: 0, folder: process.argv[1] });
  sandbox.db.function('die', () => process.kill(process.pid, 'SIGKILL'));
  sandbox.db.exec("CREATE TEMP TRIGGER dies BEFORE INSERT ON payment WHEN NEW.status = 'paid' BEGIN SELECT die(); END");
  console.log(url);
`;

test('a payment is credited once by a server that was killed while it did so', async (context) => {
  const folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
  context.after(() => rmSync(folder, { recursive: true }));
  const rewardsIn = (db: DatabaseSync) =>
    Number(db.prepare('SELECT total_reward FROM advertiser WHERE mb_id = 1003').get()?.total_reward);
  const first = await Sandbox.open(folder);
  const before = rewardsIn(first.db);
  const impUid = takePayment(first.db, 1003, 50_000, 'card');
  first.db.close();

  const mortal = spawn(process.execPath, ['--input-type=module', '-e', MORTAL, folder], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = once(mortal, 'exit');
  const url = String((await once(mortal.stdout, 'data'))[0]).trim();
  const owner = await askingAt(() => url).logIn(ADVERTISER);
  await assert.rejects(owner.ask('checkPayment', { impUid, balance: 50_000 }));
  assert.deepEqual(await ended, [null, 'SIGKILL']);

  const { db } = await Sandbox.open(folder);
  assert.equal(rewardsIn(db), before);
  assert.equal(paymentsOf(db, 1003)[0]?.status, 'paid');
  const credited = rewardsIn(db);
  paymentsOf(db, 1003);
  assert.deepEqual([credited > before, rewardsIn(db)], [true, credited]);
  db.close();
});
