import { type Family, ok, post, textOf } from '../family.ts';

const aboutOf = (keyword: unknown) => textOf(keyword).trim() || '우리 가게 대표 메뉴';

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
    post('aiGenerateEvent', ({ body }) => {
      const shop = /^상호\/브랜드: (.*)$/m.exec(textOf(body.prompt))?.[1] ?? '우리 가게';
      return ok({
        title: `${shop} 오늘 하루 대표 메뉴를 특별한 가격으로 만나는 동네 이웃 감사 이벤트`,
        productName: '대표 메뉴',
        originPrice: 12_000,
        salePrice: 9_900,
        openHour: '10:00',
        closeHour: '21:00',
        copywrite: '갓 만든 대표 메뉴를 이웃에게 더 가볍게',
        introduce: `${shop}에서 매일 아침 준비하는 대표 메뉴입니다. 동네 이웃께 감사한 마음으로 할인해 드려요.`,
      });
    }),
  ],
};
