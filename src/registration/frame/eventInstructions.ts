import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { sessionToken } from '@/core/http/session';
import { type Row, readAnswer, readText, textOf } from '@/core/values/read';
import { readForm, writeForm } from '@/eventForm/formFields';

const LONGEST_TEXT = 4000;
const MOST_SUGGESTIONS = 30;

/** A product that the assistant suggests for the order board. Its owner has yet to look at it and to name its price. */
interface KioskSuggestion {
  name: string;
  sourceProductId: string;
  status: 'pending';
  price: null;
  priceLabel: '가격 미정';
}

/** The texts that were written for a general event, for its advertiser to read. */
export interface EventInstructionDraft {
  copy: string;
  introduction: string;
  features: string;
  kioskSuggestions: KioskSuggestion[];
}

const invalid = () => new Error('AI_DRAFT_INVALID');

function readLine(value: unknown): string {
  if (!textOf(value) || String(value).length > LONGEST_TEXT) throw invalid();
  return textOf(value);
}

function readSuggestion(value: unknown): KioskSuggestion {
  const name = readText(value, 'name');
  const sourceProductId = readText(value, 'sourceProductId');
  if (!name || !sourceProductId) throw invalid();
  return { name, sourceProductId, status: 'pending', price: null, priceLabel: '가격 미정' };
}

/** Takes an answer whole or not at all: one that claims to be reviewed, or to send itself, is refused. */
export function validateEventInstructionDraft(answer: Row): EventInstructionDraft {
  const isProposal = answer.reviewStatus === 'pending' && readAnswer(answer, 'autoSubmit') === false;
  if (!isProposal) throw invalid();
  const { copy, introduction, features, kioskSuggestions } = answer;
  if (!Array.isArray(kioskSuggestions) || kioskSuggestions.length > MOST_SUGGESTIONS) throw invalid();
  return {
    copy: readLine(copy),
    introduction: readLine(introduction),
    features: readLine(features),
    kioskSuggestions: kioskSuggestions.map(readSuggestion),
  };
}

/** Has the texts written as the advertiser asks for them. Fails with a code. */
export async function requestEventTexts(instruction: string): Promise<EventInstructionDraft> {
  const myId = readAtom(idState);
  if (!myId || !sessionToken()) throw new Error('AUTH_REQUIRED');
  const body = {
    myId,
    instruction: instruction.trim(),
    context: { title: readForm().title },
    autoSubmit: false,
  } as const;
  const options = { timeoutMs: 45_000 };
  const reply = await callServer('ai/event-instructions', body, options);
  if (reply.is === 'refused' && reply.why === 'notOffered') throw new Error('NOT_CONFIGURED');
  if (reply.is !== 'done') throw new Error('AI_FAILED');
  return validateEventInstructionDraft(reply.said);
}

const FAILURES: Partial<Record<string, string>> = {
  NOT_CONFIGURED: '음성 입력은 가능하지만 AI 작성 서버가 아직 연결되지 않았어요. 생성 완료로 처리하지 않습니다.',
  AUTH_REQUIRED: '정상 로그인 후 다시 요청해 주세요.',
};

export const failureOf = (error: unknown): string =>
  FAILURES[readText(error, 'message')] ?? '초안 생성에 실패했어요. 기존 작성 내용은 그대로입니다.';

/** An event has no place of their own for its features: customers read them below its introduction. */
export const applyEventTexts = ({ copy, introduction, features }: EventInstructionDraft): void =>
  writeForm({ copywrite: copy, introduce: `${introduction}\n\n${features}` });
