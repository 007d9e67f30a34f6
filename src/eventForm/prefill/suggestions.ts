import { callServer } from '@/core/http/callServer';
import { firstWords, lettersIn } from '@/core/text/letters';
import { textOf } from '@/core/values/read';
import type { Reply } from '@/core/wire/reply';
import { type RegistrationForm, readForm } from '../formFields';
import { newTraceId } from '../newTraceId';
import { shownRate } from '../offer/discountRate';
import { buildIncentivePackageFeatureCopy } from '../offer/incentivePackages';
import {
  extractCopywriteFromPayload,
  extractIntroduceFromPayload,
  normalizeRecommendTitleResponse,
  plainFeatureCopy,
} from './suggestionReplies';

/** What came of asking for a text. */
export interface Suggestion {
  /** The texts to offer; absent where those of the last time stay. */
  options?: string[];
  /** Title and message of what the member is told. */
  notice?: [title: string, message: string];
}

/** Why no text has come, in words for the member. */
function failureOf(reply: Reply<unknown>, otherwise: string): string {
  if (reply.is !== 'unknown') return otherwise;
  return reply.lost ? '응답 시간이 초과했거나 네트워크 오류가 발생했습니다.' : '서버 처리 중 오류가 발생했습니다.';
}

const PATIENTLY = { timeoutMs: 15_000 };

/** What is known of the event, so that the text fits it. */
function draftAbout(keyword: string, form: RegistrationForm) {
  return {
    keyword,
    ...(form.category && { category: form.category.name }),
    ...(form.locationShowRange && { locationShowRange: form.locationShowRange.name }),
    title: form.title,
    productName: form.productName,
    isExceptProduct: form.isExceptProduct,
    originPrice: form.originPrice,
    salePercent: textOf(shownRate(form.salePercent)),
    salePrice: form.salePrice,
    name: form.name,
    target: form.target,
    method: form.method,
    host: form.host,
    organizer: form.organizer,
    benefit: form.benefit,
    startDate: form.startDate,
    endDate: form.endDate,
    isAllday: form.isAllday,
    openHour: form.openHour,
    closeHour: form.closeHour,
    isHolidayWeekend: form.isHolidayWeekend,
    weekendOpenHour: form.weekendOpenHour,
    weekendCloseHour: form.weekendCloseHour,
  };
}

/** Those that a card has room for. Only where none does, as many of their words as fit. */
function fittingTitles(titles: string[], most: number): string[] {
  const fitting = titles.filter((title) => lettersIn(title) <= most);
  return fitting.length > 0 ? fitting : [...new Set(titles.map((title) => firstWords(title, most)))];
}

export async function suggestTitles(keyword: string, most: number): Promise<Suggestion> {
  const question = { keyword, traceId: newTraceId() };
  const reply = await callServer('recommendTitleFromGPT', question, PATIENTLY);
  if (reply.is !== 'done') return { notice: ['제목 추천 실패', failureOf(reply, '요청이 실패했습니다.')] };
  const titles = normalizeRecommendTitleResponse(reply.said);
  if (titles.length > 0) return { options: fittingTitles(titles, most) };
  return { options: [], notice: ['제목 추천', '추천 결과가 비어 있습니다. 직접 입력해 주세요.'] };
}

export async function suggestIntroduction(keyword: string, form = readForm()): Promise<Suggestion> {
  const reply = await callServer('recommendIntroduceFromGPT', draftAbout(keyword, form), PATIENTLY);
  const text = reply.is === 'done' && extractIntroduceFromPayload(reply.said);
  if (text) return { options: [text] };
  const unknown = '추천 소개글을 불러오지 못했습니다. 잠시 후 다시 시도해 주세요.';
  return { notice: ['소개글 추천 실패', failureOf(reply, unknown)] };
}

/** Longer ones don't fit into the field. */
const featureOption = (text: string) => [text.trim().slice(0, 100)];

/** The service's own packages have a fixed text, which nobody needs to be asked for. */
export function packageFeature(form = readForm()): Suggestion | null {
  const text = buildIncentivePackageFeatureCopy(form);
  return text ? { options: featureOption(text) } : null;
}

/** Always offers something: where no text comes, what the form itself says of the offer. */
export async function suggestFeature(keyword: string, form = readForm()): Promise<Suggestion> {
  const reply = await callServer('recommendCopywriteFromGPT', draftAbout(keyword, form));
  const text = reply.is === 'done' && extractCopywriteFromPayload(reply.said);
  if (text) return { options: featureOption(text) };
  return {
    options: featureOption(plainFeatureCopy(form)),
    notice: ['안내', '추천 문구를 불러오지 못했습니다. 잠시 후 다시 시도해 주세요.'],
  };
}
