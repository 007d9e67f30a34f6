import { idState } from '@/core/atoms/member';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { isRow, type Row, readText, textOf } from '@/core/values/read';
import type { EventAddRouteParams, RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import { formFields } from './formFields';

/**
 * `reward`: a shop's offer. `community`: a notice or a gathering. `region`: news for the neighbourhood.
 * `election`: a candidate's promotion.
 */
export type RegistrationKind = 'reward' | 'community' | 'region' | 'election';

export const GLOBAL_EVENT_ADD_PARAMS_KEY = '__QUILLORA_LAST_EVENT_ADD_PARAMS__';

/** The latest parameters of the registration under way, for screens that were opened without any. */
export const lastParamsState = atom<EventAddRouteParams | null>({
  key: GLOBAL_EVENT_ADD_PARAMS_KEY,
  lasts: 'session',
  default: null,
});

const ELECTION_SOURCES = ['election_manual', 'election_promo', 'nec_api'];

/** News for the neighbourhood. It starts and ends among the candidates' promotions, but is none of them. */
const isRegionCommunicationRegistration = (params: Row): boolean =>
  params.mode === 'region_communication' ||
  params.regionCommunicationMode === true ||
  [1, '1'].includes(params.region_communication_mode as number | string) ||
  /^region_communication/i.test(readText(params, 'submitSource', 'rm_submit_source'));

/** Each way into a candidate's promotion has its own mark. */
const isElection = (params: Row): boolean =>
  params.electionMode === true ||
  params.mode === 'election' ||
  [params.fromTab, params.returnTab].includes('election') ||
  [params.submitSource, params.rm_submit_source]
    .map(textOf)
    .some((source) => ELECTION_SOURCES.includes(source) || /^election_tab/i.test(source));

type StatedKind = RegistrationStart['registrationKind'];
const STATED: readonly unknown[] = ['shop', 'region', 'election'] satisfies StatedKind[];

/**
 * Whatever begins here states it. Links, older drafts and other clients only leave marks of it. Undefined where the
 * parameters say nothing.
 */
function statedKind(params: unknown): StatedKind | undefined {
  if (!isRow(params)) return undefined;
  if (STATED.includes(params.registrationKind)) return params.registrationKind as StatedKind;
  if (isRegionCommunicationRegistration(params)) return 'region';
  return isElection(params) ? 'election' : undefined;
}

/** For what comes from a link or a draft, before anything is added that might look like a mark. */
export const withStatedKind = (params: EventAddRouteParams): RegistrationStart => ({
  ...params,
  registrationKind: statedKind(params) ?? 'shop',
});

export const FROM_MARKET = {
  registrationKind: 'shop',
  source: 'reward_market',
  submitSource: 'reward_market',
  rm_submit_source: 'reward_market',
} satisfies RegistrationStart;

/** Quiz and preview are made anew when they are asked for, and the session's token is taken where it is used. */
const NEVER_CARRIED = [
  'quizData',
  'quiz_json',
  'quizApplied',
  'quizPreview',
  'quizPreviewLoading',
  'internal_quiz_json',
  'preview',
  'previewData',
  'token',
];

export function stripQuizFromEventAddNavParams(params: unknown): EventAddRouteParams {
  const carried = Object.entries(isRow(params) ? params : {}).filter(([name]) => !NEVER_CARRIED.includes(name));
  return { ...(Object.fromEntries(carried) as EventAddRouteParams), quizData: null };
}

export function buildEventAddNextNavParams(current: unknown, additions: unknown): EventAddRouteParams {
  const next = stripQuizFromEventAddNavParams({ ...(isRow(current) && current), ...(isRow(additions) && additions) });
  const registrationKind = statedKind(additions);
  return registrationKind ? { ...next, registrationKind } : next;
}

/** What another member left behind on this phone is no part of this member's registration. */
function lastParams(): EventAddRouteParams | null {
  const last = readAtom(lastParamsState);
  const owner = readText(last, 'myId');
  return owner && owner !== textOf(readAtom(idState)) ? null : last;
}

/** False after a reload, which forgets the form too. */
export const isRegistrationUnderWay = (): boolean => lastParams() !== null;

/** A screen's own parameters over those of the registration under way. */
export const readEventAddParams = (params?: unknown): EventAddRouteParams =>
  buildEventAddNextNavParams(lastParams(), params);

/** Makes them the registration's. What kind of one it is, is settled with the first of them and carried along. */
export function writeEventAddParams(params: unknown): void {
  writeAtom(lastParamsState, withStatedKind(stripQuizFromEventAddNavParams(params)));
}

export const clearAllEventAddParams = (): void => resetAtom(lastParamsState);

/** What is being registered; the form knows whether it sells something. */
export function registrationKindOf(params: unknown, eventKind = readAtom(formFields.eventKind.atom)): RegistrationKind {
  const kind = statedKind(params);
  if (kind === 'region' || kind === 'election') return kind;
  return eventKind === 'community' ? 'community' : 'reward';
}

export const getIsElectionModeFromParams = (params: unknown): boolean => registrationKindOf(params) === 'election';

/** Whether a step goes on from the menu of the shop's kiosk. */
export function isFromKiosk(step: string, params: EventAddRouteParams): boolean {
  const kind = registrationKindOf(params);
  const isApproved = params.from === 'kiosk_approved';
  // The first step also follows right on the photos of a menu.
  if (step === 'EventAdd1') {
    return (
      kind !== 'election' && (isApproved || params.fromEventAdd05 === true || params.fromEventAdd05Analyze === true)
    );
  }
  return kind === 'reward' && isApproved;
}
