/*
 * Plays the server's side of an advertiser's account: registering a shop, editing its profile and
 * logo, and telling how many rewards are left and what has been paid. The forms differ in their
 * field names, so `shopIn` and `changesIn` first bring them into one `ShopRecord`, which is kept
 * as JSON in the `shop` column. Reading goes the other way, either as stored or through
 * `profileOf`. Rewards are counted in participants and turned into money only in the answers. Most
 * handlers begin with `advertiserOf` and refuse a member who has no advertiser yet.
 */
import { ADVERTISER_COST_PER_PARTICIPANT, STARTER_PACKAGE } from '../../src/core/constants/adPackages.ts';
import { isRow, type Row, readList } from '../../src/core/values/read.ts';
import {
  advertiserOf,
  endTrial,
  registerAdvertiser,
  rewardsLeft,
  type ShopRecord,
  trialLeft,
} from '../records/advertisers.ts';
import { purchasesOf, SEEDED_REWARDS } from '../records/payments.ts';
import { pointOf } from '../records/places.ts';
import {
  type Family,
  myId,
  ok,
  openFile,
  post,
  recordIn,
  refuse,
  type SandboxFile,
  sentText,
} from '../server/family.ts';
import { BUSINESSES, type Business } from '../town/businesses.ts';

/**
 * Used both for the address that `loadAdvertiserInfo` hands out and for the route that serves the
 * picture, so the two can't drift apart.
 */
const LOGOS = 'uploads/logo';

/** What the tax office says of some numbers; it knows every other one. */
const BUSINESS_NUMBERS: Record<string, { verifyStatus: 'FAIL' | 'REVIEW'; message: string }> = {
  '1112233333': { verifyStatus: 'FAIL', message: '폐업한 사업자등록번호입니다.' },
  '2223344444': { verifyStatus: 'REVIEW', message: '국세청 응답이 늦어 등록 후 다시 확인합니다.' },
};

const KNOWN = { verifyStatus: 'PASS' as const, message: '국세청 등록정보와 일치합니다.' };

/**
 * Gives a seeded business the same shape that the forms produce, so that the endpoints need not
 * tell them apart. The key is `adress` in the stored record; a differently spelled one would not
 * be found again.
 */
function shopRecord({ owner, name, adress, detailAdress, latitude, longitude, phone }: Business): string {
  const coordinate = { latitude, longitude };
  return JSON.stringify({ name, adress, detailAdress, coordinate, ownerName: owner, phone });
}

/**
 * Fields that a form and the stored record call by the same name. The shop's name is not among
 * them, since forms send it as `businessName`.
 */
const SHOP_TEXTS = ['adress', 'detailAdress', 'homepageUrl', 'youtubeUrl1', 'youtubeUrl2', 'youtubeUrl3'] as const;

/** What a form says of the shop. A field that comes as null stays as it is. */
function changesIn({ businessName: name, coordinate, ...sent }: Record<string, unknown>): ShopRecord {
  // Pairs each stored key with what was sent for it, so that `businessName` ends up under `name`.
  const texts = [['name', name] as const, ...SHOP_TEXTS.map((field) => [field, sent[field]] as const)];
  const point = pointOf(coordinate);
  // Only what was sent gets a key, which lets the result be spread over a stored shop. An empty
  // text is kept and so clears its field: `{ businessName: ' A ', homepageUrl: '', adress: null }`
  // becomes `{ name: 'A', homepageUrl: '' }`. A coordinate that can't be read is left out, and the
  // old one survives the merge.
  return {
    ...Object.fromEntries(texts.flatMap(([field, value]) => (value == null ? [] : [[field, sentText(value).trim()]]))),
    ...(point && { coordinate: point }),
  };
}

/**
 * Undefined when no image came in the `logo` field; callers take that to mean that the present
 * logo stays.
 */
const logoIn = (files: SandboxFile[]) =>
  files.find(({ field, type }) => field === 'logo' && type.startsWith('image/'))?.bytes;

const NAMELESS = { ok: false, message: '상호명과 주소를 확인해 주세요.' };

/** The business that a registration names; null when its name or its address is missing. */
function shopIn(sent: unknown): ShopRecord | null {
  // Anything that is not a record is read as an empty one, so it ends in null like a form without
  // a name.
  const record: Row = isRow(sent) ? sent : {};
  const text = (field: string) => sentText(record[field]).trim();
  const [name, adress] = [text('businessName'), text('address')];
  const contact = { phone: text('phone'), email: text('email'), homepageUrl: text('homepage') };
  const point = pointOf(record.coordinate);
  // These keys are left out, not emptied, when the form has no `detailAddress` or no readable
  // point. The contact fields, in contrast, are set each time.
  const place = {
    ...('detailAddress' in record && { detailAdress: text('detailAddress') }),
    ...(point && { coordinate: point }),
  };
  return name && adress ? { name, adress, ownerName: text('ownerName'), ...contact, ...place } : null;
}

/** The same shop, in the words of the owner's profile. */
const profileOf = ({ name, adress, detailAdress = '', homepageUrl = '', coordinate }: ShopRecord) => ({
  ...{ businessName: name, address: adress, detailAddress: detailAdress },
  ...{ homepage: homepageUrl, coordinate },
});

/** How far an advertiser is, by all that they have paid. */
const STAGES = [
  { from: 0, name: '무료 체험' },
  { from: 1000, name: '스타터' },
  { from: 5000, name: '본격 운영' },
  { from: 100_000, name: '지역 집중 홍보' },
];

/**
 * Relies on `STAGES` rising by `from`: the last one reached is current and the first one above is
 * next. With 1000 paid, the current stage is '스타터', the next is '본격 운영', and the hint names
 * 5,000원. From 100,000 on there is no next stage, so `funnelNext` and `funnelHint` are undefined
 * and vanish from the JSON.
 */
function funnelAt(paid: number) {
  const next = STAGES.find(({ from }) => from > paid);
  return {
    funnelCurrent: STAGES.findLast(({ from }) => from <= paid)?.name,
    funnelNext: next?.name,
    funnelHint: next && `누적 ${next.from.toLocaleString('ko')}원을 결제하면 다음 단계로 올라가요.`,
  };
}

export const family: Family = {
  seed(db) {
    db.exec(`
      CREATE TABLE advertiser (
        id INTEGER PRIMARY KEY, mb_id INTEGER UNIQUE, status TEXT, total_reward INTEGER, used_reward INTEGER,
        logo BLOB, shop TEXT DEFAULT '{}'
      );
    `);
    // `mb_id` is unique, so an owner of several businesses keeps the first one inserted and the
    // others are ignored.
    const register = db.prepare(
      'INSERT OR IGNORE INTO advertiser (mb_id, status, total_reward, used_reward, shop) VALUES (?, ?, ?, ?, ?)',
    );
    for (const shop of Object.values<Business>(BUSINESSES)) {
      register.run(shop.ownerId, 'approved', SEEDED_REWARDS, 38, shopRecord(shop));
      endTrial(db, shop.ownerId);
    }
  },
  endpoints: [
    post('isSignAdvertiser', ({ db, member }) => {
      // Without a logged-in member the id is undefined, and the answer is the same 404 that a
      // member without an advertiser gets.
      const advertiser = advertiserOf(db, member?.mb_id);
      if (!advertiser) return refuse(404, { ok: false, message: '광고주 등록이 필요합니다.' });
      const { id, status } = advertiser;
      const advertiserApproved = status === 'approved';
      return ok({
        ...{ ok: true, userId: member?.mb_id, advertiserId: id, isAdvertiser: true, advertiserApproved, status },
        advertiserRegistered: true,
        advertiserInfo: { ownerId: advertiser.mb_id, ...profileOf(JSON.parse(advertiser.shop)) },
      });
    }),
    post('loadAdvertiserInfo', ({ db, member, origin }) => {
      const advertiser = advertiserOf(db, member?.mb_id);
      if (!advertiser) return refuse(404, { ok: false, message: '광고주 등록이 필요합니다.' });
      // The picture itself is not in the answer, only the address at which the file route below
      // serves it; empty while there is no logo.
      const logo = advertiser.logo ? `${origin}/${LOGOS}/${advertiser.mb_id}` : '';
      return ok({ ...JSON.parse(advertiser.shop), logo });
    }),
    post('advertiser/verify-business-registration', ({ body }) => {
      const number = sentText(body.businessNumber);
      // Only bare digits pass: ten for the number, eight for the opening day. '111-22-33333' is
      // refused because of its hyphens.
      const isWhole = /^\d{10}$/.test(number) && /^\d{8}$/.test(sentText(body.businessOpenDate));
      if (!isWhole) return refuse(400, { ok: false, message: '사업자번호와 개업일을 확인해 주세요.' });
      // A closed or doubtful business still gets a successful answer; the verdict lies in
      // `verifyStatus`. Numbers that the table doesn't list pass.
      return ok({ ok: true, ...(BUSINESS_NUMBERS[number] ?? KNOWN) });
    }),
    post('advertiser/save-profile', ({ db, member, body }) => {
      const shop = shopIn(body.profile);
      if (!member || !shop) return refuse(400, NAMELESS);
      const advertiser = registerAdvertiser(db, member.mb_id, shop);
      // Answers with the shop as it was stored, not as it was sent.
      const advertiserInfo = JSON.parse(advertiser.shop);
      return ok({ ok: true, advertiserId: advertiser.id, message: '광고주 정보가 저장되었습니다.', advertiserInfo });
    }),
    post('advertiser/update-profile', ({ db, member, body }) => {
      const shop = shopIn(body.profile);
      // Stricter than `advertiser/save-profile`, which accepts a shop without a coordinate.
      if (!member || !shop?.coordinate) return refuse(400, NAMELESS);
      registerAdvertiser(db, member.mb_id, shop);
      return ok({ ok: true });
    }),
    post('advertiser/auto-register', ({ db, member, body }) => {
      const shop = shopIn(body.advertiser_form);
      if (!member || !shop) return refuse(400, NAMELESS);
      const { id } = registerAdvertiser(db, member.mb_id, shop);
      // The draft's id is made from the advertiser's id alone; no draft is stored here.
      return ok({ ok: true, advertiserId: id, draftId: `draft-${id}` });
    }),
    post('signupAdvertiser', ({ db, member, body, files }) => {
      const sent = recordIn(body.CSSignupAdvertiser);
      // Takes up to three links. Missing ones become empty texts, so all three fields are written
      // at each registration.
      const [youtubeUrl1 = '', youtubeUrl2 = '', youtubeUrl3 = ''] = readList(sent, 'youtubeUrl').map(sentText);
      // This form carries its position beside the other fields and not in a `coordinate` of its
      // own, so the whole record is handed to `pointOf`.
      const shop = changesIn({ ...sent, coordinate: sent });
      if (!member || !shop.name || !shop.adress || !shop.coordinate) return refuse(404, NAMELESS);
      const links = { youtubeUrl1, youtubeUrl2, youtubeUrl3 };
      // The order of the spreads matters: the empty defaults give way to what was sent, and the
      // links from the list override any single link fields.
      const { id } = registerAdvertiser(db, member.mb_id, { detailAdress: '', homepageUrl: '', ...shop, ...links });
      const logo = logoIn(files);
      // Runs after the registration because it needs the advertiser's id. Without a new picture
      // the column is not touched.
      if (logo) db.prepare('UPDATE advertiser SET logo = ? WHERE id = ?').run(logo, id);
      return ok({ ok: true });
    }),
    post('editAdvertiserInfo', ({ db, member, body, files }) => {
      const advertiser = advertiserOf(db, member?.mb_id);
      if (!advertiser) return refuse(404, { ok: false, message: '광고주 등록이 필요합니다.' });
      const changes = changesIn(recordIn(body.CSEditAdvertiserInfo));
      // Compares with the empty text on purpose: undefined means that the field was not sent and
      // stays, while an empty name or address would wipe one that every shop needs.
      if (changes.name === '' || changes.adress === '') return refuse(400, NAMELESS);
      const logo = logoIn(files);
      // A new logo alone is enough of a change, so the refusal needs both to be absent.
      if (!logo && Object.keys(changes).length === 0) {
        return refuse(400, { ok: false, message: '변경할 정보가 필요합니다.' });
      }
      // The stored shop comes first, so fields that the form left out survive and sent ones win.
      const shop = { ...JSON.parse(advertiser.shop), ...changes, updatedAt: new Date().toISOString() };
      db.prepare('UPDATE advertiser SET shop = ?, logo = ? WHERE id = ?').run(
        JSON.stringify(shop),
        logo ?? advertiser.logo,
        advertiser.id,
      );
      return ok({});
    }),
    openFile(`${LOGOS}/:owner`, ({ db, params }) => {
      const logo = advertiserOf(db, Number(params.owner))?.logo;
      return logo ? { status: 200, body: Buffer.from(logo), type: 'image/jpeg' } : refuse(404, {});
    }),
    post('isPossibleEventAdd', ({ db, member }) => {
      const memberId = member?.mb_id;
      if (!advertiserOf(db, memberId)) return refuse(404, { ok: false, message: '광고주 등록이 필요합니다.' });
      // One reward left is enough to add an event; at zero the answer is 402 with a code.
      return rewardsLeft(db, memberId) > 0
        ? ok({ ok: true, allow: true })
        : refuse(402, { ok: false, code: 'INSUFFICIENT_AD_BALANCE' });
    }),
    post('loadRemainingAd', ({ db, member }) => {
      const advertiser = advertiserOf(db, member?.mb_id);
      if (!advertiser) return refuse(404, { ok: false, message: '광고주 등록이 필요합니다.' });
      const { total_reward: total, used_reward: used } = advertiser;
      // Both counts are multiplied by the price of one participant. With 100 rewards of which 38
      // are used, `remainAd` is 62 times that price.
      const [totalAd, remainAd] = [total, total - used].map((count) => count * ADVERTISER_COST_PER_PARTICIPANT);
      return ok({ totalAd, remainAd, isolated: false });
    }),
    post('advertiser/reward-status', ({ db, member }) => {
      const advertiser = advertiserOf(db, member?.mb_id);
      if (!advertiser) {
        // A member who is not registered yet may still have trial rewards, so this is a normal
        // answer and no refusal.
        const remainingReward = trialLeft(db, myId({ member }));
        return ok({
          ok: true,
          registered: false,
          freeTrialEligible: remainingReward > 0,
          remainingReward,
          starterRepurchaseEligible: true,
        });
      }
      const { total_reward: totalReward, used_reward: usedReward, status } = advertiser;
      // `total` is all that was paid; `ofPrice` counts the purchases at the starter package's
      // price.
      const { total, ofPrice: starters } = purchasesOf(db, advertiser.mb_id, STARTER_PACKAGE.price);
      // The trial lasts while nothing has been paid and rewards are left: 100 given and 38 used
      // with no payment is eligible, and the first payment ends it. The starter package can be
      // bought until its count reaches `mostPurchases`.
      return ok({
        ok: true,
        registered: true,
        status,
        freeTrialEligible: total === 0 && totalReward > usedReward,
        totalReward,
        usedReward,
        remainingReward: totalReward - usedReward,
        adBalance: (totalReward - usedReward) * ADVERTISER_COST_PER_PARTICIPANT,
        totalPayment: total,
        starterPurchaseCount: starters,
        starterRepurchaseEligible: starters < STARTER_PACKAGE.mostPurchases,
        ...funnelAt(total),
      });
    }),
  ],
};
