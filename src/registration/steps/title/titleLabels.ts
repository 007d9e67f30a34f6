/*
 * Holds the texts of the title step and picks one set of them by the kind of registration. The
 * kind `reward` gets a set whose texts come through `t`, and other kinds are turned into a voice
 * that selects a row of the record.
 */
import type { RegistrationKind } from '@/eventForm/routeParams';
import { t } from '@/ui/copy/t';
import { type Voice, voiceOf } from '../../parts/stepTexts';

/**
 * `hint` may be empty, as it is in the shop's set.
 */
interface HeadlineLabels {
  pageTitle: string;
  fieldLabel: string;
  placeholder: string;
  aiButtonText: string;
  hint: string;
}

/**
 * `Record<Voice, …>` makes a voice without a row a type error.
 */
const EA2_LABELS: Record<Voice, HeadlineLabels> = {
  reward: {
    pageTitle: '광고 문구를 입력해주세요',
    fieldLabel: '광고 문구 (슬로건)',
    placeholder: '예: 오늘만 30% 할인! 신선한 재료만 사용합니다',
    aiButtonText: 'AI 슬로건 추천',
    hint: '상품의 특징이나 할인 정보를 한 문장으로 표현해보세요.',
  },
  community: {
    pageTitle: '이벤트 제목을 입력해주세요',
    fieldLabel: '이벤트 제목',
    placeholder: '예: 3월 지역 주민 모임, 봄맞이 봉사활동 참여자 모집',
    aiButtonText: 'AI 제목 추천',
    hint: '어떤 이벤트인지 명확하게 알 수 있는 제목을 써주세요.',
  },
  election: {
    pageTitle: '홍보 문구를 입력해주세요',
    fieldLabel: '홍보 슬로건',
    placeholder: '예: 함께하는 변화, 신뢰할 수 있는 선택',
    aiButtonText: 'AI 슬로건 추천',
    hint: '유권자에게 전달하고 싶은 핵심 메시지를 한 문장으로 담아보세요.',
  },
};

/**
 * Called directly, this passes over the shop's own set, which `titleLabelsOf` alone puts first.
 */
export const getEA2Labels = (kind: RegistrationKind): HeadlineLabels => EA2_LABELS[voiceOf(kind)];

/** What the step says to a shop, in place of the row `reward` above. */
const SHOP_LABELS: HeadlineLabels = {
  pageTitle: t('RM_EVENTADD2_JSX_3E74A676'),
  fieldLabel: t('RM_EVENTADD2_B1778D9B'),
  placeholder: t('RM_EVENTADD2_61FCF361'),
  aiButtonText: t('RM_EVENTADD2_JSX_1C13DC96'),
  hint: '',
};

/** The words of the title step for each kind of registration. */
export const titleLabelsOf = (kind: RegistrationKind): HeadlineLabels =>
  kind === 'reward' ? SHOP_LABELS : getEA2Labels(kind);
