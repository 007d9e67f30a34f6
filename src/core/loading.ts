import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isInFront, watchForeground } from '@/platform/foreground';
import { watchReconnection } from '@/platform/network';
import { createLoader, type Loader } from './loader';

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

/**
 * Asks whenever the app comes to the front, whichever screen the member sees then, when a lost connection is back, and
 * when the question is another one. With `everyMs` also that often while they look. Without a question nothing is asked.
 */
export function useAskInFront(question: string | null, ask: () => void, everyMs?: number): void {
  const askNow = useEffectEvent(ask);
  useEffect(() => {
    if (question === null) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    const follow = (inFront: boolean) => {
      clearInterval(timer);
      if (!inFront) return;
      askNow();
      if (everyMs) timer = setInterval(() => askNow(), everyMs);
    };
    follow(true);
    const releases = [watchForeground(follow), watchReconnection(() => isInFront() && follow(true))];
    return () => {
      clearInterval(timer);
      for (const release of releases) release();
    };
  }, [question, everyMs]);
}

/** The same for what only this screen needs: it asks as well when the member returns to it, and not beneath others. */
export function useAskOnReturn(question: string, ask: () => void, everyMs?: number): void {
  useAskInFront(useIsFocused() ? question : null, ask, everyMs);
}

/** Asks again for what didn't come, as soon as a lost connection or the member is back. */
export function useAskAgain(isMissing: boolean, ask: () => void): void {
  const askNow = useEffectEvent(ask);
  useEffect(() => {
    if (!isMissing) return;
    const releases = [
      watchForeground((inFront) => inFront && askNow()),
      watchReconnection(() => isInFront() && askNow()),
    ];
    return () => {
      for (const release of releases) release();
    };
  }, [isMissing]);
}

/**
 * What a screen asks for itself alone: undefined until the answer to this very question is there, and again from
 * `askAgain` on. `ask` must not fail; without a question nothing is asked.
 */
export function useAnswer<Answer>(
  question: string | null,
  ask: () => Promise<Answer>,
): [answer: Answer | undefined, askAgain: () => void] {
  const [times, setTimes] = useState(1);
  const [found, setFound] = useState<{ asked: string; answer: Answer }>();
  const askNow = useEffectEvent(ask);
  const asked = question === null ? null : `${times} ${question}`;
  useEffect(() => {
    if (asked === null) return;
    let isWanted = true;
    void askNow().then((answer) => {
      if (isWanted) setFound({ asked, answer });
    });
    return () => {
      isWanted = false;
    };
  }, [asked]);
  return [found?.asked === asked ? found?.answer : undefined, () => setTimes((count) => count + 1)];
}
