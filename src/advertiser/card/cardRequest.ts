/*
 * Sends the photo of a card to one of three readers and brings each answer into the same shape.
 * Every path reads the file as base64, posts it, and passes the reply through one parser that
 * tolerates differently nested fields. The two server paths first unwrap the reply, which turns a
 * refusal into a thrown `CardRefusal` with its reason. Confidence is then set by the path for
 * these two, while the local reader's own figure is kept.
 */
import { readProfileText } from '@/advertiser/profile/profileFields';
import { callAsGuest, callServer } from '@/core/http/callServer';
import { postJson } from '@/core/http/request';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isRow, numberOf, type Row, readNumber, readRecord, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CardRefusalReason } from '@/core/wire/rest/cards';
import type { ReplyOf } from '@/core/wire/rules';
import { files } from '@/platform/files';
import type { CardDiagnostics } from './readingStatus';

/** The fields that a reader made out by itself; the others are empty. */
export interface MappedBusinessCard {
  businessName: string;
  ownerName: string;
  /** Digits only. */
  phone: string;
  address: string;
  detailAddress: string;
  email: string;
  homepage: string;
  category: string;
}

export interface CardAnswer {
  mapped: MappedBusinessCard;
  rawText: string;
  confidence: number;
}

/** A reader that refused or answered something else than a card. */
export class CardRefusal extends Error {
  /**
   * `other` covers failures for which the server named no reason.
   */
  readonly why: CardRefusalReason | 'other';

  constructor(why: CardRefusal['why'] = 'other') {
    super('CARD_NOT_READ');
    this.why = why;
  }
}

/**
 * Gives back the card or throws. A failure without a named reason is still told apart by its
 * status: 401 becomes `loggedOut`, the rest `other`.
 */
function cardIn(reply: ReplyOf<'ocr/business-card'>): Row {
  if (reply.is === 'done') return reply.said;
  if (reply.is === 'refused') throw new CardRefusal(reply.why);
  const isLoggedOut = readNumber(reply.failure, 'status') === httpStatusCode.UNAUTHORIZED;
  throw new CardRefusal(isLoggedOut ? 'loggedOut' : 'other');
}

/** Servers spread the fields over three records; the first that knows one counts. */
function readCard(body: unknown): CardAnswer {
  const records = ['profile', 'fields', 'mappedData'].map((name) => readRecord(body, name) ?? {});
  // The choice is made for each field by itself, so one answer may take its name from `profile`
  // and its phone from `mappedData`. An empty text counts as not known.
  const first = (read: (record: Record<string, unknown>) => string) => records.map(read).find(Boolean) ?? '';
  const text = (field: Parameters<typeof readProfileText>[1]) => first((record) => readProfileText(record, field));
  // Confidence is looked for at the top of the body, then in `mappedData`, and is 0 when neither
  // holds a number.
  const confidence = isRow(body) ? body.confidence : null;
  return {
    mapped: {
      businessName: text('businessName'),
      ownerName: text('ownerName'),
      phone: normalizePhone(text('phone')),
      address: text('roadAddress') || text('address'),
      detailAddress: text('detailAddress'),
      email: text('email'),
      homepage: text('homepage'),
      category: first((record) => readText(record, 'category')),
    },
    rawText: readText(body, 'rawText'),
    confidence: numberOf(confidence) ?? numberOf(readRecord(body, 'mappedData')?.confidence) ?? 0,
  };
}

/** The service that reads the cards of logged-in members. */
export async function askCardServer(uri: string, clientDiagnostic: CardDiagnostics): Promise<CardAnswer> {
  const body = { imageBase64: await files.readBase64(uri), clientDiagnostic };
  const options = { timeoutMs: 90_000 };
  // The fixed 0.9 stands after the spread and so replaces what the server reported.
  return { ...readCard(cardIn(await callServer('ocr/business-card', body, options))), confidence: 0.9 };
}

/** The test server reads cards without a login. */
export async function askTestServer(uri: string, clientDiagnostic: CardDiagnostics): Promise<CardAnswer> {
  const body = { imageBase64: await files.readBase64(uri), clientDiagnostic };
  const card = cardIn(await callAsGuest('auth/business-card-ocr', body, { timeoutMs: 30_000 }));
  // An answer that doesn't name the expected reader is refused even if it holds a card.
  if (readText(card, 'source') !== 'aws_test_document_ocr') throw new CardRefusal();
  return { ...readCard(card), confidence: 0 };
}

/** The stand-in of test runs on this machine. */
export async function askLocalStub(uri: string): Promise<CardAnswer> {
  const body = { imageBase64: await files.readBase64(uri) };
  const { ok, data } = await postJson('ocr/business-card', body, 90_000, { headers: { 'x-quillora-e2e': 'true' } });
  if (!ok || readText(data, 'source') !== 'isolated_local_windows_ocr') throw new CardRefusal();
  // Without the raw text, later steps can fill gaps only from the mapped fields.
  return { ...readCard(data), rawText: '' };
}
