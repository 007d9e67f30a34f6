import { faultOfText } from '@/advertiser/shopRules';
import type { FormFieldName, RegistrationForm } from '../formFields';

export interface Contact {
  field: FormFieldName & ('phoneNumber' | 'email' | 'landlinePhoneNumber');
  label: string;
  placeholder: string;
  /** Stands beside the channel while its number or address is missing. */
  unknown: string;
  /** What the advertiser is told while the channel is open without it. */
  missing: string;
}

export interface InquiryChannel {
  title: string;
  description: string;
  /** What it costs; a channel with a contact says whether that is known. */
  badge?: string;
  /** The field that opens it. */
  flag: FormFieldName & ('isInquireChat' | 'isInquirePhone' | 'isInquireEmail' | 'isLandlineSelected' | 'hasChatbot');
  contact?: Contact;
}

const CHAT: InquiryChannel = {
  title: '퀼로라 채팅',
  description: '앱에서 메시지로 상담',
  badge: '무료',
  flag: 'isInquireChat',
};
const MOBILE: InquiryChannel = {
  title: '휴대전화',
  description: '전화·문자로 상담',
  flag: 'isInquirePhone',
  contact: {
    field: 'phoneNumber',
    label: '휴대전화 번호',
    placeholder: '010-0000-0000',
    unknown: '확인 필요',
    missing: '문의 받을 전화번호를 입력해주세요.',
  },
};
const EMAIL: InquiryChannel = {
  title: '이메일',
  description: '이메일로 문의 받기',
  flag: 'isInquireEmail',
  contact: {
    field: 'email',
    label: '이메일 주소',
    placeholder: 'shop@example.com',
    unknown: '입력 필요',
    missing: '문의 받을 이메일 주소를 입력해주세요.',
  },
};
const LANDLINE: InquiryChannel = {
  title: '매장 전화',
  description: '유선전화로 상담',
  flag: 'isLandlineSelected',
  contact: {
    field: 'landlinePhoneNumber',
    label: '매장 전화번호',
    placeholder: '02-0000-0000',
    unknown: '입력 필요',
    missing: '문의 받을 매장 전화번호를 입력해주세요.',
  },
};
const AI: InquiryChannel = {
  title: 'AI 상담',
  description: '주문·예약 질문에 자동 응답 · 선택 사항',
  badge: '유료',
  flag: 'hasChatbot',
};

/** The ways in which customers may ask. The first ones are always in sight. */
export const MAIN_CHANNELS = [CHAT, MOBILE];
export const MORE_CHANNELS = [EMAIL, LANDLINE, AI];

/** Why customers couldn't use the contact; empty where they can. */
function contactFault({ field, missing }: Contact, form: RegistrationForm): string {
  const text = form[field].trim();
  return text ? faultOfText(field === 'email' ? 'email' : 'phone', text) : missing;
}

export const badgeOf = ({ badge = '', contact }: InquiryChannel, form: RegistrationForm): string =>
  contact ? (contactFault(contact, form) ? contact.unknown : '등록됨') : badge;

/** What is missing or wrong on a channel that is open; empty when customers can use all of them. */
export const contactRefusal = (form: RegistrationForm): string =>
  [...MAIN_CHANNELS, ...MORE_CHANNELS]
    .map(({ flag, contact }) => (form[flag] && contact ? contactFault(contact, form) : ''))
    .find(Boolean) ?? '';
