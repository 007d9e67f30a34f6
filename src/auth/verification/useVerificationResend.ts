/*
 * Joins a send gate to React state, so that a screen can draw what the gate decides. begin claims
 * the gate and end releases it, while cooldown and reopen set the wait. After each of these the
 * state is brought up to date, because a change inside the gate redraws nothing by itself.
 */
import { useEffect, useState } from 'react';
import { createVerificationSendGate } from './sendGate';

/** One screen's way to ask for codes: one at a time, with a wait that its button counts down. */
export function useVerificationResend() {
  const [gate] = useState(() => createVerificationSendGate());
  const [sending, setSending] = useState(false);
  const [secondsLeft, setSecondsLeft] = useState(0);
  const isWaiting = secondsLeft > 0;

  // Depends on isWaiting, not on secondsLeft, so one interval lasts the whole wait instead of
  // being remade every second. It is cleared once the count reaches 0.
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(() => setSecondsLeft(gate.secondsLeft()), 1000);
    return () => clearInterval(timer);
  }, [isWaiting, gate]);

  return {
    sending,
    secondsLeft,
    begin(): boolean {
      const isFree = gate.begin();
      if (isFree) setSending(true);
      return isFree;
    },
    end(): void {
      gate.end();
      setSending(false);
    },
    cooldown(seconds?: number): void {
      // The gate may be given no number, so the seconds to show are read back from it.
      gate.cooldown(seconds);
      setSecondsLeft(gate.secondsLeft());
    },
    reopen(): void {
      gate.reopen();
      setSecondsLeft(0);
    },
  };
}
