import { isSameData } from '@/core/values/canonicalText';
import { type Row, readFlag, readList, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { webAddressOf } from '@/core/webAddress';
import type { CSEditEvent } from '@/core/wire/rest/registration';
import { parseElectionMetaLoose } from '@/event/candidates/electionRow';
import { withdrawnPledgeIn } from '@/event/candidates/pledgesInTexts';
import {
  hasEqualChoices,
  isValidElectionQuiz,
  QUIZ_CHOICES,
  type SubmittedElectionQuiz,
} from '@/event/candidates/promotionQuiz';
import { createDualContent, pledgesIn, structurePledgeSummary } from '@/event/summaries';

const TEXTS = [
  ...(['candidateName', 'partyName', 'region', 'sgId', 'electionTypeCode', 'candidateId'] as const),
  ...(['sdName', 'sggName', 'wiwName', 'posterUrl', 'pledgeSummary', 'pdfUrl', 'profileText'] as const),
];

export type ElectionText = (typeof TEXTS)[number];

/** Other servers call these by a second name. */
const SECOND_NAMES: Partial<Record<ElectionText, string>> = {
  partyName: 'party',
  sgId: 'electionId',
  electionTypeCode: 'sgTypecode',
};

/** What an event says of the candidate whom it promotes, beside whatever else its server keeps there. */
export type ElectionBlock = Row & Record<ElectionText, string> & { pledges: string[] };

export type QuizBlock = Row & SubmittedElectionQuiz;

/** The part of an event that makes it the promotion of a candidate. */
export interface ElectionPart {
  election_mode: boolean;
  /** Null for the event of a shop. It is kept when the mode is turned off, so that nothing is lost by trying that. */
  election_meta: ElectionBlock | null;
  quiz_json: QuizBlock | null;
}

const namesOf = (field: ElectionText) => [field, SECOND_NAMES[field] ?? field];

const eachText = (read: (field: ElectionText) => string) =>
  Object.fromEntries(TEXTS.map((field) => [field, read(field)])) as Record<ElectionText, string>;

const summariesIn = (meta: Row | null): Row => readRecord(meta, 'executive_summaries') ?? {};

export const filledLines = (lines: readonly unknown[]) => lines.map(textOf).filter(Boolean);

/** The pledges as texts tell them: "1. 버스" as "버스". */
export const pledgesToldOf = ({ pledges }: ElectionBlock) => filledLines(pledges).flatMap(pledgesIn);

function readBlock(meta: Row): ElectionBlock {
  const listed = readList(meta, 'pledges');
  // Voters read them as one text, too. Beside an empty list it is a word of the candidate's, and no pledge.
  const isWord = Array.isArray(meta.pledges) && listed.length === 0;
  const whole = isWord ? [] : readText(meta, 'pledgeFull').split('\n');
  const pledges = [...new Set(filledLines([...whole, ...listed]))];
  const profileText = readText(readRecord(summariesIn(meta), 'profile'), 'full_content');
  return { ...meta, ...eachText((field) => readText(meta, ...namesOf(field))), profileText, pledges };
}

function readQuiz(quiz: Row | null): QuizBlock {
  const choices = readList(quiz, 'choices').map(textOf);
  const correctIndex = Math.min(QUIZ_CHOICES - 1, Math.max(0, Math.trunc(readNumber(quiz, 'correctIndex') ?? 0)));
  return {
    ...quiz,
    question: readText(quiz, 'question'),
    choices: Array.from({ length: QUIZ_CHOICES }, (_, place) => choices[place] ?? ''),
    correctIndex,
  };
}

export function readElectionPart(row: Row): ElectionPart {
  const election_mode = readFlag(row, 'election_mode');
  const meta = parseElectionMetaLoose(row) ?? {};
  if (!election_mode && !readText(meta, 'candidateName')) {
    return { election_mode, election_meta: null, quiz_json: null };
  }
  return { election_mode, election_meta: readBlock(meta), quiz_json: readQuiz(readRecord(row, 'quiz_json')) };
}

type Told = ElectionPart & { title: string; introduce: string };

/** The block as voters' pages read it: what says one thing in several ways says the same everywhere. */
function wholeBlock(saved: Told, changed: Told): Row | null {
  const [former, block] = [saved.election_meta, changed.election_meta];
  if (!former || !block) return null;
  const isNew = (field: ElectionText) => block[field] !== former[field];
  const { profileText, ...texts } = eachText((field) => block[field].trim());
  const { profileText: _own, ...rest } = block;
  const { partyName, region, sgId, electionTypeCode, pledgeSummary } = texts;
  const pledges = filledLines(block.pledges);
  // Whoever makes no pledge may have a word in its place.
  const isWord = pledges.length + former.pledges.length === 0;
  const pledgeFull = isWord ? textOf(block.pledgeFull) : pledges.join('\n');
  const pledge = structurePledgeSummary(pledgeFull);
  const hasNewPledge =
    isNew('pledgeSummary') || !isSameData([pledges, block.pledgeFull], [former.pledges, former.pledgeFull]);
  const isOwnSummary = pledgeSummary !== pledge.summary_content;
  return {
    ...rest,
    ...texts,
    ...{ party: partyName, electionId: sgId, sgTypecode: electionTypeCode, pledges },
    ...(isNew('partyName') && { partyShortName: '' }),
    ...(isNew('region') && { regionName: region, regionLabel: region }),
    ...(isNew('electionTypeCode') && {
      ...{ electionType: electionTypeCode, electionCategory: '', electionTypeLabel: '' },
    }),
    ...(hasNewPledge && {
      pledgeFull,
      pledgeKeywords: pledge.keywords,
      pledgeImpactLine: isOwnSummary ? pledgeSummary : pledge.impactLine,
    }),
    executive_summaries: {
      ...summariesIn(block),
      ...(changed.title !== saved.title && { title: createDualContent(changed.title, 'title') }),
      ...(changed.introduce !== saved.introduce && { introduce: createDualContent(changed.introduce, 'introduce') }),
      ...(isNew('profileText') && { profile: createDualContent(profileText, 'profile') }),
      ...(hasNewPledge && { pledge: { ...pledge, summary_content: pledgeSummary } }),
    },
  };
}

const isBlank = ({ question, choices }: SubmittedElectionQuiz) => [question, ...choices].every((text) => !text.trim());

/** The same as it goes out, and as the event's page shows it. */
export function electionPartOf(
  saved: Told,
  changed: Told,
): Pick<CSEditEvent, 'election_mode' | 'election_meta' | 'quiz_json'> {
  const { election_mode, quiz_json: quiz } = changed;
  if (!election_mode) return { election_mode, election_meta: null, quiz_json: null };
  return {
    election_mode,
    election_meta: wholeBlock(saved, changed),
    quiz_json:
      quiz && !isBlank(quiz)
        ? { ...quiz, question: quiz.question.trim(), choices: quiz.choices.map((choice) => choice.trim()) }
        : null,
  };
}

/** Whether an answer of the quiz tells a withdrawn pledge. One that quotes the title is right, whatever that says. */
export function isAnswerWithdrawn(answer: string, saved: ElectionPart, changed: Told): boolean {
  const [former, block] = [saved.election_meta, changed.election_meta];
  if (!former || !block || answer === changed.title) return false;
  return withdrawnPledgeIn(answer, pledgesToldOf(former), pledgesToldOf(block), former) !== '';
}

const NEEDED = [
  ['candidateName', '후보 이름을 입력해 주세요.'],
  ['partyName', '정당을 입력해 주세요. 정당이 없으면 ‘무소속’이라고 적어 주세요.'],
  ['region', '지역을 입력해 주세요. 예: 경기도 성남시'],
  ['sgId', '선거 ID를 입력해 주세요. 예: 20260603'],
  ['electionTypeCode', '선거 종류 코드를 입력해 주세요. 예: 4'],
] as const;

const PAGES = [
  ['posterUrl', '포스터 URL을 확인해 주세요. 예: https://example.com/poster.jpg'],
  ['pdfUrl', '공약 PDF URL을 확인해 주세요. 예: https://example.com/pledges.pdf'],
] as const;

/**
 * Why what was changed can't go out yet, as a sentence to the candidate. A fault that was there before doesn't hold up
 * the rest.
 */
export function electionRefusal(saved: ElectionPart, changed: Told): string {
  const [former, block, quiz] = [saved.election_meta, changed.election_meta, changed.quiz_json];
  if (!changed.election_mode || !former || !block) return '';
  const gone = NEEDED.find(([field]) => former[field] && !block[field].trim());
  if (gone) return gone[1];
  const wrong = PAGES.find(
    ([field]) => block[field] !== former[field] && block[field].trim() && !webAddressOf(block[field]),
  );
  if (wrong) return wrong[1];
  if (isAnswerWithdrawn(quiz?.choices[quiz.correctIndex] ?? '', saved, changed)) {
    return '퀴즈의 정답이 지금은 공약에 없는 내용입니다. 퀴즈를 고쳐 주세요.';
  }
  if (isSameData(quiz, saved.quiz_json) || isValidElectionQuiz(quiz)) return '';
  return hasEqualChoices(quiz)
    ? '퀴즈에 같은 보기가 있습니다. 보기 4개를 서로 다르게 적어 주세요.'
    : '퀴즈의 질문과 보기 4개를 모두 입력해 주세요.';
}
