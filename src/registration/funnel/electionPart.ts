import type { ComponentType } from 'react';
import type { CSRegistEvent } from '@/core/wire/rest/registration';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { ScreenProps } from '@/ui/navigation/route';
import type { EventAddPreviewData } from '../preview/previewData';
import type { StepRoute } from './stepOrder';

export type StepFaces = { readonly [Step in 'EventAdd0' | StepRoute]?: ComponentType<ScreenProps<Step>> };

/**
 * What a candidate's promotion adds to a registration. Its feature builds on the registration,
 * which therefore can't import it: the feature's routes join it here.
 */
export interface ElectionPart {
  /** The steps that ask a candidate something else than a shop. */
  faces: StepFaces;
  /** Fails when the draft wasn't kept. */
  saveDraft(params: EventAddRouteParams, reason: string): Promise<unknown>;
  /** Fills the form from the stored draft; false when there is none. */
  restoreDraft(params: EventAddRouteParams): Promise<boolean>;
  /** Adds the candidate, the party and the quiz to what is sent. Fails with a `RegistrationRefusal` where one is missing. */
  completeRegistration(registration: CSRegistEvent, params: EventAddRouteParams): Promise<CSRegistEvent>;
  /** Adds the same to what members will see. */
  completePreview(preview: EventAddPreviewData): EventAddPreviewData;
}

let joined: ElectionPart | null = null;

export function joinElection(part: ElectionPart): void {
  joined = part;
}

export const electionPart = (): ElectionPart | null => joined;
