/** What a browser needs to read the code of an incoming text message; a phone's keyboard offers it by itself. */
export interface AutofillEnvironment {
  isSecureContext?: boolean;
  OTPCredential?: unknown;
  navigator?: { credentials?: { get?(options: object): Promise<unknown> } };
  addEventListener?(event: 'pagehide', listener: () => void, options?: object): void;
  removeEventListener?(event: 'pagehide', listener: () => void): void;
}

const PATIENCE_MS = 120_000;

/** Waits for the code of one text message. Answers how to stop waiting; a code that comes later is dropped. */
export function startSmsAutofill(
  onCode: (code: string) => void,
  environment: AutofillEnvironment = globalThis as AutofillEnvironment,
): () => void {
  const { credentials } = environment.navigator ?? {};
  if (!environment.isSecureContext || !environment.OTPCredential || !credentials?.get) return () => {};

  const request = new AbortController();
  const cancel = () => {
    if (request.signal.aborted) return;
    request.abort();
    clearTimeout(timer);
    environment.removeEventListener?.('pagehide', cancel);
  };
  const timer = setTimeout(cancel, PATIENCE_MS);
  environment.addEventListener?.('pagehide', cancel, { once: true });

  const receive = (credential: unknown) => {
    const { code } = (credential ?? {}) as { code?: unknown };
    if (!request.signal.aborted && typeof code === 'string' && /^\d{6}$/.test(code)) onCode(code);
  };
  try {
    credentials
      .get({ otp: { transport: ['sms'] }, signal: request.signal })
      .then(receive)
      .catch(() => {})
      .finally(cancel);
  } catch {
    cancel();
  }
  return cancel;
}
