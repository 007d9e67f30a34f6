import type { MemberId } from '@/core/records/member';
import { byStatus, type RulesOf } from '../reply';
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

interface PaymentCalls {
  checkPayment: Call<CSCheckPayment, SCCheckPayment>;
  testCheckPayment: Call<CSCheckPayment, SCCheckPayment>;
  checkVbank: Call<CSCheckVbank, SCCheckVbank>;
  getEncryptedProperty: Call<CSGetEncryptedProperty, SCGetEncryptedProperty>;
}

export const paymentRules = {
  checkPayment: byStatus(),
} satisfies Partial<RulesOf<PaymentCalls>>;

declare module '@/core/wire/payload' {
  interface RestCalls extends PaymentCalls {}
}
