/** How the law wants a company to be named where it offers something. */
export interface Company {
  name: string;
  representative: string;
  registrationNumber: string;
  address: string;
  /** Of the registration for sales at a distance. */
  salesRegistration: string;
  phone: string;
}

const SHARED = {
  address: process.env.EXPO_PUBLIC_COMPANY_ADDRESS || '경기도 성남시 분당구 정자동 (예시)',
  salesRegistration: process.env.EXPO_PUBLIC_COMPANY_SALES_REGISTRATION || '제0000-성남분당-0000호 (예시)',
  phone: process.env.EXPO_PUBLIC_COMPANY_PHONE || '02-000-0000',
};

// Stand-ins until the operator names its own companies.

/** The company that carries the service's name. */
export const SERVICE_COMPANY: Company = {
  name: process.env.EXPO_PUBLIC_SERVICE_COMPANY || '퀼로라',
  representative: process.env.EXPO_PUBLIC_SERVICE_COMPANY_HEAD || '홍길동',
  registrationNumber: process.env.EXPO_PUBLIC_SERVICE_COMPANY_NUMBER || '000-00-00000',
  ...SHARED,
};

/** The company that runs the service and is the members' partner. */
export const OPERATING_COMPANY: Company = {
  name: process.env.EXPO_PUBLIC_OPERATING_COMPANY || '퀼로라운영',
  representative: process.env.EXPO_PUBLIC_OPERATING_COMPANY_HEAD || '김길동',
  registrationNumber: process.env.EXPO_PUBLIC_OPERATING_COMPANY_NUMBER || '000-00-00001',
  ...SHARED,
};

export const INQUIRY_MAIL = process.env.EXPO_PUBLIC_INQUIRY_MAIL || 'help@quillora.example';

/** The videos on the video platform that introduce the service, in the service centre's order; a missing one has no row. */
export const INTRODUCTION_VIDEOS = (process.env.EXPO_PUBLIC_INTRODUCTION_VIDEOS ?? '')
  .split(',')
  .map((id: string) => id.trim());

/** The one of them that tells how to become an advertiser; empty where the build names none. */
export const ADVERTISER_VIDEO = INTRODUCTION_VIDEOS[2] ?? '';
