import type { Row } from '@/core/values/read';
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

declare module '@/core/wire/payload' {
  interface RestCalls extends CompanyCalls {}
}
