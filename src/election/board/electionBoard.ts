import { useAtomValue } from '@/core/atoms/hooks';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { createLoader } from '@/core/loader';
import { withoutBlanks } from '@/core/text/letters';
import {
  type BoardRace,
  type CandidateSource,
  resolveApiSource,
  SG_TYPECODE_MAP,
} from '@/event/candidates/electionCalendar';
import { canReachInternet } from '@/platform/network';
import { type BoardPolicy, isExposable, OPEN_POLICY } from './boardPolicy';
import { fetchNecCandidates } from './candidateService';
import { type CareerIndex, mapRawItemsToCandidates, type NecCandidate } from './necCandidate';

/** Why the board shows nobody. */
export type BoardGap = '__EMPTY_DISTRICT__' | '__OFFLINE__' | '__API_HTTP__' | '__EMPTY_ZERO__' | '__NETWORK__';

export interface ElectionBoardState extends BoardPolicy {
  selectedCategory: BoardRace;
  selectedDistrict: { sido: string | null; sigungu: string | null };
  /** By their numbers on the ballot. */
  candidates: readonly NecCandidate[];
  loading: boolean;
  error: BoardGap | null;
  apiSource: CandidateSource;
  /** When the service last answered, as ISO time. */
  lastFetchedAt: string | null;
  careersById: CareerIndex['careersById'];
}

/** Which candidates a member looks at is private: nothing of it is stored, and the next member starts anew. */
export const electionBoardState = atom<ElectionBoardState>({
  key: 'electionBoardState',
  lasts: 'session',
  default: {
    selectedCategory: 'governor',
    selectedDistrict: { sido: null, sigungu: null },
    candidates: [],
    loading: false,
    error: null,
    apiSource: resolveApiSource(new Date()),
    lastFetchedAt: null,
    careersById: {},
    ...OPEN_POLICY,
  },
});

const publish = (change: Partial<ElectionBoardState>) =>
  writeAtom(electionBoardState, (board) => ({ ...board, ...change }));

/** What a candidate of the last list did before. */
export const getElectionCareerLines = (candidateId: string): readonly string[] =>
  readAtom(electionBoardState).careersById[candidateId] ?? [];

/** Heads of districts need a district, governors only a province. */
export const isSelectionWhole = ({ selectedCategory, selectedDistrict }: ElectionBoardState): boolean =>
  Boolean(selectedDistrict.sido && (selectedCategory === 'governor' || selectedDistrict.sigungu));

const loader = createLoader<Partial<ElectionBoardState>>((found) => publish({ ...found, loading: false }));

function select(race: BoardRace, sido: string | null, sigungu: string | null): void {
  const { selectedCategory, selectedDistrict } = readAtom(electionBoardState);
  if (selectedCategory === race && selectedDistrict.sido === sido && selectedDistrict.sigungu === sigungu) return;
  // What is there or still on its way was asked for another race.
  loader.forget();
  publish({
    selectedCategory: race,
    selectedDistrict: { sido, sigungu },
    candidates: [],
    error: null,
    loading: false,
  });
}

function setCategory(race: BoardRace): void {
  const { sido, sigungu } = readAtom(electionBoardState).selectedDistrict;
  select(race, sido, race === 'governor' ? null : sigungu);
}

const setDistrict = (sido: string | null, sigungu: string | null): void =>
  select(readAtom(electionBoardState).selectedCategory, sido || null, sigungu);

const NOBODY = { candidates: [], lastFetchedAt: null };

/**
 * Voters of 성남시 분당구 elect the head of 성남시: a district within a city has none. Districts that do elect one lie in
 * metropolitan cities, which stand where the province does.
 */
const placeOfRace = (sigungu: string | null): string | null => /^(\S+시)\s+\S+구$/.exec(sigungu ?? '')?.[1] ?? sigungu;

async function ask(board: ElectionBoardState): Promise<Partial<ElectionBoardState>> {
  if (!(await canReachInternet())) return { ...NOBODY, error: '__OFFLINE__' };
  const { selectedCategory: category, selectedDistrict } = board;
  const sigungu = placeOfRace(selectedDistrict.sigungu);
  const sido = selectedDistrict.sido ?? '';
  const apiSource = resolveApiSource(new Date());
  const answer = await fetchNecCandidates({ sgTypecode: SG_TYPECODE_MAP[category], sido, sigungu });
  const answered = { apiSource, lastFetchedAt: new Date().toISOString() };
  if (!answer.ok) return { ...answered, error: '__API_HTTP__', candidates: [] };
  const index: CareerIndex = { careersById: {} };
  const context = { category, apiSource, sidoFallback: sido, sigunguFallback: sigungu };
  const isInDistrict = ({ district }: NecCandidate) =>
    category === 'governor' || withoutBlanks(district.sigungu ?? '') === withoutBlanks(sigungu ?? '');
  const named = mapRawItemsToCandidates(answer.items, context, index).filter(({ name }) => name);
  // Where none of the rows can be read, there may still be candidates.
  if (named.length === 0 && answer.items.length > 0) return { ...answered, error: '__API_HTTP__', candidates: [] };
  const candidates = named.filter((candidate) => isInDistrict(candidate) && isExposable(candidate, board));
  return { ...answered, ...index, candidates, error: candidates.length > 0 ? null : '__EMPTY_ZERO__' };
}

/** Those that another try may mend. */
export const isPassing = (gap: BoardGap | null): boolean =>
  gap === '__API_HTTP__' || gap === '__OFFLINE__' || gap === '__NETWORK__';

/** Asks the election commission who stands in the chosen race. What went wrong stands in the board. */
async function fetch(isSeen = true): Promise<void> {
  const board = readAtom(electionBoardState);
  if (!isSelectionWhole(board)) return publish({ ...NOBODY, error: '__EMPTY_DISTRICT__', loading: false });
  const { selectedCategory, selectedDistrict } = board;
  if (isSeen) publish({ loading: true, error: null });
  await loader.load([selectedCategory, selectedDistrict.sido, selectedDistrict.sigungu].join(' '), () =>
    ask(board).catch(() => ({ ...NOBODY, error: '__NETWORK__' })),
  );
}

function reset(): void {
  loader.forget();
  resetAtom(electionBoardState);
  publish({ apiSource: resolveApiSource(new Date()) });
}

/** What a screen can do with the board. */
export const boardActions = { setCategory, setDistrict, fetch, reset };

export const useElectionBoardStore = (): ElectionBoardState & typeof boardActions => ({
  ...useAtomValue(electionBoardState),
  ...boardActions,
});
