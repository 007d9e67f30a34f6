import { type Row, readText } from '@/core/values/read';

const MESSAGES = {
  M2_EVENT_SINGLE_SUBJECT_REQUIRED: '이벤트 메뉴 또는 일반 주제 1개를 확인해 주세요.',
  M2_KIOSK_CONFIRMED_PRICE_REQUIRED: '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.',
  M2_EVENT_REGULAR_PRICE_REQUIRED: '선택한 키오스크 표시 가격을 다시 확인해 주세요.',
  M2_EVENT_REGULAR_PRICE_INVALID: '선택한 키오스크 표시 가격을 다시 확인해 주세요.',
  M2_EVENT_DISCOUNT_RATE_INVALID: '할인율은 0에서 100 사이로 입력해 주세요.',
};

export type ContractErrorCode = keyof typeof MESSAGES;

/** Why a registration can't be sent as it stands. Its own message is for the log; members read the one of its code. */
export class EventAddContractError extends Error {
  readonly code: ContractErrorCode;
  readonly details: Row;
  /** What the server would answer, where it checks the same. */
  readonly status?: number;

  constructor(code: ContractErrorCode, message: string, details: Row = {}, status?: number) {
    super(message);
    this.name = 'EventAddContractError';
    this.code = code;
    this.details = details;
    this.status = status;
  }
}

export const getEventAddSubmissionErrorMessage = (error: unknown): string =>
  MESSAGES[readText(error, 'code') as ContractErrorCode] ?? '이벤트 등록 정보를 확인해 주세요.';
