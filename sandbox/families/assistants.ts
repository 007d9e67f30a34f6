import { type Family, ok, post, textOf } from '../family.ts';

export const family: Family = {
  endpoints: [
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
