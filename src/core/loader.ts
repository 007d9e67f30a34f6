import { perSession, whileOpen } from './http/session';

/** Brings the answer; `early` shows a part of it that is there before the rest. */
type Ask<Answer> = (early: (answer: Answer) => void) => Promise<Answer>;

/** Asks for one thing that several screens may want at once, and that may be another one before the answer is there. */
export interface Loader<Answer> {
  /**
   * Asks, unless the same question is under way already. The promise settles with the newest question: the answer or
   * the failure of one that was overtaken is dropped.
   */
  load(question: string, ask: Ask<Answer>): Promise<void>;
  /** Whether the last answer was to this question, and came no longer ago than this. */
  holds(question: string, forMs?: number): boolean;
  /** Asks only if the last answer was to another question. */
  ensure(question: string, ask: Ask<Answer>): Promise<void>;
  /** Nothing that is still on its way counts any more. */
  forget(): void;
}

interface Asked {
  question: string;
  end: Promise<void>;
}

/** `take` puts an answer where the screens find it. It never gets one that was meant for another member. */
export function createLoader<Answer>(take: (answer: Answer) => void): Loader<Answer> {
  const known = perSession(() => ({ newest: null as Asked | null, answered: null as string | null, at: 0 }));

  function start(question: string, ask: Ask<Answer>): Promise<void> {
    const own: Asked = { question, end: Promise.resolve() };
    const isWanted = () => known().newest === own;
    const settle = (use: () => void): Promise<void> | undefined => {
      if (!isWanted()) return known().newest?.end;
      known().newest = null;
      use();
    };
    Object.assign(known(), { newest: own, answered: null });
    own.end = whileOpen(ask((answer) => isWanted() && take(answer))).then(
      (answer) =>
        settle(() => {
          Object.assign(known(), { answered: question, at: Date.now() });
          take(answer);
        }),
      (error) =>
        settle(() => {
          throw error;
        }),
    );
    return own.end;
  }

  const load = (question: string, ask: Ask<Answer>) => {
    const { newest } = known();
    return newest?.question === question ? newest.end : start(question, ask);
  };
  const holds = (question: string, forMs = Number.POSITIVE_INFINITY) =>
    known().answered === question && Date.now() - known().at < forMs;
  return {
    load,
    holds,
    ensure: async (question, ask) => {
      if (!holds(question)) await load(question, ask);
    },
    forget() {
      known().newest = null;
    },
  };
}
