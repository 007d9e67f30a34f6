import { extractList } from '@/core/http/lists';
import { type Row, readNumber, readRecord, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { byStatus, mustList, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';

export interface CSLoadViewBenefitList {
  os: string;
}

export interface SCLoadViewBenefitList {
  pageList: Row[];
}

export interface CSConfirmParticipationBenefit {
  campId: number;
  /** The phone's advertising identifier, where it gives one. */
  adId?: string;
}

export type SCConfirmParticipationBenefit = object;

export interface CSRequestParticipationBenefit extends CSConfirmParticipationBenefit {
  ctvId: number;
  os: string;
  userId?: string;
  ip?: string;
}

export interface SCRequestParticipationBenefit {
  data: {
    /** 200 when the member may take part. */
    result: number;
    /** Where they do so. */
    lurl?: string;
    /** Why they may not. */
    errmsg?: string;
  };
}

export interface CSConfirmInstallationBenefit extends CSConfirmParticipationBenefit {
  ctvId: number | string;
  os: string;
}

export interface SCConfirmInstallationBenefit {
  /** 200 when the points were paid. */
  result: number;
}

interface BenefitCalls {
  loadViewBenefitList: Call<CSLoadViewBenefitList, SCLoadViewBenefitList>;
  requestParticipationBenefit: Call<CSRequestParticipationBenefit, SCRequestParticipationBenefit>;
  confirmParticipationBenefit: Call<CSConfirmParticipationBenefit, SCConfirmParticipationBenefit>;
  confirmInstallationBenefit: Call<CSConfirmInstallationBenefit, SCConfirmInstallationBenefit>;
}

export const benefitRules = {
  loadViewBenefitList: (answer): Reply<Row[]> => {
    const reply = mustList<Row>('pageList')(answer);
    const isWhole = reply.is === 'done' && reply.said.length === extractList(answer.data, ['pageList'])?.length;
    return isWhole || reply.is === 'refused' ? reply : { is: 'unknown', told: reply.told };
  },
  requestParticipationBenefit: says((answer) => {
    const data = readRecord(answer, 'data');
    return data
      ? {
          isJoined: readNumber(data, 'result') === httpStatusCode.SUCCESS,
          landing: readText(data, 'lurl'),
          reason: readText(data, 'errmsg'),
        }
      : undefined;
  }),
  confirmParticipationBenefit: byStatus({ 409: 'conflict' }),
  // Any other result than that of success says that the points were paid before.
  confirmInstallationBenefit: says((answer) => {
    const result = readNumber(answer, 'result');
    return result === null ? undefined : { isPaid: result === httpStatusCode.SUCCESS };
  }),
} satisfies RulesOf<BenefitCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends BenefitCalls {}
}

// The server offers these as well; the app does without them.

export interface CSLoadPageContent {
  a_idx: number;
}

export interface SCLoadPageContent {
  pageDatum: Row;
}
