import { firstUnits } from '@/core/text/letters';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readList, readText, textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import type { CSElectionCopy, ElectionAiContext } from '@/core/wire/rest/elections';
import { requestElectionCopy } from '../copy/requestElectionCopy';
import type { PromoType } from './estimates';

/** The three tones in which a promotion is written, and what stands there where the server writes none. */
export const TONE_DEFS = [
  { id: 'emotional', label: '감성형', subtitle: '공감·연대 중심' },
  { id: 'practical', label: '실무형', subtitle: '실천·성과 중심' },
  { id: 'vision', label: '미래비전형', subtitle: '비전·도약 중심' },
] as const;

export interface PromoCopyVariant {
  /** That of its tone. */
  id: string;
  label: string;
  subtitle: string;
  text: string;
}

/** What the copywriter needs for a strategy beyond what is known of the candidate. */
export interface StrategyContext extends ElectionAiContext {
  promoType?: PromoType;
  pledgeHighlights?: string;
  pdfUrl?: string;
}

/** Comes when the candidate doesn't want to wait for the copywriter any longer. */
export type EndOfPatience = Promise<Record<string, never>>;

const ENDLESS: EndOfPatience = new Promise(() => {});

/** Never fails: an answer that doesn't come is an empty one. */
async function askForStrategy(
  copyType: CSElectionCopy['copyType'],
  context: StrategyContext,
  endOfPatience: EndOfPatience,
): Promise<Row> {
  const asked = { timeoutMs: 28_000, trace: 'estrategy' };
  try {
    return await Promise.race([requestElectionCopy(copyType, context, asked), endOfPatience]);
  } catch (error) {
    console.warn('[ELECTION_PROMO_STRATEGY]', copyType, messageOf(error));
    return {};
  }
}

const LONGEST_PLEDGE = 48;
/** Beside the rest of its text, which may have 300 letters. */
const ROOM_FOR_PLEDGES = 180;
/** For the drafts that the candidate alone reads. */
const NO_PLEDGE = '지역과 함께하는 변화';

const pledgesOf = ({ pledges }: ElectionAiContext): string[] =>
  pledges
    .split(/[\r\n]+/)
    .map((pledge) => firstUnits(pledge.trim(), LONGEST_PLEDGE))
    .filter(Boolean);

/** "소아과 야간 진료·도서관 연장 등": a text that is chosen takes the place of all of them. */
function toldPledges(context: ElectionAiContext): string {
  const pledges = pledgesOf(context);
  const fitting = pledges.filter((_, place) => pledges.slice(0, place + 1).join('·').length <= ROOM_FOR_PLEDGES);
  return fitting.join('·') + (fitting.length < pledges.length ? ' 등' : '') || NO_PLEDGE;
}

/** What the app writes itself, in each tone. It promises nothing that the candidate hasn't promised. */
function ownPromoTexts(context: ElectionAiContext): Record<(typeof TONE_DEFS)[number]['id'], string> {
  const name = context.candidateName ? `${context.candidateName} 후보` : '후보';
  const place = context.region ? `${context.region} ` : '';
  const pledges = pledgesOf(context).length > 0 && toldPledges(context);
  const ifAny = (text: string) => (pledges ? `${text} ` : '');
  return {
    emotional: `${ifAny(`${place}이웃에게 드리는 약속, ${pledges}.`)}${withParticle(name, '과/와')} 이야기를 나눠 주세요.`,
    practical: `${ifAny(`${withParticle(pledges || '', '을/를')} 추진합니다.`)}${name}에게 궁금한 점을 물어봐 주세요.`,
    vision: `${ifAny(`${place}다음 도약, ${pledges}에서 시작합니다.`)}${name}의 제안에 의견을 들려주세요.`,
  };
}

/** The promotion's text in each tone: all from the server, or all of the app's own. */
export async function generatePromoCopyVariants(
  context: StrategyContext,
  endOfPatience = ENDLESS,
): Promise<{ variants: PromoCopyVariant[]; source: 'gpt' | 'fallback' }> {
  const answered = readList(await askForStrategy('promo_strategy', context, endOfPatience), 'variants');
  const written = TONE_DEFS.map((tone, place) => ({
    id: readText(answered[place], 'tone', 'id') || tone.id,
    label: readText(answered[place], 'label') || tone.label,
    subtitle: readText(answered[place], 'subtitle') || tone.subtitle,
    text: readText(answered[place], 'text'),
  }));
  if (written.every(({ text }) => text)) return { variants: written, source: 'gpt' };
  const own = ownPromoTexts(context);
  return { variants: TONE_DEFS.map((tone) => ({ ...tone, text: own[tone.id] })), source: 'fallback' };
}

interface PledgeBook {
  pdfUrl: string;
  /** What was read from it. */
  textExcerpt: string;
}

interface PledgePdfStrategy {
  draftLines: string[];
  source: 'gpt' | 'fallback_excerpt' | 'fallback';
}

/** What to put first, from the candidate's printed pledges. */
export async function analyzePledgePdfStrategy(
  context: StrategyContext,
  { pdfUrl, textExcerpt }: PledgeBook,
  endOfPatience = ENDLESS,
): Promise<PledgePdfStrategy> {
  const excerpt = (textExcerpt || context.ocrText).trim();
  const book = { pdfUrl: pdfUrl.slice(0, 500), ocrText: firstUnits(excerpt, 3500) };
  const answer = await askForStrategy('pdf_strategy', { ...context, ...book }, endOfPatience);
  const written = readList(answer, 'draftLines').map(textOf).filter(Boolean);
  if (written.length >= 2) return { draftLines: written.slice(0, 3), source: 'gpt' };
  const [pledge = NO_PLEDGE] = pledgesOf(context);
  return {
    draftLines: [
      `핵심 공약 ${withParticle(`「${pledge}」`, '을/를')} ${withParticle(context.candidateName || '후보', '이/가')} 가장 먼저 실행할 우선 과제로 제시합니다.`,
      `지역 현안 데이터를 공개하고, ${toldPledges(context)} 추진 과정을 분기별로 점검·보고합니다.`,
      '유권자 참여 채널을 열어 공약 이행 의제를 함께 설계하는 열린 캠페인을 운영합니다.',
    ],
    source: excerpt ? 'fallback_excerpt' : 'fallback',
  };
}
