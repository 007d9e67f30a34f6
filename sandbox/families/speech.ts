import { type Family, ok, openPost, refuse } from '../family.ts';

/** Hears the same in every recording. */
export const family: Family = {
  endpoints: [
    openPost('stt', ({ files }) =>
      files.some(({ field, bytes }) => ['audio', 'file'].includes(field) && bytes.length > 0)
        ? ok({ text: '오십오 퍼센트' })
        : refuse(400, { message: 'no recording' }),
    ),
  ],
};
