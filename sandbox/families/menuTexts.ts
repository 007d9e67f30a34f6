import { type Family, ok, post, refuse, sentText } from '../server/family.ts';

export const family: Family = {
  endpoints: [
    post('ai/enrich/menu-item', ({ body }) => {
      const isPhoto = 'imageBase64' in body;
      const name = sentText(body.name) || (isPhoto ? '오늘의 메뉴' : '');
      if (!name) return refuse(400, { ok: false, message: '메뉴명이 없습니다.' });
      // Customers read it as the shop's word: a name tells neither how fresh a dish is nor how it is made.
      const menuFeature = `우리 가게에서 만나는 ${name}`;
      const menuDescription = `${menuFeature}입니다. 사진과 가격을 보고 편하게 골라 보세요.`;
      const features = [menuFeature];
      if (!isPhoto) return ok({ ok: true, menuFeature, menuDescription, features });
      const updatedFields = ['description', 'features'];
      return ok({ ok: true, name, description: menuDescription, features, tags: [], updatedFields });
    }),
    post('ai/enrich/event-summary', ({ body }) => {
      const storeName = sentText(body.storeName) || '우리 동네 가게';
      const eventFeature = `${storeName}의 인기 메뉴를 한자리에`;
      return ok({ ok: true, eventFeature, recommendedTitle: `${storeName} 감사 이벤트` });
    }),
  ],
};
