import type { ComponentType } from 'react';
import type { RegistrationKind } from '@/eventForm/routeParams';
import type { RouteName, ScreenProps } from '@/ui/navigation/route';

/** The screens of a registration, then the two parts of its preview that are looked through at the end. */
export type RegistrationStep =
  | 'EventAdd1'
  | 'EventAdd2'
  | 'EventAdd3'
  | 'EventAdd4'
  | 'EventAdd5'
  | 'EventAdd6'
  | 'EventAdd7'
  | 'EventAdd8'
  | 'EventAdd9'
  | 'EventAdd10'
  | 'EventAdd11';

/** The screens of a registration: its steps, and before them those for who registers, a shop or a candidate. */
export type StepRoute =
  | (RegistrationStep & RouteName)
  | 'EventAdvertiserUpdate1'
  | 'EventAdvertiserUpdate2'
  | 'ElectionCandidateUpdate1'
  | 'ElectionCandidateUpdate2'
  | 'PartyLogoUpload';

/** What some of them show to somebody in particular. */
export type StepFaces = { readonly [Step in StepRoute]?: ComponentType<ScreenProps<Step>> };

const PLAIN: readonly RegistrationStep[] = [
  'EventAdd1',
  'EventAdd2',
  'EventAdd3',
  'EventAdd4',
  'EventAdd5',
  'EventAdd6',
  'EventAdd7',
  'EventAdd8',
  'EventAdd9',
  'EventAdd10',
  'EventAdd11',
];

/** The order of the steps. Whatever moves between them or says where the advertiser stands reads it here. */
const STEP_ORDER: Record<RegistrationKind, readonly RegistrationStep[]> = {
  reward: PLAIN,
  community: PLAIN,
  region: PLAIN,
  // A candidate's own details come before what is said of them.
  election: [
    'EventAdd1',
    'EventAdd2',
    'EventAdd7',
    'EventAdd3',
    'EventAdd4',
    'EventAdd5',
    'EventAdd6',
    'EventAdd8',
    'EventAdd9',
  ],
};

/** The part of the preview that a step stands for; null for a screen of its own. */
export const previewStageOf = (step: string): 10 | 11 | null =>
  step === 'EventAdd10' ? 10 : step === 'EventAdd11' ? 11 : null;

export const getRegistrationChain = (kind: RegistrationKind): readonly RegistrationStep[] => STEP_ORDER[kind];

/** The place of a screen, counted from 1; 0 for a screen that belongs to no step. */
export const getRegistrationStepIndex = (screen: string, kind: RegistrationKind): number =>
  STEP_ORDER[kind].indexOf(screen as RegistrationStep) + 1;

function neighbour(screen: string, kind: RegistrationKind, distance: 1 | -1): StepRoute | null {
  const place = getRegistrationStepIndex(screen, kind);
  const step = place > 0 ? STEP_ORDER[kind][place - 1 + distance] : undefined;
  return step && !previewStageOf(step) ? (step as StepRoute) : null;
}

/** The screen after this one; null after the last. The start screen leads to the first step. */
export const getEventAddNextRoute = (screen: string, kind: RegistrationKind): StepRoute | null =>
  screen === 'EventAdd0' ? 'EventAdd1' : neighbour(screen, kind, 1);

export const getEventAddPrevRoute = (screen: string, kind: RegistrationKind): StepRoute | 'EventAdd0' | null =>
  screen === 'EventAdd1' ? 'EventAdd0' : neighbour(screen, kind, -1);
