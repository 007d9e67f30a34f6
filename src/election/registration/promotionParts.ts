import { hoursRefusal } from '@/eventForm/hours/eventHours';
import { picturesRefusal } from '@/eventForm/media/mediaReview';
import { periodRefusal } from '@/eventForm/period/eventDays';
import { readEventAddParams } from '@/eventForm/routeParams';
import { textRefusal } from '@/eventForm/textLimits';
import { readCoordinate } from '@/location/coordinate';
import type { RegistrationPart } from '@/registration/parts/registrationPart';
import { candidateRefusal, pagesRefusal } from '../candidate/candidateForm';
import { contextOfForm } from '../copy/aiContext';
import { pledgeRefusal } from '../copy/executiveContent';
import { isUnread } from '../copy/ownTexts';
import { isBareCandidateTitle } from '../copy/slogans';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { introductionRefusal } from '../profile/introduction';
import { profileRefusal } from '../profile/profileText';
import { findStrategyGap } from '../strategy/findStrategyGap';
import { strategyRefusal } from '../strategy/strategyAgreement';
import { votersRefusal } from '../targeting/exposureRange';
import { targetRegionIn } from '../targeting/targetRegion';

const isBare = (title: string) => isBareCandidateTitle(title, contextOfForm(readEventAddParams()));

/** The parts of a candidate's promotion, in the order in which the preview lists them. */
export const promotionParts: readonly RegistrationPart[] = [
  {
    id: 'logo',
    label: '후보자 심볼(로고)',
    screen: 'ElectionCandidateUpdate2',
    description: '2단계 심볼',
    refusal: ({ logo }) => (logo ? '' : '후보자 심볼을 먼저 등록해 주세요.'),
  },
  {
    id: 'name',
    label: '후보자·선거구 정보',
    screen: 'ElectionCandidateUpdate1',
    refusal: candidateRefusal,
    leftOpen: ({ coordinate }) =>
      readCoordinate(coordinate) ? '' : '선거사무소 주소의 위치를 찾지 못했습니다. 주소를 다시 선택해 주세요.',
  },
  {
    id: 'category',
    label: '홍보 카테고리·지역',
    screen: 'EventAdd1',
    refusal: ({ category, locationShowRange }) => {
      const { displayLabel } = targetRegionIn(electionMetaOf(readElectionBundle()));
      return votersRefusal(category, locationShowRange, displayLabel);
    },
  },
  {
    id: 'title',
    label: '홍보 제목',
    screen: 'EventAdd2',
    refusal: ({ title }) =>
      textRefusal('title', title, 'registration') ||
      (isUnread('title', title) ? 'AI가 쓴 홍보 제목을 읽고 확인해 주세요.' : ''),
    // Every promotion begins with the name as its title. The step itself proposes a better one.
    leftOpen: ({ title }) => (isBare(title) ? '홍보 제목을 정해 주세요.' : ''),
  },
  { id: 'profile', label: '후보자 소개글', screen: 'EventAdd7', refusal: profileRefusal },
  {
    id: 'eventType',
    label: '이벤트 유형',
    screen: 'EventAdd3',
    refusal: (form) => findStrategyGap(form, form.isExceptProduct === true)?.message ?? '',
    leftOpen: strategyRefusal,
  },
  { id: 'images', label: '홍보 이미지', screen: 'EventAdd4', refusal: picturesRefusal },
  { id: 'product', label: '핵심 공약', screen: 'EventAdd3', refusal: pledgeRefusal },
  { id: 'schedule', label: '일정', screen: 'EventAdd5', refusal: periodRefusal },
  {
    id: 'hours',
    label: '운영 시간',
    screen: 'EventAdd6',
    refusal: (form) => hoursRefusal(form) && '홍보 노출 시간을 정해 주세요.',
  },
  {
    id: 'copywrite',
    label: '홍보 문구',
    screen: 'EventAdd8',
    refusal: ({ introduce }) => introductionRefusal(introduce),
  },
  { id: 'links', label: '홈페이지·SNS', screen: 'ElectionCandidateUpdate1', refusal: pagesRefusal },
  { id: 'contact', label: '문의·연락처', screen: 'EventAdd9' },
];
