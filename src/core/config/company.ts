/** How the law wants a company to be named where it offers something. */
export interface Company {
  /** As it is registered, with its form. */
  name: string;
  representative: string;
  registrationNumber: string;
  address: string;
  /** Of the registration for sales at a distance. */
  salesRegistration: string;
  phone: string;
}

// Nobody answers at what stands behind "||": a build for the service tells which of it is still in there.

const SHARED = {
  address: process.env.EXPO_PUBLIC_COMPANY_ADDRESS || '경기도 성남시 분당구 정자동 (예시)',
  salesRegistration: process.env.EXPO_PUBLIC_COMPANY_SALES_REGISTRATION || '제0000-성남분당-0000호 (예시)',
  phone: process.env.EXPO_PUBLIC_COMPANY_PHONE || '02-000-0000',
};

/** The company that carries the service's name. */
export const SERVICE_COMPANY: Company = {
  name: process.env.EXPO_PUBLIC_SERVICE_COMPANY || '주식회사 퀼로라',
  representative: process.env.EXPO_PUBLIC_SERVICE_COMPANY_HEAD || '홍길동',
  registrationNumber: process.env.EXPO_PUBLIC_SERVICE_COMPANY_NUMBER || '000-00-00000',
  ...SHARED,
};

/** The company that runs the service and is the members' partner. */
export const OPERATING_COMPANY: Company = {
  name: process.env.EXPO_PUBLIC_OPERATING_COMPANY || '주식회사 퀼로라운영',
  representative: process.env.EXPO_PUBLIC_OPERATING_COMPANY_HEAD || '김길동',
  registrationNumber: process.env.EXPO_PUBLIC_OPERATING_COMPANY_NUMBER || '000-00-00001',
  ...SHARED,
};

export const INQUIRY_MAIL = process.env.EXPO_PUBLIC_INQUIRY_MAIL || 'help@quillora.example';

/** For complaints about advertising. */
export const ADVERTISING_MAIL = process.env.EXPO_PUBLIC_ADVERTISING_MAIL || 'ads@quillora.example';

/** The law wants these to be named: who answers for members' data, and for the protection of young people. */
export const PRIVACY_OFFICER = {
  name: process.env.EXPO_PUBLIC_PRIVACY_OFFICER || '홍길동',
  mail: process.env.EXPO_PUBLIC_PRIVACY_MAIL || 'privacy@quillora.example',
};

export const YOUTH_OFFICER = {
  name: process.env.EXPO_PUBLIC_YOUTH_OFFICER || '홍길동',
  position: process.env.EXPO_PUBLIC_YOUTH_OFFICER_POSITION || '서비스 운영 책임자',
  phone: process.env.EXPO_PUBLIC_YOUTH_OFFICER_PHONE || '02-000-0000',
  fax: process.env.EXPO_PUBLIC_YOUTH_OFFICER_FAX || '02-000-0001',
};

export const YOUTH_CONTACT = {
  name: process.env.EXPO_PUBLIC_YOUTH_CONTACT || '홍길동',
  phone: process.env.EXPO_PUBLIC_YOUTH_CONTACT_PHONE || '02-000-0000',
  fax: process.env.EXPO_PUBLIC_YOUTH_CONTACT_FAX || '02-000-0001',
};

/** The videos on the video platform that introduce the service, in the service centre's order; a missing one has no row. */
export const INTRODUCTION_VIDEOS = (process.env.EXPO_PUBLIC_INTRODUCTION_VIDEOS ?? '')
  .split(',')
  .map((id: string) => id.trim());

/** The one of them that tells how to become an advertiser; empty where the build names none. */
export const ADVERTISER_VIDEO = INTRODUCTION_VIDEOS[2] ?? '';
