import { numberOf } from '@/core/values/read';

const DEFAULT_WAIT_S = 60;

export interface VerificationSendGate {
  secondsLeft(): number;
  /** False while a code is being sent and while the next one has to wait. */
  begin(): boolean;
  end(): void;
  cooldown(seconds?: unknown): void;
  /** Ends the wait: it was for another number. */
  reopen(): void;
}

export function createVerificationSendGate(clock: () => number = Date.now): VerificationSendGate {
  let inFlight = false;
  let closedUntil = 0;
  return {
    secondsLeft: () => Math.max(0, Math.ceil((closedUntil - clock()) / 1000)),
    begin() {
      if (inFlight || clock() < closedUntil) return false;
      inFlight = true;
      return true;
    },
    end() {
      inFlight = false;
    },
    cooldown(seconds) {
      const wait = numberOf(seconds) ?? 0;
      closedUntil = clock() + (wait > 0 ? wait : DEFAULT_WAIT_S) * 1000;
    },
    reopen() {
      closedUntil = 0;
    },
  };
}
