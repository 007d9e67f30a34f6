import { useRef, useState } from 'react';

type Wait = <Answer>(call: Promise<Answer>) => Promise<Answer>;

/** Runs one thing at a time: a press that comes while it is under way adds nothing. */
export function useOnce() {
  const isUnderWay = useRef(false);
  const [isWaiting, setIsWaiting] = useState(false);
  const wait: Wait = (call) => {
    setIsWaiting(true);
    return call.finally(() => setIsWaiting(false));
  };
  const run = async (act: (wait: Wait) => Promise<void>) => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    await act(wait).finally(() => {
      isUnderWay.current = false;
    });
  };
  return { run, isWaiting };
}
