import type { Terms } from '@/ui/terms/terms';

export interface Agreements {
  /** Nobody younger may join without their parents. */
  age: boolean;
  service: boolean;
  privacy: boolean;
  location: boolean;
  marketing: boolean;
}

export type AgreementKey = keyof Agreements;

export const NOTHING_AGREED: Agreements = {
  age: false,
  service: false,
  privacy: false,
  location: false,
  marketing: false,
};

interface AgreementRow {
  key: AgreementKey;
  label: string;
  document?: keyof typeof Terms;
}

/** What one screen asks a new member to agree to. */
export interface AgreementOffer {
  all: string;
  /** The link to a document; an arrow where it has no words. */
  read?: string;
  sections: readonly { title?: string; rows: readonly AgreementRow[] }[];
}

export const SIGNUP_AGREEMENTS: AgreementOffer = {
  all: '전체 동의',
  sections: [
    {
      title: '필수',
      rows: [
        { key: 'age', label: '만 14세 이상이에요' },
        { key: 'service', label: '서비스 이용약관', document: 'TermsOfService' },
        { key: 'privacy', label: '개인정보 처리방침', document: 'PrivacyTerms' },
        { key: 'location', label: '위치기반 서비스 (필수)', document: 'LocationAcceptTerms' },
      ],
    },
    {
      title: '선택',
      rows: [{ key: 'marketing', label: '마케팅 정보 수신' }],
    },
  ],
};

/** The same documents, before anything else is asked. */
export const REQUIRED_AGREEMENTS: AgreementOffer = {
  all: '약관 전체 동의',
  read: '보기',
  sections: [
    {
      rows: [
        { key: 'age', label: '[필수] 만 14세 이상이에요' },
        { key: 'service', label: '[필수] 퀼로라 서비스 이용약관 동의', document: 'TermsOfService' },
        { key: 'privacy', label: '[필수] 개인정보 수집 및 활용 동의', document: 'PrivacyTerms' },
        { key: 'location', label: '[필수] 위치정보 수집 이용 동의', document: 'LocationAcceptTerms' },
      ],
    },
  ],
};

/** Events are found by their distance, so the position is required like the others. */
export const areTermsReady = ({ age, service, privacy, location }: Agreements): boolean =>
  age && service && privacy && location;

const keysOf = ({ sections }: AgreementOffer) => sections.flatMap(({ rows }) => rows.map(({ key }) => key));

export const isAllAgreed = (offer: AgreementOffer, agreements: Agreements): boolean =>
  keysOf(offer).every((key) => agreements[key]);

export function toggleAll(offer: AgreementOffer, agreements: Agreements): Agreements {
  const isOn = !isAllAgreed(offer, agreements);
  return { ...agreements, ...Object.fromEntries(keysOf(offer).map((key) => [key, isOn])) };
}
