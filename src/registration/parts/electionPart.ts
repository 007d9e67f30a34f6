import type { ComponentType } from 'react';
import type { SentEventDetails, SentPromotion } from '@/core/wire/rest/sentEvent';
import { forgetWithRegistration } from '@/eventForm/besideForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { ScreenProps } from '@/ui/navigation/route';
import type { EventAddPreviewData } from '../preview/previewRecord';
import type { RegistrationPart } from './registrationPart';
import type { StepFaces } from './stepOrder';

/**
 * What a candidate's promotion adds to a registration. Its feature builds on the registration,
 * which therefore can't import it: the feature's routes join it here.
 */
export interface ElectionPart {
  /** The steps that ask a candidate something else than a shop. */
  faces: StepFaces & { readonly EventAdd0: ComponentType<ScreenProps<'EventAdd0'>> };
  /** What a candidate has to say, and what of it is valid. */
  parts: readonly RegistrationPart[];
  /** Fails when the draft wasn't kept. */
  saveDraft(): Promise<void>;
  /** The candidate's own save: it stays as it is when they give the promotion up. */
  putDraftAside(): Promise<void>;
  /** Notes for a reload what isn't saved yet. */
  noteUnsaved(): void;
  /** Fills the form from the stored draft, unless it holds the promotion already. */
  restoreDraft(): Promise<void>;
  /** Throws away what the candidate has written since their own save, or all of it. */
  giveUpDraft(): Promise<void>;
  removeDraft(): Promise<void>;
  /** Brings along what was written and chosen for the candidate, where they have changed who they are. */
  followCandidate(): void;
  /** Empties what the promotion holds beside the form. */
  forget(): void;
  /** Adds the candidate, the party and the quiz to what is sent. */
  completeRegistration(details: SentEventDetails, params: EventAddRouteParams): Promise<SentPromotion>;
  /** Adds the same to what members will see. */
  completePreview(preview: EventAddPreviewData): EventAddPreviewData;
}

let load: () => Promise<ElectionPart> = () => Promise.reject(new Error('ELECTION_PART_MISSING'));
let loaded: ElectionPart | null = null;

forgetWithRegistration(() => loaded?.forget());

export function joinElection(loadPart: () => Promise<ElectionPart>): void {
  load = loadPart;
  loaded = null;
}

/** Fails when its code can't be loaded. */
export async function loadElectionPart(): Promise<ElectionPart> {
  loaded ??= await load();
  return loaded;
}

/** For what is drawn. A candidate's steps wait for it before they open, so that it is there in all of them. */
export const electionPart = (): ElectionPart | null => loaded;
