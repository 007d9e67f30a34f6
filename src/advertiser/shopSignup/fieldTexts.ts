import type { KeyboardTypeOptions } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import type { ReviewValues } from './review';

interface FieldText {
  title: string;
  prompt: string;
  placeholder: string;
  keyboard?: KeyboardTypeOptions;
  /** What the member calls it. */
  name: string;
  /** Without it the field can't be left empty. */
  mayBeEmpty?: boolean;
}

/** The fields that can be corrected one by one. */
const FIELD_TEXTS = {
  businessName: {
    title: '상호 수정',
    prompt: '상호명을 알려주세요.',
    placeholder: '업체명',
    name: '상호명',
    mayBeEmpty: true,
  },
  ownerName: {
    title: '대표자 수정',
    prompt: '대표자 성함 알려주세요.',
    placeholder: '대표자명',
    name: '이름',
    mayBeEmpty: true,
  },
  phone: {
    title: '연락처 수정',
    prompt: '연락처를 알려주세요.',
    placeholder: '010-0000-0000',
    keyboard: 'phone-pad',
    name: '연락처',
  },
  email: {
    title: '이메일 수정',
    prompt: '이메일을 알려주세요.',
    placeholder: 'shop@example.com',
    keyboard: 'email-address',
    name: '이메일',
    mayBeEmpty: true,
  },
  homepage: {
    title: '홈페이지 수정',
    prompt: '홈페이지 주소를 알려주세요.',
    placeholder: 'https://example.com',
    keyboard: 'url',
    name: '홈페이지',
    mayBeEmpty: true,
  },
  address: {
    title: '주소 수정',
    prompt: '주소를 알려주세요.',
    placeholder: '도로명 주소',
    name: '주소',
    mayBeEmpty: true,
  },
  // The review has no rows for these three yet.
  ownerTitle: {
    title: '직책 수정',
    prompt: '직책을 알려주세요.',
    placeholder: '대표, 이사 등',
    name: '직책',
    mayBeEmpty: true,
  },
  landlinePhone: {
    title: '전화 수정',
    prompt: '전화번호를 알려주세요.',
    placeholder: '02-0000-0000',
    keyboard: 'phone-pad',
    name: '전화번호',
    mayBeEmpty: true,
  },
  businessNumber: {
    title: '사업자번호 수정',
    prompt: '올바른 사업자번호를 입력해주세요.',
    placeholder: '123-45-67890',
    keyboard: 'number-pad',
    name: '사업자번호',
    mayBeEmpty: true,
  },
} as const satisfies Record<string, FieldText>;

export type EditedField = keyof typeof FIELD_TEXTS;
export type ReviewedField = Extract<EditedField, keyof ReviewValues>;

export const textsOfField = (field: EditedField): FieldText => FIELD_TEXTS[field];

/** What the member reads after a correction. */
export function changeMessage(field: EditedField, text: string): string {
  const { name } = FIELD_TEXTS[field];
  if (field === 'address') return '주소를 변경했습니다.';
  const subject = withParticle(name, '을/를');
  return text ? `${subject} ${withParticle(text, '으로/로')} 변경했습니다.` : `${subject} 비웠습니다.`;
}
