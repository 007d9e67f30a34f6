/*
 * Answers the app's requests for written proposals with fixed sentences built around what was
 * sent, so equal requests get equal texts. Logos take two steps: one endpoint hands out addresses
 * that carry a look and a letter, and the file route draws the picture from these alone, with
 * nothing stored. Whole events come from the shop's name or from the free text of an idea.
 */
import { kioskOf } from '../records/ownedKiosks.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';
import { eventOfIdea, textsOfInstruction } from '../writtenEvents.ts';

/**
 * Blank or missing keywords fall back to a general phrase, so the sentences never have a gap.
 */
const aboutOf = (keyword: unknown) => sentText(keyword).trim() || '우리 가게 대표 메뉴';

const LOGOS = 'made-logos';

/** How the drawn logos look: their ground, its roundness and the colour of the letter. */
const LOOKS = [
  ['#FF4F8B', 60, '#FFFFFF'],
  ['#FFF4D9', 200, '#9A4A00'],
  ['#171A2B', 0, '#32D6A0'],
] as const;

/** What the steps of a registration take their proposals from. What is sold, and for how much, only its owner can say. */
const eventOfShop = (shop: string) => ({
  title: `${shop} 오늘 하루 동네 이웃께 감사한 마음을 전하는 특별한 이벤트`,
  openHour: '10:00',
  closeHour: '21:00',
  copywrite: '가까운 이웃에게 더 가볍게',
  introduce: `${shop}에서 동네 이웃께 전하는 소식입니다. 감사한 마음으로 할인해 드려요.`,
});

export const family: Family = {
  endpoints: [
    post('recommendTitleFromGPT', ({ body }) => {
      const about = aboutOf(body.keyword);
      return ok({ recommendTitle: [`오늘만! ${about}`, `${about}, 이웃에게 먼저`, `이번 주말엔 ${about}`] });
    }),
    post('recommendCopywriteFromGPT', ({ body }) =>
      ok({ recommendCopywrite: `${aboutOf(body.keyword)}, 정성껏 준비해 이웃을 기다립니다.` }),
    ),
    post('recommendIntroduceFromGPT', ({ body }) => {
      const offer = sentText(body.productName) || sentText(body.name) || '대표 메뉴';
      return ok({
        recommendIntroduce: `${aboutOf(body.keyword)}. 동네 이웃께 ${offer}을(를) 소개합니다. 가까이 계신다면 가볍게 들러 주세요.`,
      });
    }),
    post('recommendLogoFromGPT', ({ body, origin }) => {
      // The first letter or digit of any script: '(주)새롬' gives '주'. A name with neither gives 'Q'.
      const letter = sentText(body.businessName).match(/[\p{L}\p{N}]/u)?.[0] ?? 'Q';
      return ok({
        images: LOOKS.map((_, look) => ({ url: `${origin}/${LOGOS}/${look}/${encodeURIComponent(letter)}` })),
      });
    }),
    openFile(`${LOGOS}/:look/:letter`, ({ params }) => {
      // Exactly one letter or digit is accepted because it is written into the SVG without
      // escaping; '<' ends in a 404.
      const letter = sentText(params.letter).match(/^[\p{L}\p{N}]$/u)?.[0];
      const look = LOOKS[Number(params.look)];
      if (!letter || !look) return refuse(404, {});
      const [ground, roundness, ink] = look;
      const body = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400">
        <rect width="400" height="400" rx="${roundness}" fill="${ground}"/>
        <text x="200" y="280" font-size="230" font-weight="900" font-family="sans-serif" text-anchor="middle" fill="${ink}">${letter}</text>
      </svg>`;
      return { status: 200, type: 'image/svg+xml', body };
    }),
    post('aiGenerateEvent', ({ body, db, member, origin }) => {
      const prompt = sentText(body.prompt).trim();
      if (!prompt) return refuse(400, {});
      // A line that starts with this label marks a prompt from the registration's steps. Its rest
      // is the shop's name, and an empty name counts too, hence the comparison with undefined.
      const shop = /^상호\/브랜드: (.*)$/m.exec(prompt)?.[1];
      if (shop !== undefined) return ok(eventOfShop(shop));
      return ok(eventOfIdea(prompt, kioskOf(db, member?.mb_id, origin)?.menuItems ?? []));
    }),
    post('ai/event-instructions', ({ body }) => {
      if (!sentText(body.instruction).trim()) return refuse(400, {});
      // `Object` turns a missing context into an empty object, so reading its title doesn't throw.
      const texts = textsOfInstruction(sentText(body.instruction), sentText(Object(body.context).title).trim());
      return ok({ ok: true, reviewStatus: 'pending', autoSubmit: false, ...texts });
    }),
  ],
};
