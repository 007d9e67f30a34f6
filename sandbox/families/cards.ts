/*
 * Serves sample business cards as pictures and reads them back. No text is recognised: an uploaded
 * picture is compared with a fresh drawing of each sample card, and the card that matches supplies
 * the stored result. The two reading endpoints differ in who may ask and in the shape of the
 * answer.
 */
import { drawCard, SAMPLE_CARDS } from '../pictures/cards.ts';
import { type Family, ok, openFile, openPost, refuse, type SandboxRequest, sentText } from '../server/family.ts';

/** Only the cards drawn here can be read: this machine has no eye for photos. */
function cardOn({ body }: SandboxRequest) {
  // The picture must match to the last character, so drawCard has to draw a card the same way each
  // time. Broken base64 doesn't throw here; it merely matches no card.
  const picture = Buffer.from(sentText(body.imageBase64), 'base64').toString();
  return Object.values(SAMPLE_CARDS).find((card) => drawCard(card) === picture);
}

const unreadable = refuse(422, { ok: false, code: 'OCR_NO_TEXT' });

export const family: Family = {
  endpoints: [
    openFile('sample-cards/:name', ({ params }) => {
      const card = SAMPLE_CARDS[params.name ?? ''];
      return card ? { status: 200, type: 'image/svg+xml', body: drawCard(card) } : refuse(404, {});
    }),
    openPost('ocr/business-card', (request) => {
      // This header decides two things: whether the request may come without a member, and which
      // form the answer takes.
      const isTestRun = request.headers['x-quillora-e2e'] === 'true';
      if (!request.member && !isTestRun) return refuse(401, { message: 'UNAUTHORIZED' });
      const card = cardOn(request);
      if (!card) return unreadable;
      const { profile, lines } = card;
      return isTestRun
        ? ok({ source: 'isolated_local_windows_ocr', profile, confidence: 0.8 })
        : ok({ ok: true, profile, rawText: lines.join('\n') });
    }),
    openPost('auth/business-card-ocr', (request) => {
      const card = cardOn(request);
      if (!card) return unreadable;
      return ok({ ok: true, source: 'aws_test_document_ocr', profile: card.document, rawText: card.lines.join('\n') });
    }),
  ],
};
