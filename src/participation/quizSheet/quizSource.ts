import { callServer } from '@/core/http/callServer';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { wonText } from '@/core/values/money';
import { readList, readText, textOf } from '@/core/values/read';
import type { EventPageModel } from '@/event/eventRecord';
import type { FixedQuiz, PreviewFixedQuiz } from './sheetInput';

export interface QuizOption {
  text: string;
  /** Where it stood in the list as served: options are known by this place, however they are shuffled. */
  place: number;
}

export interface Quiz {
  source: 'gpt' | 'fallback_db' | 'election_fixed' | 'local';
  fixedQuestion: string;
  /** What is to be picked, where there is no question: 상품명. */
  subjectName: string;
  quizOptions: QuizOption[];
  /** The place of the right option, where the phone judges. Every other answer is judged by the server. */
  correctOptionIndex?: number;
}

const SUBJECTS: Record<string, string> = {
  rm_title: '이벤트 제목',
  rm_product_name: '상품명',
  rm_sale_price: '판매가',
  rm_edate: '종료일',
  rm_name: '상호',
  rm_target: '대상',
  rm_method: '방법',
  rm_host: '주최',
};

const MOST_OPTIONS = 4;

export const changeSubjectNameToKorean = (subject: string): string => SUBJECTS[subject] ?? '기타';

export function shuffleOptions<Option>(options: readonly Option[]): Option[] {
  const shuffled = [...options];
  for (let last = shuffled.length - 1; last > 0; last -= 1) {
    const other = Math.floor(Math.random() * (last + 1));
    [shuffled[last], shuffled[other]] = [shuffled[other] as Option, shuffled[last] as Option];
  }
  return shuffled;
}

const optionsOf = (choices: readonly unknown[]): QuizOption[] =>
  choices
    .slice(0, MOST_OPTIONS)
    .map((choice, place) => ({ text: textOf(choice), place }))
    .filter(({ text }) => text);

/** Why there is no quiz, in the words for the member. */
export interface QuizFailure {
  title: string;
  message: string;
}

async function requestQuiz(rmId: EventId, myId: MemberId | undefined): Promise<Quiz | QuizFailure> {
  const reply = await callServer('recommendSelectionFromGPT', { rmId, myId }, { tellsLoss: true });
  if (reply.is === 'unknown' && reply.lost) {
    return { title: '퀴즈 오류', message: '일시적인 오류가 발생했습니다. 다시 시도해 주세요.' };
  }
  if (reply.is !== 'done') {
    return { title: '퀴즈 불러오기 실패', message: '서버 응답이 올바르지 않습니다. 다시 시도해 주세요.' };
  }
  const { isStored, subject, choices } = reply.said;
  const quizOptions = optionsOf(choices);
  if (quizOptions.length < MOST_OPTIONS) {
    const message = '선택지가 올바르지 않습니다. 다시 시도하거나 잠시 후 이용해 주세요.';
    return { title: '퀴즈 불러오기 실패', message };
  }
  return {
    source: isStored ? 'fallback_db' : 'gpt',
    fixedQuestion: '',
    subjectName: changeSubjectNameToKorean(subject),
    quizOptions,
  };
}

/** Asks the server for a quiz, and once more when the first answer is of no use. */
export async function recommendSelectionFromGPT(rmId: EventId, myId?: MemberId): Promise<Quiz | QuizFailure> {
  const first = await requestQuiz(rmId, myId);
  return 'quizOptions' in first ? first : requestQuiz(rmId, myId);
}

/** The quiz that came with an election event; null when it has no question or nothing to choose from. */
export function electionQuiz(quiz: FixedQuiz | null | undefined): Quiz | null {
  const fixedQuestion = readText(quiz, 'question');
  const options = optionsOf(readList(quiz, 'choices'));
  if (!fixedQuestion || options.length < 2) return null;
  return { source: 'election_fixed', fixedQuestion, subjectName: '', quizOptions: shuffleOptions(options) };
}

/** A quiz that the phone judges itself: nothing is sent, and nothing paid. */
function localQuiz(fixedQuestion: string, choices: readonly unknown[], right: unknown): Quiz {
  const options = optionsOf(choices);
  const correctOptionIndex = options.some(({ place }) => place === right) ? (right as number) : 0;
  return { source: 'local', fixedQuestion, subjectName: '', quizOptions: shuffleOptions(options), correctOptionIndex };
}

export function practiceQuiz(quiz: FixedQuiz | null | undefined): Quiz | null {
  const election = electionQuiz(quiz);
  return election && localQuiz(election.fixedQuestion, readList(quiz, 'choices'), quiz?.correctIndex);
}

const FILLERS = ['신규 회원 혜택', '기간 한정 안내', '매장 방문 이벤트'];

/** Asks for the price of an event that isn't registered yet, or for what it offers. */
function demoQuiz({ title, productName, businessName, copywrite, origin, sale }: EventPageModel): Quiz {
  const ask = (question: string, answer: string, others: string[]) => {
    const wrong = [...others, ...FILLERS].filter((other) => other && other !== answer);
    return localQuiz(question, [answer, ...new Set(wrong)], 0);
  };
  if (sale) {
    const near = (factor: number) => wonText(Math.max(100, Math.round((sale * factor) / 100) * 100));
    return ask('이 이벤트의 할인 판매가는 얼마인가요?', wonText(sale), [0.8, 1.2, 1.5].map(near));
  }
  if (origin && sale === 0) return ask('광고에서 안내한 할인율은 얼마인가요?', '100%', ['90%', '99%']);
  if (productName) return ask('광고에서 소개한 상품은 무엇인가요?', productName, [title, businessName, copywrite]);
  // Its other texts sound like titles, too.
  return ask('이 이벤트의 제목은 무엇인가요?', title || businessName || '이벤트', []);
}

export function previewQuiz(fixed: PreviewFixedQuiz | null | undefined, event: EventPageModel): Quiz {
  const question = readText(fixed, 'question');
  const choices = readList(fixed, 'choices');
  if (!question || choices.length < MOST_OPTIONS) return demoQuiz(event);
  return localQuiz(question, choices, fixed?.correctAnswer);
}
