import { type Row, readText } from '@/core/values/read';
import { type Answer, affirms, type Reply, type RulesOf } from '../reply';
import type { Call } from './call';

export interface CompanyRecord {
  id: string | number;
  /** Rises with every save. A save names the version from which it was made. */
  version: string | number;
  profile: Row;
}

export interface CSCompanies {
  action: 'list' | 'load' | 'create' | 'save';
  companyId?: string | number;
  expectedVersion?: string | number;
  profile?: object;
  /** The advertiser has looked the fields over. */
  confirmed?: true;
}

export interface SCCompanies {
  ok: boolean;
  code: string;
  companies: CompanyRecord[];
  company: CompanyRecord;
}

export interface CSReadCertificate {
  imageBase64: string;
  /** Only a PDF says what it is. */
  mimeType?: 'application/pdf';
}

export interface SCReadCertificate {
  ok: boolean;
  code: string;
  profile: Row;
}

interface CompanyCalls {
  'advertiser/companies': Call<CSCompanies, SCCompanies>;
  'ocr/business-registration': Call<CSReadCertificate, SCReadCertificate>;
}

/** Refused with the server's code, such as "COMPANY_ALREADY_EXISTS". */
function readCompanies(answer: Answer): Reply<Row, string> {
  const reply = affirms('ok')(answer);
  return reply.is === 'refused' ? { ...reply, why: readText(answer.data, 'code') || reply.why } : reply;
}

export const companyRules = {
  'advertiser/companies': readCompanies,
  'ocr/business-registration': readCompanies,
} satisfies RulesOf<CompanyCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends CompanyCalls {}
}
