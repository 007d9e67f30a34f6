/*
 * Answers an event's page and opens the chat in which a member asks about it. Both endpoints
 * resolve the event through eventFor with the body's rmId and the asking member. loadEvent falls
 * back to a commissioned promotion, and pageOf turns either kind of record into the answer.
 * createChatInquiry checks the event and its owner's settings first, then looks for a room of the
 * same pair before it opens a new one, so that asking again leads back to the old topic.
 */
import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { AnswerOf } from '../../src/core/wire/payload.ts';
import { isKnownDish } from '../pictures/dish.ts';
import { membersOf, openRoom, roomOf } from '../records/chats.ts';
import { menuOf } from '../records/eventMenus.ts';
import { asPayable } from '../records/eventRules.ts';
import { eventFor, homepageOf, isRewarded, pictureUrls, type StoredEvent } from '../records/events.ts';
import { postNameOf } from '../records/postNames.ts';
import { commissionPromotion, portraitsOf } from '../records/promotions.ts';
import { noteInquiry, seedInquiries } from '../records/shopAssistant.ts';
import { type Family, ok, post, refuse, type SandboxMember } from '../server/family.ts';

/** The demonstration shops have photographed what they sell. */
const photoOf = (dish: string, origin: string) =>
  isKnownDish(dish) && { imageUri: `${origin}/uploads/dishes/${encodeURIComponent(dish)}` };

/** The event as its page asks for it, and how this member stands to it. */
function pageOf(
  member: SandboxMember | undefined,
  stored: StoredEvent,
  db: DatabaseSync,
  origin: string,
): AnswerOf<'loadEvent'> {
  // Without a member the id is 0, and that 0 goes into the payable check, the favourite lookup,
  // the reward lookup and the comparison with the owner.
  const id = member?.mb_id ?? 0;
  const event = asPayable(db, id, stored);
  const {
    state,
    quiz: _quiz,
    rewardType,
    rewardPoint,
    communityType,
    promotionLabel,
    audienceLimit,
    // It is the same for all that the member tells, as a shop or as a neighbour.
    ownerId: _owner,
    ...others
  } = event;
  // What is named here or above stays out of the spread; whatever remains in open is sent as it
  // stands. A field added to StoredEvent therefore reaches the page unless it is taken out by
  // name.
  const { candidate, formerCandidate: _former, products: _products, boardId: _board, landline: line, ...open } = others;
  // Whoever doesn't want calls tells nobody a number.
  const [phoneNumber, landline] = event.isInquirePhone ? [event.phoneNumber, line] : [null];
  // The named fields follow the spread so that they win over it. In menuItems the item comes last
  // for the same reason: an imageUri of its own replaces the one from photoOf, and an unknown dish
  // adds nothing.
  return {
    ...open,
    phoneNumber,
    menuItems: menuOf(db, event).map((item) => ({ ...photoOf(item.name, origin), ...item })),
    latitude: String(event.latitude),
    longitude: String(event.longitude),
    rm_state: state,
    rm_promotion_label: promotionLabel,
    benefitAudienceLimit: audienceLimit,
    rm_type: candidate ? 'campaign' : communityType ? 'public' : 'commercial',
    communityType,
    imageUrls: pictureUrls(event, origin),
    homepageUrl: homepageOf(event, origin),
    reward_enabled: rewardType === 'visit' && rewardPoint > 0,
    reward_type: rewardType,
    reward_point: rewardPoint,
    isFavor: Boolean(db.prepare('SELECT 1 FROM favourite WHERE mb_id = ? AND rm_id = ?').get(id, event.rmId)),
    isRecvPoint: isRewarded(db, id, event.rmId),
    isMyAd: event.ownerId === id,
    election_mode: candidate !== undefined,
    // Which answer is right stays here.
    electionQuiz: candidate && { question: candidate.quiz.question, choices: candidate.quiz.choices },
    election_meta: candidate?.meta ?? (landline ? { quillora_contact: { landline } } : undefined),
  };
}

export const family: Family = {
  seed: seedInquiries,
  endpoints: [
    post('loadEvent', ({ body, db, member, origin }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      if (event) return ok(pageOf(member, event, db, origin));
      const promotion = commissionPromotion(body.rmId);
      if (!promotion) return refuse(404, { message: '없는 이벤트입니다.' });
      // The portraits must come after the spread, or the imageUrls that pageOf has set would stay.
      return ok({ ...pageOf(member, promotion, db, origin), imageUrls: portraitsOf(promotion, origin) });
    }),
    post('createChatInquiry', ({ body, db, member }) => {
      const event = eventFor(db, body.rmId, member?.mb_id);
      const id = Number(member?.mb_id);
      if (!event) return refuse(400, { message: '존재하지 않거나 삭제된 이벤트입니다.' });
      if (event.ownerId === id) return refuse(400, { message: '내가 등록한 이벤트에는 문의할 수 없습니다.' });
      // A paid chatbot keeps the chat open even when isInquireChat is off; it is refused when both
      // are off.
      if (!event.isInquireChat && !event.aiChatbotPaid) {
        return refuse(400, { message: '채팅 문의를 받지 않는 매장입니다.' });
      }
      const post = postNameOf(db, event);
      // Kind, pair and post must be the same here as in openRoom below, or the search would miss
      // the room opened earlier.
      const existing = roomOf(db, 'private', [id, event.ownerId], post);
      const topic = existing ?? randomUUID();
      // This runs before the early answer, so that an inquiry in an existing room is noted as
      // well.
      noteInquiry(db, topic, event);
      if (existing) return refuse(404, { topic });
      openRoom(db, topic, 'private', [id, event.ownerId], post);
      const teller = membersOf(db, topic).find((one) => one.mb_id === event.ownerId);
      return ok({
        topic,
        advertiserId: event.ownerId,
        chatRoomInfo: [{ createdAt: new Date().toISOString() }],
        message: teller?.mb_message ?? '',
        name: teller?.mb_name ?? '',
        nick: event.businessName,
        ...(post && { namedByPost: true, isNeighbour: post.isNeighbour }),
      });
    }),
  ],
};
