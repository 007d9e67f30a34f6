/*
 * Sends one text from a member to several friends and records for each recipient whether it was
 * stored or blocked. Eligibility and sending both ask mayReach, so the forecast follows the same
 * rules as a real campaign. A stored message is also put into a private room of the two members
 * and delivered like other chat. The broadcast table stops repeated batches, answers the sender's
 * question about their status and fills the recipient's inbox.
 */
import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { toChatTime } from '../../src/core/values/dates.ts';
import { isRow } from '../../src/core/values/read.ts';
import { agreeToNews } from '../records/accounts.ts';
import { advertiserOf, type ShopRecord } from '../records/advertisers.ts';
import { friendsOf, hasBlocked, keepFor, openRoom, roomOf } from '../records/chats.ts';
import { eventsOf } from '../records/events.ts';
import { type Family, myId, ok, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';

/** Customers of the bakery who want to hear its news. All others have to say so first. */
const AGREED = [1001, 1202];

/** The law wants every advertisement to begin with it, and so it is one whatever its sender calls it. */
const ADVERTISEMENT = '(광고)';

type Status = 'stored' | 'blocked';

/**
 * Anything but an array counts as an empty list, and entries without text are dropped before they
 * can be turned into member ids.
 */
const listOf = (value: unknown): string[] => (Array.isArray(value) ? value.map(sentText).filter(Boolean) : []);

const hasAgreed = (db: DatabaseSync, memberId: number) =>
  Boolean(db.prepare('SELECT 1 FROM broadcast_consent WHERE mb_id = ?').get(memberId));

const isAdvertiser = (db: DatabaseSync, memberId: number) => advertiserOf(db, memberId)?.status === 'approved';

const hasLiveEvent = (db: DatabaseSync, memberId: number) =>
  eventsOf(db, memberId).some(({ state }) => state === 'run');

const isFriend = (db: DatabaseSync, senderId: number, recipientId: number) =>
  friendsOf(db, senderId, 'friend', 'favourite').some(({ mb_id }) => mb_id === recipientId);

/** Only friends get a message, and advertisements only those among them who want some. */
function mayReach(db: DatabaseSync, senderId: number, recipientId: number, isCampaign: boolean): boolean {
  // The two lookups run in opposite directions: the recipient must be on the sender's list of
  // friends, and the sender must not be blocked by the recipient.
  if (!isFriend(db, senderId, recipientId) || hasBlocked(db, recipientId, senderId)) return false;
  return !isCampaign || (isAdvertiser(db, senderId) && hasAgreed(db, recipientId));
}

/** It arrives in the room that the two share, on the phones of both: a shop's customers know it by its name alone. */
function bring({ db, deliver }: SandboxRequest, senderId: number, recipientId: number, text: string): void {
  const members = [senderId, recipientId];
  // A sender without a shop parses '{}', which leaves `name` undefined and skips the search for a
  // customer's room below.
  const { name }: ShopRecord = JSON.parse(advertiserOf(db, senderId)?.shop ?? '{}');
  // The room that belongs to the shop's name wins over an ordinary private one. If neither exists,
  // an ordinary one is opened, without the shop's name.
  const asCustomer = name && roomOf(db, 'private', members, { tellerId: senderId, name });
  const known = asCustomer || roomOf(db, 'private', members);
  const topic = known ?? randomUUID();
  if (!known) openRoom(db, topic, 'private', members);
  const at = Date.now();
  // Built once, outside the loop, so that both members keep the same chatId and time for it.
  const message = {
    topic,
    chatting: text,
    sendId: senderId,
    time: toChatTime(at),
    mirvoInfo: {},
    chatId: randomUUID(),
  };
  for (const id of members) {
    // `deliver` is told only whose phone to serve, so the record has to be kept before.
    keepFor(db, id, { type: 'RecvChat', ...message });
    deliver(id);
  }
}

export const family: Family = {
  seed(db) {
    // The sender is part of the key, so two members may happen to use the same request id without
    // getting in each other's way.
    db.exec(`
      CREATE TABLE broadcast_consent (mb_id INTEGER PRIMARY KEY);
      CREATE TABLE broadcast (request_id TEXT, sender_id INTEGER, recipient_id INTEGER, status TEXT, body TEXT,
        PRIMARY KEY (request_id, sender_id, recipient_id));
    `);
    for (const id of AGREED) agreeToNews(db, id);
  },
  endpoints: [
    post('chat/broadcast/eligibility', (request) => {
      const { db, body } = request;
      const recipients = listOf(body.recipientIds);
      // `true` asks by the rules for advertisements, which also need an approved advertiser and
      // the recipient's consent.
      const eligible = recipients.filter((id) => mayReach(db, myId(request), Number(id), true));
      // receiveConsentVerified leaves out blocks and the sender's approval, so it can be true
      // while eligibleRecipientIds is empty. It is also true for an empty list, as `every` finds
      // nothing against it.
      return ok({
        ok: true,
        requestId: sentText(body.requestId),
        advertiserVerified: isAdvertiser(db, myId(request)),
        receiveConsentVerified: recipients
          .map(Number)
          .every((id) => isFriend(db, myId(request), id) && hasAgreed(db, id)),
        sourceVerified: hasLiveEvent(db, myId(request)),
        eligibleRecipientIds: eligible,
      });
    }),
    post('chat/broadcast/send', (request) => {
      const { db, body } = request;
      const [requestId, text] = [sentText(body.requestId), sentText(body.body)];
      if (!requestId || !text || body.consent !== true) return refuse(400, { ok: false });
      const isCampaign = isRow(body.campaign) || text.trimStart().startsWith(ADVERTISEMENT);
      const find = db.prepare('SELECT 1 FROM broadcast WHERE request_id = ? AND sender_id = ? AND recipient_id = ?');
      // An id named twice in one batch is caught too, since its first turn has already inserted
      // the row that `find` looks for.
      for (const id of listOf(body.recipientIds).map(Number)) {
        // A batch that comes again is the same one: nobody gets the message twice.
        if (find.get(requestId, myId(request), id)) continue;
        // The first outcome stands: a recipient recorded as blocked stays so for this request id,
        // even if they agree to advertisements afterwards. Only a new id tries again.
        const status: Status = mayReach(db, myId(request), id, isCampaign) ? 'stored' : 'blocked';
        db.prepare('INSERT INTO broadcast VALUES (?, ?, ?, ?, ?)').run(requestId, myId(request), id, status, text);
        if (status === 'stored') bring(request, myId(request), id, text);
      }
      return ok({ ok: true });
    }),
    post('chat/broadcast/status', (request) => {
      const requestId = sentText(request.body.requestId);
      const results = request.db
        .prepare('SELECT recipient_id AS recipientId, status FROM broadcast WHERE request_id = ? AND sender_id = ?')
        .all(requestId, myId(request));
      return ok({ ok: true, requestId, results });
    }),
    post('chat/broadcast/consent', (request) => {
      if (request.body.receiveConsent !== true) return refuse(400, { ok: false });
      agreeToNews(request.db, myId(request));
      return ok({ ok: true, receiveConsent: hasAgreed(request.db, myId(request)) });
    }),
    post('chat/broadcast/inbox', (request) => {
      // The rowid serves as the message's id and puts the latest first. Blocked rows stay out, so
      // a recipient never learns here of what was held back.
      const rows = request.db
        .prepare("SELECT rowid, body FROM broadcast WHERE recipient_id = ? AND status = 'stored' ORDER BY rowid DESC")
        .all(myId(request));
      return ok({ messages: rows.map(({ rowid, body }) => ({ messageId: String(rowid), body: String(body) })) });
    }),
  ],
};
