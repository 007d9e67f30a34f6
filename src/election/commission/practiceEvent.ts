import { DAY_MS, onKoreanClock } from '@/core/values/dates';
import { QUIZ_CHOICES, type SubmittedElectionQuiz } from '@/event/candidates/promotionQuiz';
import { labelFromSgTypecode, SG_TYPECODE_KR } from '@/event/candidates/raceLabels';
import { isPageAddress } from '@/platform/linkScheme';
import type { AppRoutes } from '@/ui/navigation/route';
import type { CommissionCandidate } from './commissionCandidate';

/** The number of every practice event, which no server knows. */
export const ELECTION_PRACTICE_RM_ID = 'election_practice';

const DAYS = 45;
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

/**
 * Only what the commission has published has a right answer: nobody knows which of their pledges means most to a candidate.
 * Of whoever has fewer than two it asks for the race. Undefined where that isn't known either.
 */
function quizAbout({ candidateName, sgTypecode, pledges }: CommissionCandidate): SubmittedElectionQuiz | undefined {
  const listed = [...new Set(pledges.map((pledge) => pledge.slice(0, LINE_LENGTH)))].slice(0, QUIZ_CHOICES);
  if (listed.length > 1) {
    return {
      question: `${candidateName} 후보의 공약 중 가장 먼저 나온 것은 무엇인가요?`,
      choices: listed,
      correctIndex: 0,
    };
  }
  const race = labelFromSgTypecode(sgTypecode);
  const others = Object.values(SG_TYPECODE_KR).filter((other) => other !== race && other.endsWith('후보'));
  const choices = [race, ...others.slice(1, QUIZ_CHOICES)];
  return race ? { question: `${candidateName} 후보는 어떤 선거에 나왔나요?`, choices, correctIndex: 0 } : undefined;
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
      // What stands here is read as the commission's word.
      copywrite: candidate.pledges[0] ?? '',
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
    electionFixedQuiz: quizAbout(candidate),
    electionCandidate: { name, party, region, description: candidate.pledges[0] ?? '', image: imageUrl || null },
  };
}
