/*
 * Reads a photo of a card by whichever reader fits the configured server and returns one result
 * shape for success and failure alike. The entry function picks the route; each route asks its
 * reader, fills gaps from the card's text and catches what was thrown. The two server routes can
 * hand the photo on to the text reader of the phone, under different conditions. Callers go by
 * `status`, since nothing is thrown to them on a failed reading.
 */
import { isProductionBusinessCardOcrExplicitlyAllowed } from '@/core/config/flags';
import { API_URL } from '@/core/config/services';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { messageOf } from '@/core/values/messageOf';
import { readPhotoText } from '@/platform/textReader';
import { enrichBusinessCardDisplayFields } from './cardProfile';
import {
  askCardServer,
  askLocalStub,
  askTestServer,
  type CardAnswer,
  CardRefusal,
  type MappedBusinessCard,
} from './cardRequest';
import {
  type CardDiagnostics,
  cardDiagnostic,
  cardServerClass,
  isIsolatedBusinessCardOcrStubEnabled,
  OCR_STATUS,
  type OcrStatus,
} from './readingStatus';

/** What was read from one photo of a card, sign or certificate. Texts are empty where nothing was read. */
export interface BusinessCardOcrResult extends MappedBusinessCard {
  landlinePhone: string;
  rawText: string;
  /** From 0 to 1. */
  confidence: number;
  /** Who read it. */
  source: string;
  /**
   * Null means that the reader ran, not that it found something: an answer without usable fields
   * has a null error and the status `PARSE_FAILED`.
   */
  error: string | null;
  status: OcrStatus;
  originalData: {
    diagnostic?: CardDiagnostics;
    requiresReview?: boolean;
    reviewStatus?: string;
    fallbackUsed?: boolean;
    locationStatus?: string;
  } | null;
}

/**
 * The base for failures and for readings on the device. It lacks source, error and status, so each
 * user has to supply them.
 */
const NOTHING_READ = {
  businessName: '',
  ownerName: '',
  phone: '',
  landlinePhone: '',
  address: '',
  detailAddress: '',
  email: '',
  homepage: '',
  category: '',
  rawText: '',
  confidence: 0,
  originalData: null,
};

type Failure = Pick<BusinessCardOcrResult, 'source' | 'status'> & Partial<BusinessCardOcrResult>;

/**
 * The error text falls back to the status, so a failed result has a non-null `error` even when the
 * caller names none.
 */
const failed = ({ error, ...facts }: Failure): BusinessCardOcrResult => ({
  ...NOTHING_READ,
  ...facts,
  error: error ?? facts.status,
});

/** The server's own fields hold; the text of the card fills up those that it left empty, but for the name. */
function readFields({ mapped, rawText, confidence }: CardAnswer) {
  const seen = enrichBusinessCardDisplayFields({ ...mapped, rawText });
  // The name stays as the server gave it, even when empty. The landline comes from the enriched
  // fields alone, because the mapped card has no place for it.
  const fields = {
    ...mapped,
    ownerName: mapped.ownerName || seen.ownerName,
    phone: mapped.phone || normalizePhone(seen.phone),
    landlinePhone: normalizePhone(seen.landlinePhone),
    address: mapped.address || seen.address,
    email: mapped.email || seen.email,
    homepage: mapped.homepage || seen.homepage,
  };
  // Raw text isn't among these fields, so a card with text but no recognised field ends as
  // `PARSE_FAILED`.
  const isEmpty = Object.values(fields).every((text) => text === '');
  const status = isEmpty ? OCR_STATUS.PARSE_FAILED : OCR_STATUS.SUCCESS;
  return { ...fields, rawText, confidence, error: null, status };
}

async function readOnDevice(uri: string): Promise<BusinessCardOcrResult> {
  const source = 'mlkit';
  const unavailable = { source, status: OCR_STATUS.NETWORK_FAILED };
  // The text reader can be absent on a platform; that is reported as a failure instead of being
  // called.
  if (!readPhotoText) return failed({ ...unavailable, error: 'MLKIT_UNAVAILABLE' });
  try {
    const seen = enrichBusinessCardDisplayFields({ rawText: await readPhotoText(uri) });
    const { ownerName, address, email, homepage, rawText } = seen;
    // An owner's name standing in for the business is dropped here; otherwise one find would count
    // twice in the confidence below.
    const businessName = seen.businessNameSource === 'owner_name_fallback' ? '' : seen.businessName;
    const phone = normalizePhone(seen.phone);
    // These four decide success, while the email only adds to the confidence. Name, phone and
    // email give 3 / 5 = 0.6; an email alone gives 0.2 and still `PARSE_FAILED`.
    const main = [businessName, ownerName, phone, address];
    return {
      ...NOTHING_READ,
      ...{ businessName, ownerName, phone, address, email, homepage, rawText, source, error: null },
      landlinePhone: normalizePhone(seen.landlinePhone),
      confidence: [...main, email].filter(Boolean).length / 5,
      status: main.some(Boolean) ? OCR_STATUS.SUCCESS : OCR_STATUS.PARSE_FAILED,
    };
  } catch (error) {
    return failed({ ...unavailable, error: messageOf(error) || 'MLKIT_FAILED' });
  }
}

interface FailureClass {
  status: OcrStatus;
  error: string;
  /** Whether the phone may try to read the card itself. */
  localFallback: boolean;
}

const classOf = (status: OcrStatus, localFallback: boolean, error: string = status): FailureClass => ({
  status,
  error,
  localFallback,
});

/**
 * Being logged out, out of quota or given an unreadable document ends the server route; the other
 * reasons let the phone try. The `Record` type makes the compiler ask for an entry when a new
 * reason is added.
 */
const FAILURES: Record<CardRefusal['why'], FailureClass> = {
  loggedOut: classOf(OCR_STATUS.AUTH_REQUIRED, false),
  usedUp: classOf(OCR_STATUS.RESOURCE_EXHAUSTED, false),
  notSetUp: classOf(OCR_STATUS.SERVER_CONFIGURATION, true),
  unreadable: classOf(OCR_STATUS.PARSE_FAILED, false, 'OCR_DOCUMENT_REVIEW_REQUIRED'),
  broken: classOf(OCR_STATUS.SERVER_FAILED, true),
  other: classOf(OCR_STATUS.NETWORK_FAILED, true),
};

/**
 * Whatever else was thrown, such as an error while reading the file, is treated as `other` and so
 * allows the phone to try.
 */
const classifyBusinessCardFailure = (failure: unknown): FailureClass =>
  FAILURES[failure instanceof CardRefusal ? failure.why : 'other'];

async function readByServer(uri: string): Promise<BusinessCardOcrResult> {
  // Made before the request, so that the trace id sent with the photo is the same one kept in the
  // result.
  const diagnostic = cardDiagnostic('ocr/business-card');
  try {
    const answer = await askCardServer(uri, diagnostic);
    return {
      ...readFields(answer),
      source: 'server_vision_openai',
      originalData: { requiresReview: true, diagnostic },
    };
  } catch (failure) {
    const { status, error, localFallback } = classifyBusinessCardFailure(failure);
    console.warn('[EVENTADD0_BUSINESS_CARD_OCR_FAILURE]', { status });
    const onDevice = localFallback ? await readOnDevice(uri) : null;
    // A reading on the device is taken when it ran without an error, even if it found no fields.
    // Otherwise the server's failure is reported, not the device's.
    return onDevice?.error === null
      ? onDevice
      : failed({ source: 'failed', status, error, originalData: { diagnostic } });
  }
}

async function askForReading(uri: string): Promise<BusinessCardOcrResult> {
  const diagnostic = cardDiagnostic('auth/business-card-ocr');
  const source = 'aws_test_document_ocr';
  try {
    const answer = await askTestServer(uri, diagnostic);
    return { ...readFields(answer), source, originalData: { requiresReview: true, diagnostic } };
  } catch (failure) {
    // Only the status is used on this route: the caller tries the phone after each unsuccessful
    // reading, whatever `localFallback` says.
    const { status } = classifyBusinessCardFailure(failure);
    const error =
      status === OCR_STATUS.RESOURCE_EXHAUSTED ? 'GOOGLE_VISION_RESOURCE_EXHAUSTED' : 'AWS_TEST_OCR_UNAVAILABLE';
    return failed({ source, status, error, originalData: { diagnostic } });
  }
}

/** The phone tries whatever that server couldn't read. */
async function readByTestServer(uri: string): Promise<BusinessCardOcrResult> {
  const reading = await askForReading(uri);
  if (reading.status === OCR_STATUS.SUCCESS) return reading;
  const onDevice = await readOnDevice(uri);
  const success = onDevice.status === OCR_STATUS.SUCCESS;
  console.log('[EVENTADD0_BUSINESS_CARD_LOCAL_OCR_RESULT]', { success });
  // If the phone does no better, the server's result is returned, which keeps its error and
  // diagnostic.
  if (!success) return reading;
  return { ...onDevice, originalData: { requiresReview: true, reviewStatus: 'pending', fallbackUsed: true } };
}

async function readByStub(uri: string): Promise<BusinessCardOcrResult> {
  const source = 'isolated_local_windows_ocr';
  try {
    const answer = readFields(await askLocalStub(uri));
    const originalData = { locationStatus: 'address_candidate_pending_confirmation' };
    return { ...answer, source, status: OCR_STATUS.SUCCESS, originalData };
  } catch {
    return failed({ source, status: OCR_STATUS.NETWORK_FAILED, error: 'E2E_LOCAL_OCR_UNAVAILABLE' });
  }
}

/** Reads a photo of a card, sign or certificate. Never fails: `status` says how it went. */
export async function extractBusinessCardFromImage(uri: string | null | undefined): Promise<BusinessCardOcrResult> {
  if (!uri) return failed({ source: 'none', status: OCR_STATUS.PARSE_FAILED, error: 'EMPTY_URI' });
  // The stub is checked before the server's class, because a loopback address may be classed
  // `local` and would then go on to `readByServer`.
  if (isIsolatedBusinessCardOcrStubEnabled()) return readByStub(uri);
  const server = cardServerClass(API_URL);
  if (server === 'test') return readByTestServer(uri);
  // This has to come before `readByServer`, so that without the explicit flag no photo is sent to
  // the production server.
  if (server === 'production' && !isProductionBusinessCardOcrExplicitlyAllowed) {
    return failed({ source: 'blocked_production_target', status: OCR_STATUS.ISOLATION_REQUIRED });
  }
  return readByServer(uri);
}
