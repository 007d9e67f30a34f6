import { GENERAL_EVENT_STEPS } from '@/event/generalEventSteps';
import type { RegistrationKind } from '@/eventForm/routeParams';
import { type CopyKey, t } from '@/ui/copy/t';
import { getRegistrationChain, getRegistrationStepIndex, type RegistrationStep } from './stepOrder';

interface StepTexts {
  /** What the step is called in the list of all steps. */
  reward: string;
  election?: string;
  /** How a candidate's progress names it, where that isn't its name. */
  electionProgress?: string;
  /** What the spoken guide asks of a shop here. */
  guide?: string;
  /** The header and the question of the page, each as a candidate reads it in the second place. */
  stepTitle?: [plain: CopyKey, election: CopyKey];
  pageTitle?: [plain: CopyKey, election: CopyKey];
}

const STEPS: Record<RegistrationStep, StepTexts> = {
  EventAdd1: {
    reward: '유형',
    election: '선거홍보 · 카테고리·공개 범위',
    guide: '이벤트 업종과 노출 지역을 확인한 뒤 다음 단계로 가세요.',
    stepTitle: ['EVENT_ADD1_STEP_TITLE_REWARD', 'EVENT_ADD1_STEP_TITLE_ELECTION'],
    pageTitle: ['EVENT_ADD1_PAGE_TITLE_REWARD', 'EVENT_ADD1_PAGE_TITLE_ELECTION'],
  },
  EventAdd2: {
    reward: '이벤트명',
    election: '후보자 홍보 제목',
    electionProgress: '· 대표 홍보 제목',
    guide: '고객이 혜택을 바로 알 수 있는 짧은 이벤트 제목을 결정해 주세요.',
    stepTitle: ['EVENT_ADD_STEP_TITLE_DEFAULT', 'EVENT_ADD2_STEP_TITLE_ELECTION'],
    pageTitle: ['EVENT_ADD2_PAGE_TITLE_REWARD', 'EVENT_ADD2_PAGE_TITLE_ELECTION'],
  },
  EventAdd3: {
    reward: '할인율',
    election: '글로벌 홍보 지휘소',
    guide: '가격 할인, 1+1, 2+1, 무료 제공 중 판매 방식을 선택해 주세요.',
    stepTitle: ['EVENT_ADD_STEP_TITLE_DEFAULT', 'EVENT_ADD_STEP_TITLE_ELECTION_TYPE'],
    pageTitle: ['EVENT_ADD3_PAGE_TITLE_REWARD', 'EVENT_ADD3_PAGE_TITLE_ELECTION'],
  },
  EventAdd4: {
    reward: '사진',
    election: '대표 이미지',
    guide: '사진이나 GIF를 최대 10장까지 올려 주세요. 첫 번째 사진이 먼저 보여요.',
  },
  EventAdd5: {
    reward: '기간',
    election: '홍보 기간',
    guide: '이벤트 시작일과 종료일을 정하고 날짜를 확인해 주세요.',
    pageTitle: ['EVENT_ADD5_PAGE_TITLE_REWARD', 'EVENT_ADD5_PAGE_TITLE_ELECTION'],
  },
  EventAdd6: {
    reward: '영업시간',
    election: '노출 시간',
    electionProgress: '노출 기간',
    guide: '고객이 이용할 수 있는 평일과 주말 운영시간을 확인해 주세요.',
  },
  EventAdd7: {
    reward: '특징',
    election: '후보자 정보 확인',
    guide: '고객에게 보여줄 상품의 좋은 점을 확인하고 필요한 부분을 고쳐 주세요.',
  },
  EventAdd8: {
    reward: '소개글',
    election: '홍보 내용 확인',
    guide: '고객에게 보여줄 소개글을 확인하고 마음에 들면 결정해 주세요.',
  },
  EventAdd9: {
    reward: '이벤트 카드 미리보기',
    election: '등록·승인',
    guide: '채팅, 전화, 일반 전화, 이메일 중 필요한 상담 방법을 선택해 주세요.',
  },
  EventAdd10: { reward: '이벤트 상세 미리보기' },
  EventAdd11: { reward: '적립·키오스크 미리보기' },
};

const textsOf = (screen: string): StepTexts | undefined => STEPS[screen as RegistrationStep];

/** Whose words a registration uses: news for the neighbourhood speak like any other notice. */
export type Voice = Exclude<RegistrationKind, 'region'>;
export const voiceOf = (kind: RegistrationKind): Voice => (kind === 'region' ? 'community' : kind);

/** The step's name; empty for a screen that is no step of this registration. */
export function stepNameOf(screen: string, kind: RegistrationKind): string {
  const voice = voiceOf(kind);
  if (voice !== 'community') return textsOf(screen)?.[voice] ?? '';
  return GENERAL_EVENT_STEPS.find(([route]) => route === screen)?.[1] ?? '';
}

/** The pages on which candidates introduce themselves; the first step follows them. */
const CANDIDATE_PAGES: Record<string, string> = {
  ElectionCandidateUpdate1: '준비 1/2 단계: 후보자 기본 정보',
  ElectionCandidateUpdate2: '준비 2/2 단계: 후보자 심볼',
  EventAdvertiserUpdate1: '준비 1/2 단계: 후보자 정보',
  EventAdvertiserUpdate2: '준비 2/2 단계: 후보 프로필',
  PartyLogoUpload: '준비 2/2 단계: 후보자 심볼',
};

/** "3/9 후보자 정보 확인". */
export function stepLabelOf(screen: string, kind: RegistrationKind): string {
  const name = (kind === 'election' && textsOf(screen)?.electionProgress) || stepNameOf(screen, kind);
  if (!name) return CANDIDATE_PAGES[screen] ?? '';
  return `${getRegistrationStepIndex(screen, kind)}/${getRegistrationChain(kind).length} ${name}`;
}

/** What is being registered, in titles and questions. */
export const registrationNameOf = (kind: RegistrationKind): string => (kind === 'election' ? '선거홍보' : '이벤트');

export const stepGuideOf = (screen: string): string => textsOf(screen)?.guide ?? '';

const MODE_LABELS: Record<RegistrationKind, CopyKey> = {
  reward: 'FUNNEL_MODE_REWARD',
  community: 'FUNNEL_MODE_COMMUNITY',
  region: 'FUNNEL_MODE_REGION',
  election: 'FUNNEL_MODE_ELECTION',
};

export interface RegistrationStepCopy {
  stepTitle: string;
  /** Empty where the step asks its question itself. */
  pageTitle: string;
  /** The place of the step; a screen before the first one belongs to it. */
  progress: number;
  total: number;
  modeLabel: string;
  /** "이벤트 등록 · 3/11". */
  banner: string;
}

export function getRegistrationStepCopy(screen: string, kind: RegistrationKind): RegistrationStepCopy {
  const { stepTitle, pageTitle } = textsOf(screen) ?? {};
  const reader = kind === 'election' ? 1 : 0;
  const progress = getRegistrationStepIndex(screen, kind) || 1;
  const total = getRegistrationChain(kind).length;
  const modeLabel = t(MODE_LABELS[kind]);
  return {
    stepTitle: t(stepTitle?.[reader] ?? 'EVENT_ADD_STEP_TITLE_DEFAULT'),
    pageTitle: pageTitle ? t(pageTitle[reader]) : '',
    progress,
    total,
    modeLabel,
    banner: t('FUNNEL_BANNER', { mode: modeLabel, progress, total }),
  };
}
