/*
 * Serves pictures of sample menu boards and reads the text back out of a board picture sent as
 * base64.
 */
import { boardPhoto, textOnBoard } from '../pictures/boards.ts';
import { type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';

export const family: Family = {
  endpoints: [
    openFile('sample-boards/:name', ({ params }) => {
      // The name may come with or without its .png ending.
      const body = boardPhoto((params.name ?? '').replace(/\.png$/, ''));
      return body ? { status: 200, type: 'image/png', body } : refuse(404, {});
    }),
    post('ocr/menu-board', ({ body }) => {
      const rawText = textOnBoard(Buffer.from(sentText(body.imageBase64), 'base64'));
      return rawText ? ok({ ok: true, rawText }) : refuse(422, { ok: false, code: 'OCR_NO_TEXT' });
    }),
  ],
};
