import { useEffect, useRef, useState } from 'react';

/** What all ways to log in share. */
export interface LoginStatus {
  /** Something is under way, for long enough that the member should see it. */
  busy: boolean;
  /** The line under the form. */
  message: string;
  setMessage(message: string): void;
  /** Runs one login at a time, however often and wherever the member presses; the others are dropped. */
  run<T>(work: () => Promise<T>): Promise<T | undefined>;
}

/** Most answers come sooner: a form that greys out for a blink looks broken, and drawing that holds a cheap phone up. */
const PATIENCE_MS = 500;

export function useLoginStatus(): LoginStatus {
  const [isRunning, setRunning] = useState(false);
  const [busy, setBusy] = useState(false);
  const [message, setMessage] = useState('');
  const running = useRef(false);

  useEffect(() => {
    if (!isRunning) return setBusy(false);
    const timer = setTimeout(() => setBusy(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isRunning]);

  async function run<T>(work: () => Promise<T>): Promise<T | undefined> {
    if (running.current) return undefined;
    running.current = true;
    setRunning(true);
    setMessage('');
    return work().finally(() => {
      running.current = false;
      setRunning(false);
    });
  }

  return { busy, message, setMessage, run };
}
