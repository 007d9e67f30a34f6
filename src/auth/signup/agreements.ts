import type { Terms } from '@/ui/terms/terms';

export interface Agreements {
  service: boolean;
  privacy: boolean;
  location: boolean;
  marketing: boolean;
}

export type AgreementKey = keyof Agreements;

export const NOTHING_AGREED: Agreements = { service: false, privacy: false, location: false, marketing: false };
const ALL_AGREED: Agreements = { service: true, privacy: true, location: true, marketing: true };

interface AgreementRow {
  key: AgreementKey;
  label: string;
  document?: keyof typeof Terms;
}

export const AGREEMENT_SECTIONS: readonly { title: string; rows: readonly AgreementRow[] }[] = [
  {
    title: '필수',
    rows: [
      { key: 'service', label: '서비스 이용약관', document: 'TermsOfService' },
      { key: 'privacy', label: '개인정보 처리방침', document: 'PrivacyTerms' },
    ],
  },
  {
    title: '선택',
    rows: [
      { key: 'location', label: '위치기반 서비스 (필수)', document: 'LocationAcceptTerms' },
      { key: 'marketing', label: '마케팅 정보 수신' },
    ],
  },
];

/** Events are found by their distance, so the position is required like the others. */
export const areTermsReady = ({ service, privacy, location }: Agreements): boolean => service && privacy && location;

export const isAllAgreed = (agreements: Agreements): boolean => areTermsReady(agreements) && agreements.marketing;

export const toggleAll = (agreements: Agreements): Agreements =>
  isAllAgreed(agreements) ? NOTHING_AGREED : ALL_AGREED;
