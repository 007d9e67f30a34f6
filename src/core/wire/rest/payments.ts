import type { MemberId } from '@/core/records/member';
import { readNumber, readText } from '@/core/values/read';
import { byStatus, type RulesOf, says } from '../reply';
import type { Call } from './call';

export interface CSCheckPayment {
  impUid?: string;
  myId: MemberId;
  balance: number;
  payMethod: string;
}

export interface SCCheckPayment {
  impUid: string;
}

export interface CSCheckVbank {
  impUid: string;
}

export interface SCCheckVbank {
  holder: string;
  bankName: string;
  bankNum: string;
  /** Seconds since 1970. */
  endDate: number | string;
  amount: number;
}

interface PaymentCalls {
  checkPayment: Call<CSCheckPayment, SCCheckPayment>;
  checkVbank: Call<CSCheckVbank, SCCheckVbank>;
}

export const paymentRules = {
  checkPayment: byStatus(),
  // Nobody may pay into an account of which something is missing: whoever shows it has to look.
  checkVbank: says((account) => ({
    holder: readText(account, 'holder'),
    bankName: readText(account, 'bankName'),
    bankNum: readText(account, 'bankNum'),
    amount: readNumber(account, 'amount'),
    endDate: readNumber(account, 'endDate'),
  })),
} satisfies RulesOf<PaymentCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends PaymentCalls {}
}

// The server offers these as well; the app does without them.

export type CSTestCheckPayment = CSCheckPayment;

export interface CSGetEncryptedProperty {
  method: string;
  trdDt: string;
  trdTm: string;
  mchtTrdNo: string;
  trdAmt: string;
}

export interface SCGetEncryptedProperty {
  mchtId: string;
  encryptedTrdAmt: string;
  pktHash: string;
}
