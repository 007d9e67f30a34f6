/*
 * Holds the outcomes of a card reading with their messages, and works out which kind of server and
 * run is in use. Addresses are sorted into server classes, which steer the choice of reader and
 * also go into the diagnostics. Diagnostics pass through one sanitizer both when they are made and
 * when a reference is shown to a member, so only values of a known form get through. Loopback
 * checks and port lists tell isolated test runs from the rest.
 */
import { isLoopbackUrl } from '@/core/config/build';
import { API_URL, ownedEventEnvironment } from '@/core/config/services';
import { isRow, readText } from '@/core/values/read';
import { appInfo } from '@/platform/appInfo';
import { updates } from '@/platform/updates';

/** How the reading of a card ended. */
export const OCR_STATUS = {
  ISOLATION_REQUIRED: 'OCR_ISOLATION_REQUIRED',
  SUCCESS: 'OCR_SUCCESS',
  PARSE_FAILED: 'OCR_PARSE_FAILED',
  NETWORK_FAILED: 'OCR_NETWORK_FAILED',
  RESOURCE_EXHAUSTED: 'OCR_RESOURCE_EXHAUSTED',
  AUTH_REQUIRED: 'OCR_AUTH_REQUIRED',
  SERVER_CONFIGURATION: 'OCR_SERVER_CONFIGURATION',
  SERVER_FAILED: 'OCR_SERVER_FAILED',
} as const;

/**
 * Derived from the values above, so a new status makes the compiler ask for its message in
 * `MESSAGES`.
 */
export type OcrStatus = (typeof OCR_STATUS)[keyof typeof OCR_STATUS];

/** Where a reader that belongs to test runs answers, and the pages that such runs show. */
const STUB_PORTS = ['8092', '8093'];
/**
 * Ports are kept as strings because they are compared with text cut from an address or trimmed
 * from input.
 */
const STUB_PAGES = ['8084', '8085'];

/** The photo may as well show a certificate or the front of the shop. */
const MESSAGES: Record<OcrStatus, string> = {
  OCR_ISOLATION_REQUIRED: `현재 일반 개발 서버입니다. 명함 OCR 검수는 격리 런처(${STUB_PAGES.join('/')} → ${STUB_PORTS[0]})에서 실행하세요.`,
  OCR_SUCCESS: '명함 OCR 결과를 확인하세요.',
  OCR_PARSE_FAILED: '사진에서 정보를 읽지 못했습니다. 글씨가 선명한지 확인하고 필요한 내용을 직접 고쳐 주세요.',
  OCR_NETWORK_FAILED: '사진 인식 서버에 연결하지 못했습니다. 잠시 후 사진을 다시 선택해 주세요.',
  OCR_RESOURCE_EXHAUSTED:
    '지금은 사진 인식 사용량이 모두 찼습니다. 사진은 보존됐습니다. 잠시 후 다시 시도하거나 내용을 직접 입력해 주세요.',
  OCR_AUTH_REQUIRED: '로그인 확인이 필요합니다. 사진은 유지하고 인증 상태를 확인해 주세요.',
  OCR_SERVER_CONFIGURATION:
    '사진 분석 서비스 설정에 문제가 있습니다. 사진을 다시 찍을 필요는 없습니다. 관리자에게 알려 주세요.',
  OCR_SERVER_FAILED: '서버에서 사진 분석을 완료하지 못했습니다. 사진을 다시 찍을 필요는 없습니다.',
};

/**
 * Takes any string, so a status it doesn't know gets a general line instead of `undefined`.
 */
export const getOcrStatusMessage = (status: string): string =>
  MESSAGES[status as OcrStatus] ?? 'OCR 상태를 확인하세요.';

export type CardRoute = 'ocr/business-card' | 'auth/business-card-ocr';

/** Travels with a photo, so that a failure can be traced. Holds nothing about the member. */
export interface CardDiagnostics {
  traceId: string;
  version: string;
  versionCode: number | null;
  runtime: string;
  channel: string;
  server: string;
  route: string;
}

/**
 * An unlisted value becomes `unknown`, while a text of the wrong form below becomes empty; the
 * value itself is dropped in both cases.
 */
const oneOf = (value: string, ...known: string[]) => (known.includes(value) ? value : 'unknown');
const matching = (value: string, form: RegExp) => (form.test(value) ? value : '');

/**
 * Accepts anything, including null, and builds a new object from the seven known fields, so extra
 * ones are left behind.
 */
export function sanitizeCardDiagnostics(given: unknown): CardDiagnostics {
  const text = (name: string) => (isRow(given) && typeof given[name] === 'string' ? readText(given, name) : '');
  // Only a positive whole number of type `number` is kept: 57 stays, while '57', 0 and `NaN`
  // become null. That is why `cardDiagnostic` converts the app's version code first.
  const versionCode = isRow(given) ? given.versionCode : null;
  return {
    traceId: matching(text('traceId'), /^[a-z0-9-]{12,64}$/i),
    version: matching(text('version'), /^\d+\.\d+\.\d+$/),
    versionCode: Number.isSafeInteger(versionCode) && Number(versionCode) > 0 ? Number(versionCode) : null,
    runtime: matching(text('runtime'), /^[a-z0-9.-]{1,60}$/i),
    channel: oneOf(text('channel'), 'production', 'preview', 'development'),
    server: oneOf(text('server'), 'production', 'test', 'local'),
    route: oneOf(text('route'), 'ocr/business-card', 'auth/business-card-ocr'),
  };
}

export const cardServerClass = (address: string): string =>
  ownedEventEnvironment(address) ?? (isLoopbackUrl(address) ? 'local' : 'unknown');

/**
 * The trace id joins the time in base 36 to up to 12 random characters, after `slice(2)` drops the
 * leading `0.`. Eight characters of time, a hyphen and 12 more make 21, within the sanitizer's 12
 * to 64.
 */
export const cardDiagnostic = (route: CardRoute): CardDiagnostics =>
  sanitizeCardDiagnostics({
    traceId: `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 14)}`,
    version: appInfo.version,
    versionCode: Number(appInfo.versionCode),
    runtime: updates.status.runtimeVersion,
    channel: updates.status.channel,
    server: cardServerClass(API_URL),
    route,
  });

/** The line under a failure's message that a member can pass on. */
export function cardDiagnosticReference(diagnostic: unknown): string {
  const { traceId, server } = sanitizeCardDiagnostics(diagnostic);
  // An empty trace id makes the whole line empty, so a member isn't shown a reference without a
  // number.
  return traceId && `\n문의 번호: ${traceId} · 서버: ${server}`;
}

const portOf = (address: string) => /^https?:\/\/[^/]*:(\d+)/i.exec(address)?.[1] ?? '';

/** Whether cards are read by the stand-in of test runs on this machine. */
export const isIsolatedBusinessCardOcrStubEnabled = (address = API_URL): boolean =>
  isLoopbackUrl(address) && STUB_PORTS.includes(portOf(address));

export interface OcrRuntimeDiagnostics {
  mode: 'ISOLATED' | 'GENERAL';
  apiBase: string;
  pwaPort: string;
  isolated: boolean;
}

interface RuntimeFacts {
  apiUrl?: string;
  pwaPort?: string | number;
  env?: { QUILLORA_E2E?: string; E2E_ISOLATION?: string };
}

/** Tells a test run on this machine from everything else. */
export function getOcrRuntimeDiagnostics({ apiUrl = '', pwaPort = '', env }: RuntimeFacts = {}): OcrRuntimeDiagnostics {
  // A page port may come as a number, so 8084 and ' 8084 ' both end as `8084`.
  const page = String(pwaPort).trim();
  const apiBase = apiUrl.replace(/\/+$/, '');
  // All five conditions must hold. Only the first stub port counts here, whereas
  // `isIsolatedBusinessCardOcrStubEnabled` accepts either of the two.
  const isolated =
    env?.QUILLORA_E2E === 'true' &&
    env.E2E_ISOLATION === 'true' &&
    STUB_PAGES.includes(page) &&
    portOf(apiBase) === STUB_PORTS[0] &&
    isLoopbackUrl(apiBase);
  // The words for missing values are put in only after the check, so they can't influence
  // `isolated`.
  return {
    mode: isolated ? 'ISOLATED' : 'GENERAL',
    apiBase: apiBase || 'UNRESOLVED',
    pwaPort: page || 'UNKNOWN',
    isolated,
  };
}
