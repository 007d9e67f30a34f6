import { idState } from '@/core/atoms/member';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { isRow, readText, textOf } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

export const GLOBAL_EVENT_ADD_PARAMS_KEY = '__QUILLORA_LAST_EVENT_ADD_PARAMS__';

/** The latest parameters of the registration under way, for screens that were opened without any. */
const lastParamsState = atom<EventAddRouteParams | null>({
  key: GLOBAL_EVENT_ADD_PARAMS_KEY,
  lasts: 'member',
  default: null,
});

/** The quiz is made anew at the end, and the session's token is taken where it is used; neither travels. */
const NEVER_CARRIED = [
  'quizData',
  'quiz_json',
  'quizApplied',
  'quizPreview',
  'quizPreviewLoading',
  'internal_quiz_json',
  'token',
];

export function stripQuizFromEventAddNavParams(params: unknown): EventAddRouteParams {
  const carried = Object.entries(isRow(params) ? params : {}).filter(([name]) => !NEVER_CARRIED.includes(name));
  return { ...(Object.fromEntries(carried) as EventAddRouteParams), quizData: null };
}

export const buildEventAddNextNavParams = (current: unknown, additions: unknown): EventAddRouteParams =>
  stripQuizFromEventAddNavParams({ ...(isRow(current) && current), ...(isRow(additions) && additions) });

/** What another member left behind on this phone is no part of this member's registration. */
function lastParams(): EventAddRouteParams | null {
  const last = readAtom(lastParamsState);
  const owner = readText(last, 'myId');
  return owner && owner !== textOf(readAtom(idState)) ? null : last;
}

/** A screen's own parameters over those of the registration under way. */
export const readEventAddParams = (params?: unknown): EventAddRouteParams =>
  buildEventAddNextNavParams(lastParams(), params);

export const writeEventAddParams = (params: unknown): void =>
  writeAtom(lastParamsState, stripQuizFromEventAddNavParams(params));

export const clearAllEventAddParams = (): void => resetAtom(lastParamsState);

const ELECTION_MODES = ['election', 'region_communication'];
const ELECTION_SOURCES = ['election_manual', 'election_promo', 'region_communication_fab', 'nec_api'];

/** Whether a registration promotes a candidate. Each way into it has its own mark. */
export function getIsElectionModeFromParams(params: unknown): boolean {
  if (!isRow(params)) return false;
  const sources = [params.submitSource, params.rm_submit_source].map((source) => String(source ?? ''));
  return (
    params.electionMode === true ||
    params.regionCommunicationMode === true ||
    [1, '1'].includes(params.region_communication_mode as number | string) ||
    ELECTION_MODES.includes(String(params.mode)) ||
    [params.fromTab, params.returnTab].includes('election') ||
    sources.some((source) => ELECTION_SOURCES.includes(source) || /^\s*election_tab/i.test(source))
  );
}
