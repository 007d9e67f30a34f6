/*
 * Asks quiz questions about events, judges the answers and pays points for right ones. The row in
 * asked_quiz links the steps: ask writes which question stands and where its right answer is, and
 * judge reads it, so an answer to a question that was never asked is refused. The claimQuizReward
 * endpoint judges and pays in one request, while the campaign endpoints verify first, leave a row
 * in solved_campaign and pay in a further request. The election quiz uses neither ask nor reward:
 * it compares with the promotion's own right index and pays nothing.
 */
import { randomInt } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { asPayable, whyUnpaid } from '../records/eventRules.ts';
import { eventFor, isRewarded, payReward, pictureUrls, type StoredEvent, type StoredQuiz } from '../records/events.ts';
import { pointsOf } from '../records/members.ts';
import { commissionPromotion } from '../records/promotions.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';
import { BUSINESSES } from '../town/businesses.ts';

const won = (price: number | null) => `${(price ?? 0).toLocaleString('ko-KR')}원`;

/**
 * The right answer's place is drawn from 0 to 3, so a question needs three wrong choices. With
 * fewer, the stored place could lie past the end of the list that the member sees.
 */
const CHOICES = 4;

/** The questions of an event, asked in turn: what it sells, for how much, and whose it is. */
function quizzesOf(event: StoredEvent): StoredQuiz[] {
  const { quiz, salePrice, businessName } = event;
  const otherShops = Object.values(BUSINESSES).flatMap(({ name }) => (name === businessName ? [] : name));
  // Wrong prices are the sale price times a factor, rounded to whole hundreds. For 9,900 the
  // products 7,920, 11,880 and 14,850 become 7,900, 11,900 and 14,900.
  const otherPrices = [0.8, 1.2, 1.5].map((factor) => won(Math.round(((salePrice ?? 0) * factor) / 100) * 100));
  // The shop's name is asked in any case, so the list is never empty and ask can take a remainder
  // by its length. An event with a quiz and a sale price has three questions, one with a quiz
  // alone has two, and one without a quiz has just the name.
  return [
    ...(quiz ? [quiz] : []),
    ...(quiz && salePrice ? [{ subject: 'rm_sale_price', right: won(salePrice), wrong: otherPrices }] : []),
    { subject: 'rm_name', right: businessName, wrong: otherShops.slice(0, 3) },
  ];
}

/**
 * A question stands until it is answered wrong, so that a member who opens the quiz in two places sees the same one. Nobody
 * can foretell where its right answer stands: who always pressed the first one would be paid for that.
 */
function ask(db: DatabaseSync, memberId: number, event: StoredEvent) {
  // The first request inserts round 0 with the drawn place. Later ones meet the primary key and
  // update: while failed is 0, round and place stay as they are and the new draw is dropped; when
  // it is 1, round goes up by one and the new place counts. SQLite computes all the new values
  // from the old row, so resetting failed in the same statement doesn't disturb the other two.
  const { round, place } = db
    .prepare(
      `INSERT INTO asked_quiz VALUES (?, ?, 0, 0, ?) ON CONFLICT DO UPDATE
       SET round = round + failed, place = iif(failed, excluded.place, place), failed = 0 RETURNING round, place`,
    )
    .get(memberId, event.rmId, randomInt(CHOICES)) as { round: number; place: number };
  const quizzes = quizzesOf(event);
  // Rounds keep counting and wrap around the list: with three questions, round 4 asks the one at
  // index 1 again.
  const quiz = quizzes[round % quizzes.length];
  // Puts the right answer at the stored place, so that its index in the choices is the number
  // judge compares with. Place 2 turns wrong choices A, B, C into A, B, right, C. toSpliced makes
  // a new list and leaves the question's own one unchanged.
  return { subject: quiz?.subject, choices: quiz?.wrong.toSpliced(place, 0, quiz.right) };
}

/** Judges the answer to the question that stands. A wrong one ends that question: guessing on would solve it. */
function judge(db: DatabaseSync, memberId: number, event: StoredEvent, answer: unknown): 'right' | 'wrong' | 'unasked' {
  const key = [memberId, event.rmId];
  const asked = db.prepare('SELECT place, failed FROM asked_quiz WHERE mb_id = ? AND rm_id = ?').get(...key);
  if (!asked) return 'unasked';
  // The comparison is strict, so the index has to arrive as a number; the text "2" counts as
  // wrong. After a failure even the right index is wrong until ask has set up the next question. A
  // right answer changes nothing in the row, so that paying only once is left to the code that
  // pays.
  if (!asked.failed && answer === asked.place) return 'right';
  db.prepare('UPDATE asked_quiz SET failed = 1 WHERE mb_id = ? AND rm_id = ?').run(...key);
  return 'wrong';
}

/**
 * Keyed by the subject of a question. A new subject in quizzesOf needs an entry here too, or
 * campaign/quiz would answer without a question text.
 */
const CAMPAIGN_QUESTIONS: Record<string, string> = {
  rm_product_name: '이 이벤트에서 소개한 상품은 무엇일까요?',
  rm_sale_price: '이 이벤트의 할인 판매가는 얼마일까요?',
  rm_name: '이 이벤트를 준비한 가게는 어디일까요?',
};

/** Tells an event in three pictures, which come again where it has fewer, each with words short enough to listen to. */
function storyOf(event: StoredEvent, origin: string) {
  const { rmId, title, businessName, productName, copywrite, originPrice, salePrice, rewardPoint } = event;
  // Needs both prices, neither of them zero, to speak of a discount; otherwise the title takes its
  // place.
  const price = originPrice && salePrice ? `${won(originPrice)}에서 ${won(salePrice)}으로 내렸어요.` : title;
  const scenes = [
    { role: 'intro', motion: 'zoom_in', headlineText: businessName, supportingText: title, narrationText: copywrite },
    {
      role: 'benefit',
      motion: 'pan_left',
      headlineText: productName ?? title,
      supportingText: salePrice ? `${won(salePrice)}에 만나보세요` : businessName,
      narrationText: productName ? `${productName}, ${price}` : price,
    },
    {
      role: 'closing',
      motion: 'zoom_out',
      headlineText: rewardPoint > 0 ? `정답을 맞히면 ${rewardPoint}포인트` : '이어서 퀴즈가 나와요',
      supportingText: businessName,
      narrationText: '이제 퀴즈입니다. 답은 지금 본 소개 안에 있어요.',
    },
  ];
  const pictures = pictureUrls(event, origin);
  // The remainder repeats pictures: with two of them, the third scene shows index 2 % 2 = 0, the
  // first again. The motion is taken out of each scene because the answer wraps it in an object.
  // Every scene has to be viewed, since the minimum is the number of scenes.
  return {
    storyVersion: salePrice ? `restored_discount_20s_${rmId}` : `event-${rmId}`,
    eventId: rmId,
    scenes: scenes.map(({ motion, ...scene }, index) => ({
      ...scene,
      captionText: scene.narrationText,
      imageUrl: pictures[index % pictures.length],
      durationMs: 4500,
      motion: { type: motion },
      transition: { type: 'cross_fade', durationMs: 400 },
    })),
    completionPolicy: { minimumViewedSceneCount: scenes.length },
  };
}

/** Says nothing of the right one. */
const WRONG_ANSWER = { ok: false, result: 'incorrect', message: 'wrong_answer' };

/**
 * The ledger keeps the event's id as text in reference, hence the String. Without an entry the
 * result is NaN, which JSON writes as null.
 */
const ledgerEntry = (db: DatabaseSync, memberId: number, rmId: number) =>
  Number(db.prepare('SELECT id FROM ledger WHERE mb_id = ? AND reference = ?').get(memberId, String(rmId))?.id);

/**
 * A visit event that pays no points isn't held back by this, so its quiz can still be answered
 * with success.
 */
const isPaidForVisit = ({ rewardType, rewardPoint }: StoredEvent) => rewardType === 'visit' && rewardPoint > 0;

/** Pays a right answer, once for each member and event. */
function reward(db: DatabaseSync, memberId: number, event: StoredEvent) {
  // The visit rule is asked only when whyUnpaid gives null or undefined, so its reason takes
  // precedence. When neither objects, the value is false or another empty one and payment goes on.
  const unpaid =
    whyUnpaid(db, memberId, event) ??
    (isPaidForVisit(event) && { message: '매장을 방문하면 포인트를 드리는 이벤트입니다.' });
  if (unpaid) return { ok: false, rewardGranted: false, message: unpaid.message };
  // Whether this call paid decides the fields below. For an event of 50 points, the first call
  // reports a pointDelta of 50 and rewardGranted; a second one reports 0 and alreadyGranted, still
  // with ok set to true.
  const isNew = payReward(db, memberId, event);
  return {
    ok: true,
    success: true,
    // Who solves a quiz without a reward again has got all that there is.
    rewardGranted: isNew || event.rewardPoint === 0,
    alreadyGranted: !isNew,
    pointDelta: isNew ? event.rewardPoint : 0,
    settlementId: ledgerEntry(db, memberId, event.rmId),
  };
}

export const family: Family = {
  seed(db) {
    // The primary keys carry rules: ask relies on the one of asked_quiz to meet the row of an
    // earlier request. In solved_campaign a reward of NULL means that the answer was right but no
    // reward answer has been stored yet.
    db.exec(`
      CREATE TABLE asked_quiz (
        mb_id INTEGER, rm_id INTEGER, round INTEGER, failed INTEGER, place INTEGER, PRIMARY KEY (mb_id, rm_id)
      );
      CREATE TABLE paid_quiz (session TEXT, mb_id INTEGER, answer TEXT, PRIMARY KEY (session, mb_id));
      CREATE TABLE solved_election (mb_id INTEGER, rm_id TEXT, PRIMARY KEY (mb_id, rm_id));
      CREATE TABLE solved_campaign (mb_id INTEGER, rm_id INTEGER, reward TEXT, PRIMARY KEY (mb_id, rm_id));
    `);
  },
  endpoints: [
    post('loadMyPoint', ({ db, member }) => ok({ myPoint: pointsOf(db, member?.mb_id ?? 0) })),
    post('reward-market/event-advertisement', ({ body, db, member, origin }) => {
      const event = eventFor(db, body.eventId, member?.mb_id);
      return event
        ? ok({ success: true, data: storyOf(asPayable(db, member?.mb_id ?? 0, event), origin) })
        : refuse(404, { success: false });
    }),
    post('recommendSelectionFromGPT', ({ body, db, member }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      if (!event || !member) return refuse(404, { message: '없는 이벤트입니다.' });
      const quiz = ask(db, member.mb_id, event);
      // Depends on the event and not on the question that stands: an event with its own quiz says
      // 'gpt' for the price and name questions too.
      const quizSource = event.quiz ? 'gpt' : 'fallback_db';
      return ok({ recommendSelection: quiz.choices, selectedSubject: quiz.subject, quizSource });
    }),
    post('rewardMarket/claimQuizReward', ({ body, db, member }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      const memberId = member?.mb_id ?? 0;
      const session = sentText(body.quizSessionId);
      // Looked up before judging, so that a repeated claim of a paid session gets its stored
      // answer whatever index it sends and whichever question stands by now.
      const paid = db.prepare('SELECT answer FROM paid_quiz WHERE session = ? AND mb_id = ?').get(session, memberId);
      if (paid) return ok(JSON.parse(String(paid.answer)));
      const verdict = event ? judge(db, memberId, event, body.selectedIndex) : 'unasked';
      if (!event || verdict === 'unasked') return refuse(404, { message: '퀴즈 세션이 없습니다.' });
      if (verdict === 'wrong') return refuse(409, WRONG_ANSWER);
      const answer = { ...reward(db, memberId, event), correctAnswer: Number(body.selectedIndex) };
      // Only a successful answer is kept. When reward declines, the same session can be claimed
      // again later and is judged anew.
      if (session && answer.ok) {
        db.prepare('INSERT INTO paid_quiz VALUES (?, ?, ?)').run(session, memberId, JSON.stringify(answer));
      }
      return ok(answer);
    }),
    post('election/submitQuiz', ({ body, db, member }) => {
      const promotion = eventFor(db, body.rmId, member?.mb_id) ?? commissionPromotion(body.rmId);
      const right = promotion?.candidate?.quiz.correctIndex;
      // Compared with undefined because index 0 is a valid right answer, which a plain truth test
      // would turn away.
      if (right === undefined) return refuse(400, { message: '퀴즈가 없는 이벤트입니다.' });
      const key = [member?.mb_id ?? 0, String(body.rmId)];
      const isSolved = db.prepare('SELECT 1 FROM solved_election WHERE mb_id = ? AND rm_id = ?').get(...key);
      if (isSolved) return ok({ ok: false, duplicateBlocked: true, message: '이미 참여한 퀴즈입니다.' });
      if (body.answer !== right) return refuse(409, WRONG_ANSWER);
      // Only a right answer leaves a row. The lookup above has to come first, since a second row
      // for the same member and promotion would break the primary key.
      db.prepare('INSERT INTO solved_election VALUES (?, ?)').run(...key);
      // What an answer about a candidate pays waits for the election commission's word.
      return ok({ ok: true, rewardHeld: true, pointDelta: 0 });
    }),
    post('campaign/quiz', ({ body, db, member }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      if (!event || !member) return refuse(404, { message: '없는 이벤트입니다.' });
      const quiz = ask(db, member.mb_id, event);
      return ok({ question: CAMPAIGN_QUESTIONS[quiz.subject ?? ''], recommendSelection: quiz.choices });
    }),
    post('campaign/quiz/verify', ({ body, db, member }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      const memberId = member?.mb_id ?? 0;
      const verdict = event ? judge(db, memberId, event, body.answer) : 'unasked';
      if (!event || verdict === 'unasked') return refuse(404, { message: '퀴즈 세션이 없습니다.' });
      if (verdict === 'wrong') return refuse(409, WRONG_ANSWER);
      const alreadyGranted = isRewarded(db, memberId, event.rmId);
      // Nothing is paid here; this row is what allows campaign/quiz/reward to pay. Replacing an
      // older row sets its reward back to NULL, so the next reward request works out its answer
      // anew instead of repeating the stored one.
      db.prepare('INSERT OR REPLACE INTO solved_campaign VALUES (?, ?, NULL)').run(memberId, event.rmId);
      return ok({ success: true, rewardGranted: !alreadyGranted, alreadyGranted });
    }),
    post('campaign/quiz/reward', ({ body, db, member }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      const memberId = member?.mb_id ?? 0;
      const claim = db.prepare('SELECT reward FROM solved_campaign WHERE mb_id = ? AND rm_id = ?');
      const solved = event && claim.get(memberId, event.rmId);
      if (!solved) return refuse(400, { success: false, rewardGranted: false });
      // A repeated request gets the same answer, because the first one may have got lost.
      const answer = solved.reward ? JSON.parse(String(solved.reward)) : reward(db, memberId, event);
      // Stores the answer whether it paid or not, so a refusal is repeated as well until another
      // right answer replaces the row. Writing back an answer that was just read changes nothing.
      db.prepare('UPDATE solved_campaign SET reward = ? WHERE mb_id = ? AND rm_id = ?').run(
        JSON.stringify(answer),
        memberId,
        event.rmId,
      );
      return ok(answer);
    }),
  ],
};
