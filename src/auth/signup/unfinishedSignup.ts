import { isRow, readText } from '@/core/values/read';
import { tabMemory } from '@/platform/tabMemory';

/** What a signup has been told before the number is proved. Passwords and proofs never belong to it. */
export interface UnfinishedSignup {
  name: string;
  phone: string;
  hasConsent: boolean;
  /** The number that has got a code. */
  codeSentTo: string;
}

const KEY = 'unfinishedSignup';

/** Browsers drop a tab while its owner reads the text message: the page that loads anew goes on where it was. */
export const keepUnfinishedSignup = (signup: UnfinishedSignup) => tabMemory.keep(KEY, JSON.stringify(signup));

export const forgetUnfinishedSignup = () => tabMemory.forget(KEY);

export function readUnfinishedSignup(): Partial<UnfinishedSignup> {
  try {
    const kept: unknown = JSON.parse(tabMemory.read(KEY) ?? 'null');
    if (!isRow(kept)) return {};
    const [name, phone, codeSentTo] = ['name', 'phone', 'codeSentTo'].map((field) => readText(kept, field));
    return { name, phone, codeSentTo, hasConsent: kept.hasConsent === true };
  } catch {
    return {};
  }
}
