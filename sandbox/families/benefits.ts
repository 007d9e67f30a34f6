/*
 * Lets members take part in partner campaigns and earn points for them. A participation request
 * stores a 'joined' row in partner_visit and answers with a landing page; a later confirmation
 * adds the points and turns that row into 'paid'. Confirming therefore works only after taking
 * part. The table holds one row for a member and campaign, and its state decides how a repeated
 * request is answered.
 */
import type { DatabaseSync } from 'node:sqlite';
import { PICTURES } from '../records/events.ts';
import { addPoints } from '../records/members.ts';
import { type Family, ok, openFile, post, refuse } from '../server/family.ts';
import { PARTNER_CAMPAIGNS, type PartnerCampaign } from '../town/partnerCampaigns.ts';

/**
 * Ids come as text from a path or in whatever form the body has. What Number() can't read becomes
 * NaN, which equals nothing, so no campaign is found.
 */
const campaignOf = (id: unknown) => PARTNER_CAMPAIGNS.find((campaign) => campaign.id === Number(id));

const stateOf = (db: DatabaseSync, memberId: number, id: number) =>
  db.prepare('SELECT state FROM partner_visit WHERE mb_id = ? AND campaign = ?').get(memberId, id)?.state;

/**
 * REPLACE matters here: 'paid' has the same primary key as the 'joined' row before it, and a plain
 * INSERT would fail.
 */
const note = (db: DatabaseSync, memberId: number, id: number, state: 'joined' | 'paid') =>
  db.prepare('INSERT OR REPLACE INTO partner_visit VALUES (?, ?, ?)').run(memberId, id, state);

const landingOf = ({ id }: PartnerCampaign, origin: string) => `${origin}/partners/${id}`;

/** Pays each member once. A repeated request gets the same answer, because the first one may have got lost. */
function pay(db: DatabaseSync, memberId: number, campaign: PartnerCampaign | undefined): boolean {
  // Either state passes, so a repeat after 'paid' reaches addPoints again with the same `partner-`
  // key and returns true as well. Paying only once rests on what addPoints does with that key.
  if (!campaign || !stateOf(db, memberId, campaign.id)) return false;
  // Four fifths of the price, rounded up to a whole point: a price of 99 gives 396 / 5 = 79.2, and
  // so 80 points.
  addPoints(db, memberId, Math.ceil((campaign.price * 4) / 5), campaign.name, `partner-${campaign.id}`);
  note(db, memberId, campaign.id, 'paid');
  return true;
}

export const family: Family = {
  seed: (db) =>
    db.exec('CREATE TABLE partner_visit (mb_id INTEGER, campaign INTEGER, state TEXT, PRIMARY KEY (mb_id, campaign))'),
  endpoints: [
    post('loadViewBenefitList', ({ origin }) => {
      const pageList = PARTNER_CAMPAIGNS.map(({ id, bm, price, name, picture, join, reward, joined }) => {
        const ctv = [1, 2, 3].map((view) => ({ url: `${origin}/${PICTURES}/event${picture}_${view}.svg` }));
        return {
          campid: id,
          ctvid: id * 10,
          ...{ bm, price, name, ctv, joindesc: join, rewarddesc: reward, participantCount: joined },
          iconurl: ctv[0]?.url,
        };
      });
      return ok({ pageList });
    }),
    post('requestParticipationBenefit', ({ body, db, member, origin }) => {
      const [campaign, memberId] = [campaignOf(body.campId), member?.mb_id ?? 0];
      if (!campaign) return refuse(404, { message: '없는 캠페인입니다.' });
      const state = stateOf(db, memberId, campaign.id);
      if (state) {
        // A repeated request still finds the page, because the first answer may have got lost.
        const landing = state === 'joined' && { lurl: landingOf(campaign, origin) };
        // Spreading `false` adds nothing, so once the state is 'paid' the answer has no lurl.
        return ok({ data: { result: 409, errmsg: '중복 참여', ...landing } });
      }
      // This comes after the look at earlier visits, so a member who joined before the campaign
      // filled up still gets the page.
      if (campaign.isFull) return ok({ data: { result: 403, errmsg: '오늘 참여 인원이 모두 찼습니다.' } });
      note(db, memberId, campaign.id, 'joined');
      return ok({ data: { result: 200, lurl: landingOf(campaign, origin) } });
    }),
    post('confirmParticipationBenefit', ({ body, db, member }) =>
      pay(db, member?.mb_id ?? 0, campaignOf(body.campId)) ? ok({}) : refuse(409, { message: '참여 기록이 없습니다.' }),
    ),
    post('confirmInstallationBenefit', ({ body, db, member }) =>
      pay(db, member?.mb_id ?? 0, campaignOf(body.campId)) ? ok({ result: 200 }) : ok({ result: 409 }),
    ),
    openFile('partners/:id', ({ params }) => {
      const campaign = campaignOf(params.id);
      if (!campaign) return refuse(404, {});
      const body = `<!doctype html><html lang="ko"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
        <title>${campaign.name}</title><style>body{margin:3rem 1.5rem;font:1.1rem/1.7 sans-serif;word-break:keep-all}</style>
        <h1>${campaign.name}</h1><p>참여해 주셔서 고맙습니다. 퀼로라로 돌아가 포인트를 적립하세요.</p></html>`;
      return { status: 200, type: 'text/html; charset=utf-8', body };
    }),
  ],
};
