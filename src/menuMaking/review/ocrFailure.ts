/** Why there is no menu to look through. */
export const OCR_FAILURE_CODE = {
  IMAGE_MISSING: 'IMAGE_MISSING',
  SESSION_EXPIRED: 'SESSION_EXPIRED',
  ADVERTISER_ID_MISSING: 'ADVERTISER_ID_MISSING',
  API_CONNECTION_FAILED: 'API_CONNECTION_FAILED',
  OCR_RESULT_EMPTY: 'OCR_RESULT_EMPTY',
  MENU_LOW_CONFIDENCE: 'MENU_LOW_CONFIDENCE',
  MANUAL_ENTRY_REQUIRED: 'MANUAL_ENTRY_REQUIRED',
} as const;

export type OcrFailureCode = keyof typeof OCR_FAILURE_CODE;

interface FailureCopy {
  title: string;
  body: string;
}

const COPY: Record<OcrFailureCode, FailureCopy> = {
  IMAGE_MISSING: {
    title: '이미지가 없습니다',
    body: '메뉴판 사진 데이터가 없어 분석을 시작할 수 없습니다. 다른 사진을 선택해 주세요.',
  },
  SESSION_EXPIRED: {
    title: '저장 세션이 만료되었습니다',
    body: '화면 전환용 저장 데이터가 만료되었습니다. 메뉴판 사진을 다시 선택해 주세요.',
  },
  ADVERTISER_ID_MISSING: {
    title: '광고주 정보를 복구하지 못했습니다',
    body: '광고주 식별 정보가 비어 있어 분석을 진행하지 않았습니다. 광고주 정보 확인 화면에서 다시 시작해 주세요.',
  },
  API_CONNECTION_FAILED: {
    title: 'API 연결 실패',
    body: '분석 서버에 연결하지 못했습니다. 네트워크 상태를 확인한 뒤 다시 분석해 주세요.',
  },
  OCR_RESULT_EMPTY: {
    title: 'OCR 결과가 없습니다',
    body: '분석은 요청됐지만 메뉴 후보를 찾지 못했습니다. 같은 이미지로 재분석하거나 직접 입력해 주세요.',
  },
  MENU_LOW_CONFIDENCE: {
    title: '메뉴 후보 신뢰도가 낮습니다',
    body: '메뉴명 또는 가격 인식 신뢰도가 낮습니다. 이미지와 대조해 직접 입력이 필요합니다.',
  },
  MANUAL_ENTRY_REQUIRED: {
    title: '수동 입력이 필요합니다',
    body: '메뉴판 사진이 없어 메뉴를 직접 입력해야 합니다.',
  },
};

const UNKNOWN: FailureCopy = {
  title: '분석 결과를 확인해 주세요',
  body: '메뉴판 자동 분석을 완료하지 못했습니다. 다시 분석하거나 직접 입력해 주세요.',
};

export function getOcrFailureCopy(code: OcrFailureCode | undefined, hasPhotos: boolean): FailureCopy {
  if (code === 'MANUAL_ENTRY_REQUIRED' && hasPhotos) {
    const body = '이미지는 안전하게 보관되어 있습니다. 메뉴를 직접 입력해 계속 진행할 수 있습니다.';
    return { ...COPY[code], body };
  }
  return code ? COPY[code] : UNKNOWN;
}
