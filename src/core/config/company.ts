import { STAND_INS } from './standIns';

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

const SHARED = {
  address: process.env.EXPO_PUBLIC_COMPANY_ADDRESS || STAND_INS.COMPANY_ADDRESS,
  salesRegistration: process.env.EXPO_PUBLIC_COMPANY_SALES_REGISTRATION || STAND_INS.COMPANY_SALES_REGISTRATION,
  phone: process.env.EXPO_PUBLIC_COMPANY_PHONE || STAND_INS.COMPANY_PHONE,
};

/** The company that carries the service's name. */
export const SERVICE_COMPANY: Company = {
  name: process.env.EXPO_PUBLIC_SERVICE_COMPANY || STAND_INS.SERVICE_COMPANY,
  representative: process.env.EXPO_PUBLIC_SERVICE_COMPANY_HEAD || STAND_INS.SERVICE_COMPANY_HEAD,
  registrationNumber: process.env.EXPO_PUBLIC_SERVICE_COMPANY_NUMBER || STAND_INS.SERVICE_COMPANY_NUMBER,
  ...SHARED,
};

/** The company that runs the service and is the members' partner. */
export const OPERATING_COMPANY: Company = {
  name: process.env.EXPO_PUBLIC_OPERATING_COMPANY || STAND_INS.OPERATING_COMPANY,
  representative: process.env.EXPO_PUBLIC_OPERATING_COMPANY_HEAD || STAND_INS.OPERATING_COMPANY_HEAD,
  registrationNumber: process.env.EXPO_PUBLIC_OPERATING_COMPANY_NUMBER || STAND_INS.OPERATING_COMPANY_NUMBER,
  ...SHARED,
};

export const INQUIRY_MAIL = process.env.EXPO_PUBLIC_INQUIRY_MAIL || STAND_INS.INQUIRY_MAIL;

/** For complaints about advertising. */
export const ADVERTISING_MAIL = process.env.EXPO_PUBLIC_ADVERTISING_MAIL || STAND_INS.ADVERTISING_MAIL;

/** The law wants these to be named: who answers for members' data, and for the protection of young people. */
export const PRIVACY_OFFICER = {
  name: process.env.EXPO_PUBLIC_PRIVACY_OFFICER || STAND_INS.PRIVACY_OFFICER,
  mail: process.env.EXPO_PUBLIC_PRIVACY_MAIL || STAND_INS.PRIVACY_MAIL,
};

export const YOUTH_OFFICER = {
  name: process.env.EXPO_PUBLIC_YOUTH_OFFICER || STAND_INS.YOUTH_OFFICER,
  position: process.env.EXPO_PUBLIC_YOUTH_OFFICER_POSITION || STAND_INS.YOUTH_OFFICER_POSITION,
  phone: process.env.EXPO_PUBLIC_YOUTH_OFFICER_PHONE || STAND_INS.YOUTH_OFFICER_PHONE,
  fax: process.env.EXPO_PUBLIC_YOUTH_OFFICER_FAX || STAND_INS.YOUTH_OFFICER_FAX,
};

export const YOUTH_CONTACT = {
  name: process.env.EXPO_PUBLIC_YOUTH_CONTACT || STAND_INS.YOUTH_CONTACT,
  phone: process.env.EXPO_PUBLIC_YOUTH_CONTACT_PHONE || STAND_INS.YOUTH_CONTACT_PHONE,
  fax: process.env.EXPO_PUBLIC_YOUTH_CONTACT_FAX || STAND_INS.YOUTH_CONTACT_FAX,
};

/** The videos on the video platform that introduce the service, in the service centre's order; a missing one has no row. */
export const INTRODUCTION_VIDEOS = (process.env.EXPO_PUBLIC_INTRODUCTION_VIDEOS ?? '')
  .split(',')
  .map((id: string) => id.trim());

/** The one of them that tells how to become an advertiser; empty where the build names none. */
export const ADVERTISER_VIDEO = INTRODUCTION_VIDEOS[2] ?? '';
