import { onKoreanClock } from '@/core/values/dates';
import { isPageAddress } from '@/platform/linkScheme';
import type { AppRoutes } from '@/ui/navigation/route';
import type { CommissionCandidate } from './commissionCandidate';

/** The number of every practice event, which no server knows. */
export const ELECTION_PRACTICE_RM_ID = 'election_practice';

const DAYS = 45;
const DAY_MS = 86_400_000;
const CHOICES = 4;
const BENEFITS = 5;
const LINE_LENGTH = 80;
const MOST_PLEDGES = 20;
const INTRODUCTION_LENGTH = 4500;

const korean = (time: number) => onKoreanClock(new Date(time)).toISOString().slice(0, 10);

function introductionOf({ region, education, pledges }: CommissionCandidate): string {
  const numbered = pledges.slice(0, MOST_PLEDGES).map((pledge, place) => `${place + 1}. ${pledge}`);
  return [region && `선거구·지역: ${region}`, education && `학력: ${education}`, numbered.join('\n')]
    .filter(Boolean)
    .join('\n\n')
    .slice(0, INTRODUCTION_LENGTH);
}

/** A candidate's promotion as it would be, for voters who want to see how taking part in one works. Nothing is paid. */
export function buildElectionNecPracticeEventParams(candidate: CommissionCandidate): AppRoutes['EventPage'] {
  const { candidateName: name, partyName, region, sgId, sgTypecode, imageUrl } = candidate;
  const party = partyName || candidate.party;
  const short = candidate.pledges.map((pledge) => pledge.slice(0, LINE_LENGTH));
  const imageUrls = isPageAddress(imageUrl) ? [imageUrl] : [];
  const now = Date.now();
  return {
    rmId: ELECTION_PRACTICE_RM_ID,
    preview: true,
    electionPracticeMode: true,
    previewData: {
      title: `[선거홍보] ${name}`,
      copywrite: candidate.pledges[0] ?? `${name} 후보 선거 홍보`,
      introduce: introductionOf(candidate),
      startDate: korean(now),
      endDate: korean(now + DAYS * DAY_MS),
      businessName: party || name,
      benefit: Array.from({ length: BENEFITS }, (_, place) => short[place] ?? ''),
      name,
      target: region ? `${region} 유권자` : '유권자',
      method: '선거 홍보 및 공약 안내',
      host: '',
      organizer: '',
      isExceptProduct: true,
      locationShowRange: 'nationwide',
      isAllday: true,
      openHour: '09:00',
      closeHour: '22:00',
      isInquirePhone: false,
      isInquireChat: false,
      adress: region || '연습 모드',
      imageUrls,
      rm_images: imageUrls.length > 0 ? 'nec_practice_thumb' : '',
      rm_image_num: imageUrls.length,
      rmType: 'campaign',
      election_mode: true,
      election_meta: { candidateName: name, partyName: party, region, sgId, sgTypecode, source: 'NEC_API' },
    },
    electionFixedQuiz: {
      question: `${name} 후보의 공약 중 가장 중점을 두는 분야는 무엇인가요?`,
      choices: Array.from({ length: CHOICES }, (_, place) => short[place] ?? `공약 안내 ${place + 1}`),
      correctIndex: 0,
    },
    electionCandidate: { name, party, region, description: candidate.pledges[0] ?? '', image: imageUrl || null },
  };
}
