import type { ReplyOf } from '@/core/wire/rules';

export interface PhoneLoginRequestGate {
  /** False while a request is under way and while the server wants to be left alone. */
  begin(): boolean;
  finish(): void;
  observe(reply: ReplyOf<'login'>): void;
  remainingSeconds(): number;
  /** Whether the server refused number and password: a stored password would only be refused again. */
  requiresManualPassword(): boolean;
}

/** Lets one login go at a time, and none while the server's rate limit lasts. */
export function createPhoneLoginRequestGate(clock: () => number = Date.now): PhoneLoginRequestGate {
  let inFlight = false;
  let lockedUntil = 0;
  let manualPasswordRequired = false;

  return {
    begin() {
      if (inFlight || clock() < lockedUntil) return false;
      inFlight = true;
      return true;
    },
    finish() {
      inFlight = false;
    },
    observe(reply) {
      if (reply.is === 'refused' && reply.why === 'LOGIN_INVALID') manualPasswordRequired = true;
      if (reply.is === 'done') manualPasswordRequired = false;
      if (reply.waitSec) lockedUntil = Math.max(lockedUntil, clock() + reply.waitSec * 1000);
    },
    remainingSeconds: () => Math.max(0, Math.ceil((lockedUntil - clock()) / 1000)),
    requiresManualPassword: () => manualPasswordRequired,
  };
}
