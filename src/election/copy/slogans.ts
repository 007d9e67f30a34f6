import { firstUnits, lettersIn, withoutBlanks } from '@/core/text/letters';
import { isRow, textOf } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { fittingTitle, LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { UNNAMED_CANDIDATE } from './aiContext';

export interface ElectionSloganCandidate {
  text: string;
  /** What the slogan stresses; known of the app's own only. */
  theme?: 'action' | 'trust' | 'local';
  expectedEffect?: string;
  targetResponseRate?: '높음' | '매우 높음';
  smartSuggest: true;
}

const SLOGAN_LENGTH = 30;

export const cutSlogan = (text: string): string => firstUnits(text.trim(), SLOGAN_LENGTH);

type Named = Partial<Pick<ElectionAiContext, 'candidateName' | 'region'>>;

/** Three slogans that need no server, the most active one first. */
export function buildSmartVictorySlogans({
  candidateName = '',
  region = '',
}: Named = {}): [ElectionSloganCandidate, ElectionSloganCandidate, ElectionSloganCandidate] {
  const name = candidateName.trim() || UNNAMED_CANDIDATE;
  const place = region.trim().split(/\s+/).slice(0, 2).join(' ') || '우리 지역';
  return [
    {
      text: cutSlogan(`행동하는 ${name}, ${place}의 내일`),
      theme: 'action',
      expectedEffect: '실행력·추진력 강조',
      targetResponseRate: '높음',
      smartSuggest: true,
    },
    {
      text: cutSlogan(`약속은 지키는 사람, ${name}`),
      theme: 'trust',
      expectedEffect: '신뢰·책임 이미지',
      targetResponseRate: '높음',
      smartSuggest: true,
    },
    {
      text: cutSlogan(`주민 곁에서 함께하는 ${name}`),
      theme: 'local',
      expectedEffect: '밀착·동네 홍보 적합',
      targetResponseRate: '매우 높음',
      smartSuggest: true,
    },
  ];
}

/** The first three that say something, each as short as a card shows it. */
export const normalizeSloganCandidates = (slogans: unknown): ElectionSloganCandidate[] =>
  (Array.isArray(slogans) ? slogans : [])
    .map((slogan) =>
      isRow(slogan)
        ? { ...(slogan as unknown as ElectionSloganCandidate), text: cutSlogan(textOf(slogan.text)) }
        : { text: cutSlogan(textOf(slogan)), smartSuggest: true as const },
    )
    .filter(({ text }) => text)
    .slice(0, 3);

const PROVINCE = /\S+(?:도|특별시|광역시|특별자치시|특별자치도) (?=\S+[시군구])/;

const fits = (title: string) => lettersIn(title) <= LONGEST_TITLE;

function withoutLastParts(text: string): string {
  const parts = text.split(', ');
  while (parts.length > 1 && !fits(parts.join(', '))) parts.pop();
  return parts.join(', ');
}

/** A slogan as the title of a card, which has less room: the province goes first, then its last part, then words. */
export const titleOfSlogan = (slogan: string): string =>
  fits(slogan) ? slogan : fittingTitle(withoutLastParts(slogan.replace(PROVINCE, '')));

/** Whether a title says no more than who the candidate is. */
export const isBareCandidateTitle = (title: string, { candidateName }: Named): boolean =>
  withoutBlanks(title) !== '' && withoutBlanks(title) === withoutBlanks(candidateName ?? '');

/** What the title says until the candidate chooses another one. */
export const getAIPrimarySuggestion = (context: Named): ElectionSloganCandidate => buildSmartVictorySlogans(context)[0];
