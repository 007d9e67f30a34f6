import type { ApprovedItem } from '../approvedMenus.ts';
import { type Family, ok, openFile, post, refuse, textOf } from '../family.ts';
import { kioskOf } from '../ownedKiosks.ts';

const aboutOf = (keyword: unknown) => textOf(keyword).trim() || '우리 가게 대표 메뉴';

const LOGOS = 'made-logos';

/** How the drawn logos look: their ground, its roundness and the colour of the letter. */
const LOOKS = [
  ['#FF4F8B', 60, '#FFFFFF'],
  ['#FFF4D9', 200, '#9A4A00'],
  ['#171A2B', 0, '#32D6A0'],
] as const;

/** What the steps of a registration take their proposals from. */
const eventOfShop = (shop: string) => ({
  title: `${shop} 오늘 하루 대표 메뉴를 특별한 가격으로 만나는 동네 이웃 감사 이벤트`,
  productName: '대표 메뉴',
  originPrice: 12_000,
  salePrice: 9_900,
  openHour: '10:00',
  closeHour: '21:00',
  copywrite: '갓 만든 대표 메뉴를 이웃에게 더 가볍게',
  introduce: `${shop}에서 매일 아침 준비하는 대표 메뉴입니다. 동네 이웃께 감사한 마음으로 할인해 드려요.`,
});

const DAY_MS = 86_400_000;
const dayIn = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString().slice(0, 10);

type Dish = Pick<ApprovedItem, 'name' | 'price'>;

/** An event out of a few words: "30%" in them is its discount, and what the shop sells has the price there. */
function eventOfIdea(idea: string, menu: readonly Dish[]) {
  const title = idea.split(/[,\n]/)[0]?.trim() || '사진으로 만나는 우리 가게';
  const dish = menu.find(({ name }) => idea.includes(name));
  const percent = Number(/(\d{1,2})\s*%/.exec(idea)?.[1] ?? 0);
  const prices = dish && { originPrice: dish.price, salePrice: Math.round(dish.price * (1 - percent / 100)) };
  const offer = `${dish ? `${dish.name} ` : ''}${percent}% 할인`;
  return {
    ...{ title, productName: dish?.name ?? '', ...prices },
    copywrite: `${title}, 이웃에게 먼저 알려 드려요`,
    introduce: `${title} 소식입니다. ${percent ? `${percent}% 할인된 가격으로 만나 보세요. ` : ''}가까이 계신다면 가볍게 들러 주세요.`,
    ...{ startDate: dayIn(1), endDate: dayIn(30), openHour: '10:00', closeHour: '21:00', isExceptProduct: false },
    ...{ name: title, target: '동네 주민', method: '매장 방문', host: '', organizer: '' },
    benefit: [percent ? offer : '', '방문·참여 혜택'].filter(Boolean),
    ...{ rmType: 'commercial' },
  };
}

export const family: Family = {
  endpoints: [
    post('recommendTitleFromGPT', ({ body }) => {
      const about = aboutOf(body.keyword);
      return ok({ recommendTitle: [`오늘만! ${about}`, `${about}, 이웃에게 먼저`, `이번 주말엔 ${about}`] });
    }),
    post('recommendCopywriteFromGPT', ({ body }) =>
      ok({ recommendCopywrite: `${aboutOf(body.keyword)}, 매일 아침 정성껏 준비해 가장 맛있을 때 드려요.` }),
    ),
    post('recommendIntroduceFromGPT', ({ body }) => {
      const offer = textOf(body.productName) || textOf(body.name) || '대표 메뉴';
      return ok({
        recommendIntroduce: `${aboutOf(body.keyword)}. 동네 이웃과 함께 자라 온 가게에서 ${offer}을(를) 소개합니다. 가까이 계신다면 가볍게 들러 주세요. 방문하신 분께는 작은 혜택도 준비했습니다.`,
      });
    }),
    post('recommendLogoFromGPT', ({ body, origin }) => {
      const letter = textOf(body.businessName).match(/[\p{L}\p{N}]/u)?.[0] ?? 'Q';
      return ok({
        images: LOOKS.map((_, look) => ({ url: `${origin}/${LOGOS}/${look}/${encodeURIComponent(letter)}` })),
      });
    }),
    openFile(`${LOGOS}/:look/:letter`, ({ params }) => {
      const letter = textOf(params.letter).match(/^[\p{L}\p{N}]$/u)?.[0];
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
      const prompt = textOf(body.prompt).trim();
      const shop = /^상호\/브랜드: (.*)$/m.exec(prompt)?.[1];
      if (shop !== undefined) return ok(eventOfShop(shop));
      return ok(eventOfIdea(prompt, kioskOf(db, member?.mb_id, origin)?.menuItems ?? []));
    }),
    post('ai/event-instructions', ({ body }) => {
      if (!textOf(body.instruction).trim()) return refuse(400, {});
      const title = textOf(Object(body.context).title) || '이웃과 함께하는 자리';
      return ok({
        ...{ ok: true, reviewStatus: 'pending', autoSubmit: false },
        copy: `${title}, 가까운 이웃 누구나 환영해요`,
        introduction: `${title}에 이웃을 초대합니다. 편한 시간에 들러 주세요.`,
        features: '누구나 참여할 수 있고, 궁금한 점은 미리 물어보실 수 있어요.',
        kioskSuggestions: [{ name: '참가 안내 상담', sourceProductId: 'guide_1' }],
      });
    }),
  ],
};
