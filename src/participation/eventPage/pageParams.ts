import type { EventId } from '@/core/records/event';
import { firstPresent, type Row, readRecord, readText } from '@/core/values/read';
import { type ElectionQuiz, type EventPageModel, readElectionQuiz } from '@/event/eventRecord';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** What opens the page: an event, or the registration that it previews. */
export type EventPageRouteParams = EventAddRouteParams & {
  rmId?: EventId;
  /** The event as the list knew it from which the member came. */
  eventFallbackData?: EventPageModel;
  source_section?: string;
  entry_path?: string;
  rank_index?: number | null;
  fromRewardMarket?: boolean;
  fromRegionCommunication?: boolean;
  isParticipantView?: boolean;
  startParticipationFromGuide?: boolean;
  electionPracticeMode?: boolean;
  electionCandidate?: Row;
  electionFixedQuiz?: object;
  electionQuizCtaLabel?: string;
};

export type EventLearnRouteParams = EventPageRouteParams & { incentiveMode?: 'preview' };

/** What the page's opener asks of it. */
export interface EventPageParams {
  /** All of them, for the registration that the page may be a part of. */
  params: EventAddRouteParams;
  rmId: EventId | null;
  /** Shows a registration instead of an event of the server. */
  isPreview: boolean;
  previewData: Row | null;
  /** The event as the list knew it from which the member came. */
  listedEvent: EventPageModel | null;
  /** Where the member came from. */
  entryFrom: string;
  /** Shows what taking part in an election promotion is like; nothing is paid. */
  isPractice: boolean;
  electionCandidate: Row | null;
  electionFixedQuiz: ElectionQuiz | null;
  electionQuizCtaLabel: string;
}

export function readRmId(params: { rmId?: EventId } | undefined): EventId | null {
  const rmId = firstPresent(params, 'rmId');
  return typeof rmId === 'number' || typeof rmId === 'string' ? rmId : null;
}

export function readPageParams(params: EventPageRouteParams): EventPageParams {
  return {
    params,
    rmId: readRmId(params),
    isPreview: params.preview === true,
    previewData: readRecord(params, 'previewData'),
    listedEvent: params.eventFallbackData ?? null,
    entryFrom: readText(params, 'entry_path', 'source_section') || 'unknown',
    isPractice: params.electionPracticeMode === true,
    electionCandidate: readRecord(params, 'electionCandidate'),
    electionFixedQuiz: readElectionQuiz(params.electionFixedQuiz),
    electionQuizCtaLabel: readText(params, 'electionQuizCtaLabel'),
  };
}
