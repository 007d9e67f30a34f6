import { useRef, useState } from 'react';
import { toast } from '@/core/notice';

type Wait = <Answer>(call: Promise<Answer>) => Promise<Answer>;

/** Runs one thing at a time: a press that comes while it is under way adds nothing. */
export function useOnce() {
  const isUnderWay = useRef(false);
  /** Whether the member went on to something else while the answer is still out. */
  const isLeftAlone = useRef(false);
  const [isWaiting, setIsWaiting] = useState(false);
  const wait: Wait = (call) => {
    setIsWaiting(!isLeftAlone.current);
    return call.finally(() => setIsWaiting(false));
  };
  const run = async (act: (wait: Wait) => Promise<unknown>) => {
    if (isUnderWay.current) {
      if (isLeftAlone.current) toast('앞서 보낸 요청의 답을 기다리고 있어요.');
      return;
    }
    isUnderWay.current = true;
    isLeftAlone.current = false;
    await act(wait).finally(() => {
      isUnderWay.current = false;
    });
  };
  const stopWaiting = () => {
    isLeftAlone.current = true;
    setIsWaiting(false);
  };
  return { run, isWaiting, stopWaiting };
}

/** The work of a button that is busy from its press on. */
export function useOnceAtATime<Given extends unknown[]>(
  work: (...given: Given) => Promise<unknown>,
): [press: (...given: Given) => void, isBusy: boolean] {
  const { run, isWaiting } = useOnce();
  return [(...given) => void run((wait) => wait(work(...given))), isWaiting];
}
