import { parseBody } from '@/core/http/answer';
import { extractEventList, extractFavorEventIdList } from '@/core/http/lists';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import {
  isRow,
  type Row,
  readAnswer,
  readFlag,
  readNumber,
  readRecord,
  readRows,
  readText,
  textOf,
} from '@/core/values/read';
import { type Answer, affirms, answersIn, anySuccess, type Reply, type Rule, type RulesOf, says } from '../reply';
import type { Call } from './call';
import type { RewardMarketEventRow } from './eventRow';

export interface CSOfficialWinners {
  /** The election, by the commission's number. */
  sgId: string;
  /** The office. */
  sgTypecode: string;
  pageNo: number;
}

export interface OfficialWinnerRow {
  id: string;
  name: string;
  position: string;
  region: string;
  partyName?: string;
  source: string;
  isWinnerVerified: boolean;
  sgId: string;
  sgTypecode: string;
}

/** What the commission itself says, and no editor of another list. */
const OFFICIAL_WINNER = 'nec_official_winner';

const isOfficialWinner = (row: Partial<OfficialWinnerRow>): row is OfficialWinnerRow =>
  row.source === OFFICIAL_WINNER && row.isWinnerVerified === true && textOf(row.name) !== '';

export interface SCOfficialWinners {
  ok: boolean;
  source: string;
  items: OfficialWinnerRow[];
  /** Of the office and the election, on all pages. */
  totalCount: number;
}

export interface CSNecCatalog {
  electionCategory: string;
  /** The same again, for older servers. */
  category: string;
  sgTypeCode: string;
}

export interface SCNecCatalog {
  ok: boolean;
  /** Elected representatives and pledges, as the commission writes them down. */
  items: Row[];
}

/** One page of the promotions that candidates have registered. */
export interface CSElectionList {
  mode: 'local' | 'nationwide';
  electionCategory?: string;
  /** Without the rows: only how many there are, of every race too. */
  countOnly?: true;
  categoryCounts?: true;
  /** Set for all offices; otherwise their numbers are. */
  includeAll?: true;
  sgTypecodes?: number[];
  page: number;
  pageSize: number;
  traceId: string;
  latitude?: number;
  longitude?: number;
  sdName?: string;
  sggName?: string;
  emdName?: string;
  myId?: MemberId;
  /** The time, where no kept answer will do. */
  listCacheBust?: number;
}

export interface SCElectionList {
  items: RewardMarketEventRow[];
  favorEventIDList: EventId[];
  totalCount: number;
  categoryCounts: Record<string, number>;
  hasMore: boolean;
}

/** What the server's copywriter is told of a candidate. Some texts need more than these. */
export interface ElectionAiContext {
  candidateName: string;
  party: string;
  region: string;
  career: string;
  /** One pledge a line. */
  pledges: string;
  /** What was read from the candidate's documents. */
  ocrText: string;
  electionCategory: string;
  /** The title as it stands. */
  titleHint: string;
}

export interface CSElectionCopy {
  copyType: 'slogan' | 'intro' | 'features' | 'quiz' | 'promo_strategy' | 'pdf_strategy';
  context: ElectionAiContext;
  traceId: string;
}

/** Each kind of text comes in fields of its own, and nobody has checked what the model wrote. */
export interface SCElectionCopy {
  candidates: unknown[];
  text: string;
  intro: string;
  features: Row;
  question: string;
  choices: unknown[];
  correctIndex: unknown;
  variants: unknown[];
  draftLines: unknown[];
}

/** Finds a candidate in the election commission's public data, by their number there or their name. */
export interface CSNecAgenticProfile {
  electionCategory: string;
  candidateId?: string;
  candidateName?: string;
}

/** What the commission says of the candidate, with texts and a quiz made from it. Nobody has checked their form. */
export interface SCNecAgenticProfile {
  ok: boolean;
  found: boolean;
  /** Why there is nothing, for the log. */
  message: string;
  election_meta: Row;
  curatedProfile: Row;
  profileIntro: string;
  profileSections: Row;
  internal_quiz_json: Row;
}

export interface SCCandidateSearch {
  ok: boolean;
  found: boolean;
  /** With `candidateName`, `candidateAddress` and what else is known. */
  candidate: Row | null;
  /** What the assistant answers the member. */
  aiReply: string;
  source: string;
}

/** The symbol without what is around it, as a JPEG in Base64. */
export interface SCSmartCropSymbol {
  imageBase64: string;
  bytes: number;
  width: number;
  height: number;
  cropEngine: string;
}

interface ElectionCalls {
  'election/candidateSearch': Call<{ name: string }, SCCandidateSearch>;
  /** The form's "image" is the symbol. */
  'election/smartCropSymbol': Call<FormData, SCSmartCropSymbol>;
  'election/officialWinners': Call<CSOfficialWinners, SCOfficialWinners>;
  'election/necCatalog': Call<CSNecCatalog, SCNecCatalog>;
  recommendElectionCopyFromGPT: Call<CSElectionCopy, SCElectionCopy>;
  'election/necAgenticProfile': Call<CSNecAgenticProfile, SCNecAgenticProfile>;
  'election/listV2': Call<CSElectionList, SCElectionList>;
}

/** What a list of promotions says. Whoever names none has none. */
const readPromotions = (answer: Row) => ({
  rows: (extractEventList(answer) ?? []).filter(isRow),
  /** The numbers of those that the member has marked. */
  favourites: (extractFavorEventIdList(answer) ?? []).map(textOf),
  /** Of all pages; null where the server doesn't count. */
  totalCount: readNumber(answer, 'totalCount'),
  /** By race; null where the server doesn't count them. */
  categoryCounts: readRecord(answer, 'categoryCounts'),
  hasMore: readFlag(answer, 'hasMore'),
});

export type ListedPromotions = ReturnType<typeof readPromotions>;

/** The list may come alone, without a record around it. */
export const listsPromotions = ({ status, data }: Answer): Reply<ListedPromotions> =>
  says(readPromotions)(anySuccess({ status, data: Array.isArray(data) ? { items: data } : data }));

/** What an AI writes may come as a text that holds the record. */
const alsoInText =
  <Said, Why extends string>(rule: Rule<Said, Why>): Rule<Said, Why> =>
  ({ status, data }) =>
    rule({ status, data: typeof data === 'string' ? parseBody(data) : data });

/** What the commission's data say of a candidate. */
export const tellsOfCandidate = (answer: Answer): Reply<Row, 'nobody'> => {
  const reply = affirms('ok')(answer);
  const isFound = readAnswer(answer.data, 'found');
  const isNobody = reply.is === 'done' ? !isFound : reply.is === 'refused' && isFound === false;
  return isNobody ? { is: 'refused', why: 'nobody', told: reply.told } : reply;
};

const readWinners = (list: Row) =>
  readFlag(list, 'ok') && list.source === OFFICIAL_WINNER && Array.isArray(list.items)
    ? {
        winners: (readRows(list, 'items') as Partial<OfficialWinnerRow>[]).filter(isOfficialWinner),
        total: readNumber(list, 'totalCount') ?? 0,
      }
    : undefined;

export const electionRules = {
  'election/candidateSearch': answersIn(
    ['found'],
    says((answer) => ({
      candidate: readFlag(answer, 'found') ? readRecord(answer, 'candidate') : null,
      aiReply: readText(answer, 'aiReply'),
    })),
  ),
  /** The picture in Base64; empty where the server could cut none out. */
  'election/smartCropSymbol': says((answer) => readText(answer, 'imageBase64')),
  'election/officialWinners': says(readWinners),
  'election/necCatalog': (answer): Reply<Row[], 'unknownRace'> => {
    const reply = says((catalogue) => readRows(catalogue, 'items'))(answer);
    // Any other refusal may be over by the next time.
    const isUnknown = answer.status === 400 && readText(answer.data, 'message') === 'invalid_election_category';
    return isUnknown ? { is: 'refused', why: 'unknownRace', told: '' } : reply;
  },
  /** Whatever it says: each kind of text has fields of its own. */
  recommendElectionCopyFromGPT: alsoInText(says((answer) => answer)),
  'election/necAgenticProfile': alsoInText(tellsOfCandidate),
  'election/listV2': listsPromotions,
} satisfies RulesOf<ElectionCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends ElectionCalls {}
}
