import { useRef, useState } from 'react';

/** Runs one thing at a time: a press that comes while it is under way adds nothing. */
export function useOnce() {
  const isUnderWay = useRef(false);
  const [isWaiting, setIsWaiting] = useState(false);
  const run = async (act: (wait: <Answer>(call: Promise<Answer>) => Promise<Answer>) => Promise<void>) => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    try {
      await act(async (call) => {
        setIsWaiting(true);
        try {
          return await call;
        } finally {
          setIsWaiting(false);
        }
      });
    } finally {
      isUnderWay.current = false;
    }
  };
  return { run, isWaiting };
}
