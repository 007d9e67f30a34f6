import { writeAtom } from '@/core/atoms/store';
import { isMissing } from '@/core/values/read';
import { readForm, writeForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from './aiContext';
import { markElectionAiFields } from './markElectionAiFields';
import { noteOwnText, noteRead } from './ownTexts';
import { commitElectionSloganToDraft, electionPromoDraftState, getElectionPromoDraftContext } from './promoDraft';
import {
  buildSmartVictorySlogans,
  type ElectionSloganCandidate,
  getAIPrimarySuggestion,
  isBareCandidateTitle,
  titleOfSlogan,
} from './slogans';

export const slogansNow = () => getElectionPromoDraftContext().aiSloganCandidates;

export const offerSlogans = (aiSloganCandidates: ElectionSloganCandidate[]): void =>
  writeAtom(electionPromoDraftState, (known) => ({ ...known, aiSloganCandidates }));

export function chooseSlogan(slogan: ElectionSloganCandidate, offered = slogansNow()): void {
  const title = titleOfSlogan(slogan.text);
  writeForm({ title });
  noteOwnText('title', title);
  markElectionAiFields('slogan');
  commitElectionSloganToDraft(slogan, offered);
}

/** The candidate has read it, or they wouldn't have chosen it. */
export function pickSlogan(slogan: ElectionSloganCandidate): void {
  chooseSlogan(slogan);
  noteRead('title', readForm().title);
}

/** A title that says no more than the name becomes a slogan. False where the title says more. */
export function improveTitle(params: EventAddRouteParams): boolean {
  const context = contextOfForm(params);
  if (!isBareCandidateTitle(context.titleHint, context)) return false;
  chooseSlogan(getAIPrimarySuggestion(context));
  return true;
}

/** The slogan that stands as the title; null where the candidate has written another one. */
export function sloganInTitle(): ElectionSloganCandidate | null {
  const { selectedSlogan: chosen } = getElectionPromoDraftContext();
  return chosen && titleOfSlogan(chosen.text) === readForm().title ? chosen : null;
}

/** An empty title gets the first of the app's own slogans, and one of them follows the candidate's name and region. */
export function followInTitle(own: ElectionSloganCandidate[]): void {
  const chosen = sloganInTitle();
  const proposed = isMissing(readForm().title) ? own[0] : chosen && own.find(({ theme }) => theme === chosen.theme);
  if (proposed) chooseSlogan(proposed, own);
  else offerSlogans(own);
}

/** Changes the words of all slogans on offer, and of the one that stands as the title. */
export function changeSlogans(change: (text: string) => string): void {
  const changed = (slogan: ElectionSloganCandidate) => ({ ...slogan, text: change(slogan.text) });
  const chosen = sloganInTitle();
  const offered = slogansNow().map(changed);
  if (chosen) chooseSlogan(changed(chosen), offered);
  else offerSlogans(offered);
}

/** Puts one of the app's own slogans in place of one that was written about somebody else. */
export function renewTitle(params: EventAddRouteParams): void {
  const own = buildSmartVictorySlogans(contextOfForm(params));
  const chosen = sloganInTitle();
  if (chosen) chooseSlogan(own.find(({ theme }) => theme === chosen.theme) ?? own[0], own);
}
