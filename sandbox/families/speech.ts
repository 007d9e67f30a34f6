import { type Family, ok, openPost, refuse } from '../server/family.ts';

/** Of so many recordings of a conversation one holds a sentence, and the others silence. */
const PAUSE = 6;
let turns = 0;

/** Hears the same in every recording of a discount, and in every conversation. */
export const family: Family = {
  endpoints: [
    openPost('stt', ({ files }) => {
      const field = files.find(({ bytes }) => bytes.length > 0)?.field;
      if (field === 'audio') return ok({ ok: true, text: '오십오 퍼센트' });
      if (field !== 'file') return refuse(400, { message: 'no recording' });
      turns += 1;
      return ok({ ok: true, text: turns % PAUSE === 1 ? '느티 카페, 수원 광교, 디저트 카페입니다.' : '' });
    }),
  ],
};
