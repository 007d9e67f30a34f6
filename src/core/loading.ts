import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { watchForeground } from '@/platform/foreground';
import { createLoader, type Loader } from './loader';
import { askOnceBack, countLosses } from './reconnection';

/** A screen draws itself anew while it waits: the answer goes to what it draws last. */
function createScreenLoader<Answer>() {
  let takeLatest = (_answer: Answer) => {};
  return {
    loader: createLoader<Answer>((answer) => takeLatest(answer)),
    handTo(take: (answer: Answer) => void) {
      takeLatest = take;
    },
  };
}

/** A loader for one screen: once that has gone, no answer counts. */
export function useLoader<Answer>(take: (answer: Answer) => void): Loader<Answer> {
  const [{ loader, handTo }] = useState(createScreenLoader<Answer>);
  useEffect(() => handTo(take));
  useEffect(() => loader.forget, [loader]);
  return loader;
}

/** What asks by itself, while the member may be reading, has nobody see that: `isSeen` is false then. */
type Ask<Answer> = (isSeen: boolean) => Answer;

/**
 * Asks whenever the app comes to the front, whichever screen the member sees then, when the server answers again after a
 * loss, and when the question is another one. With `everyMs` also that often while they look. Without a question nothing is
 * asked.
 */
export function useAskInFront(question: string | null, ask: Ask<void>, everyMs?: number): void {
  const askNow = useEffectEvent(ask);
  useEffect(() => {
    if (question === null) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    const follow = (inFront: boolean, isSeen = true) => {
      clearInterval(timer);
      if (!inFront) return;
      askNow(isSeen);
      if (everyMs) timer = setInterval(() => askNow(false), everyMs);
    };
    follow(true);
    const releases = [watchForeground((inFront) => follow(inFront)), askOnceBack(() => follow(true, false))];
    return () => {
      clearInterval(timer);
      for (const release of releases) release();
    };
  }, [question, everyMs]);
}

/** The same for what only this screen needs: it asks as well when the member returns to it, and not beneath others. */
export function useAskOnReturn(question: string, ask: Ask<void>, everyMs?: number): void {
  useAskInFront(useIsFocused() ? question : null, ask, everyMs);
}

/** Asks again for what didn't come until it is there, while the member looks at its screen. `ask` shows no sign of it. */
export function useAskAgain(isMissing: boolean, ask: () => void): void {
  const askNow = useEffectEvent(ask);
  const isAwaited = useIsFocused() && isMissing;
  useEffect(() => (isAwaited ? askOnceBack(() => askNow(), true) : undefined), [isAwaited]);
}

const saysSomething = (answer: unknown): boolean =>
  Array.isArray(answer) ? answer.length > 0 : answer instanceof Map ? answer.size > 0 : Boolean(answer);

/**
 * What a screen asks for itself alone: undefined until the answer to this very question is there, and again from
 * `askAgain` on. `ask` must not fail; without a question nothing is asked. `isGood` tells an answer from a failure that
 * isn't empty. A good one stays, with all that the member has begun on it; any other may come of a loss, and is asked for
 * anew until it is good or nothing gets lost.
 */
export function useAnswer<Answer>(
  question: string | null,
  ask: Ask<Promise<Answer>>,
  isGood: (answer: Answer) => boolean = saysSomething,
): [answer: Answer | undefined, askAgain: () => void] {
  const [times, setTimes] = useState(1);
  const [found, setFound] = useState<{ asked: string; answer: Answer; hadLosses: boolean }>();
  const askNow = useEffectEvent(ask);
  const asked = question === null ? null : `${times} ${question}`;
  const current = found?.asked === asked ? found : undefined;
  const [renewal, setRenewal] = useState<{ of: string | null }>();
  const isMissing = Boolean(current?.hadLosses && !isGood(current.answer));
  useAskAgain(isMissing, () => setRenewal({ of: asked }));
  useEffect(() => {
    if (asked === null) return;
    let isWanted = true;
    const lossesBefore = countLosses();
    void askNow(renewal?.of !== asked).then((answer) => {
      if (isWanted) setFound({ asked, answer, hadLosses: countLosses() > lossesBefore });
    });
    return () => {
      isWanted = false;
    };
  }, [asked, renewal]);
  return [current?.answer, () => setTimes((count) => count + 1)];
}
