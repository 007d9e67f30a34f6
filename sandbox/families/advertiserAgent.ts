/*
 * Keeps, for each member, the conversation with an agent and the one campaign that grows out of
 * it. Messages are replaced, appended or just read through a single endpoint. What is learnt of
 * the campaign is merged into its stored context, and the status follows from how complete that
 * is. Approval is a separate call that only a complete campaign can pass.
 */
import type { AgentCampaignContext, AgentMessage } from '../../src/core/wire/rest/advertiserAgent.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';

/**
 * Null and arrays are objects to `typeof` too, so both are ruled out by name.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Takes one message or a list. Entries with an unknown role or without text are dropped silently.
 */
const messagesIn = (value: unknown): AgentMessage[] =>
  (Array.isArray(value) ? value : [value]).filter(isRecord).flatMap(({ role, text }) => {
    const isKnown = role === 'agent' || role === 'user';
    return isKnown && sentText(text) ? [{ role, text: sentText(text) }] : [];
  });

/** A campaign waits for its advertiser once this much is known of it. */
const isComplete = ({ companyName, location, category, event }: AgentCampaignContext) =>
  Boolean(companyName && location && category && event?.title);

export const family: Family = {
  seed: (db) =>
    db.exec(`
      CREATE TABLE agent_message (id INTEGER PRIMARY KEY, mb_id INTEGER, role TEXT, text TEXT);
      CREATE TABLE agent_campaign (id INTEGER PRIMARY KEY, mb_id INTEGER UNIQUE, context TEXT, status TEXT);
    `),
  endpoints: [
    post('ai/assist/register', ({ body, db, member }) => {
      const owner = member?.mb_id ?? 0;
      // A session is named by its member's own id, so nobody reads another's conversation.
      if (sentText(body.sessionId) !== String(owner)) return refuse(403, { memoryMode: 'none' });
      if (body.action === 'set') db.prepare('DELETE FROM agent_message WHERE mb_id = ?').run(owner);
      const add = db.prepare('INSERT INTO agent_message (mb_id, role, text) VALUES (?, ?, ?)');
      // 'set' starts over with the whole `context`, 'get' adds nothing, and any other action
      // appends `message`.
      const news = body.action === 'get' ? [] : messagesIn(body.action === 'set' ? body.context : body.message);
      for (const { role, text } of news) add.run(owner, role, text);
      const kept = db.prepare('SELECT role, text FROM agent_message WHERE mb_id = ? ORDER BY id').all(owner);
      return ok({ context: messagesIn(kept), memoryMode: 'database' });
    }),
    post('campaign/context', ({ body, db, member }) => {
      const owner = member?.mb_id ?? 0;
      const news = isRecord(body.context) ? body.context : {};
      const row = db.prepare('SELECT context FROM agent_campaign WHERE mb_id = ?').get(owner);
      const known: AgentCampaignContext = row ? JSON.parse(String(row.context)) : {};
      // Merged on its own, since the spread below would replace the stored event as a whole: a
      // known title would be lost when only another field of the event arrives.
      const event = { ...known.event, ...(isRecord(news.event) ? news.event : {}) };
      const context: AgentCampaignContext = { ...known, ...news, event };
      // Worked out anew at each write, so a change to an approved campaign sends it back to
      // 'pending_review'.
      const status = isComplete(context) ? 'pending_review' : 'collecting';
      db.prepare(
        `INSERT INTO agent_campaign (mb_id, context, status) VALUES (?, ?, ?)
         ON CONFLICT (mb_id) DO UPDATE SET context = excluded.context, status = excluded.status`,
      ).run(owner, JSON.stringify(context), status);
      return ok({ ok: true });
    }),
    post('campaign/latest', ({ db, member }) => {
      const row = db.prepare('SELECT id, status FROM agent_campaign WHERE mb_id = ?').get(member?.mb_id ?? 0);
      return ok(row ? { campaignId: Number(row.id), status: String(row.status) } : {});
    }),
    post('campaign/status', ({ body, db, member }) => {
      // The condition on the status is part of the update, so a second approval changes no row and
      // gets a 404.
      const { changes } = db
        .prepare(
          "UPDATE agent_campaign SET status = 'approved' WHERE id = ? AND mb_id = ? AND status = 'pending_review'",
        )
        .run(sentText(body.campaignId), member?.mb_id ?? 0);
      return changes === 1 ? ok({ ok: true }) : refuse(404, { ok: false });
    }),
  ],
};
