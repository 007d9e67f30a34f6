/*
 * Gathers the company features into one object that the registration can use without knowing their
 * modules. It picks the step screens by route params and translates a preview visit into the
 * record that the marks are kept under. `notePreview` and `isPreviewed` both go through `markOf`,
 * so they look under the same key as long as the form and the draft stay the same.
 */
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { CompanyPart, PreviewVisit } from '@/registration/parts/companyPart';
import type { StepFaces } from '@/registration/parts/stepOrder';
import { collectEventAddPreviewPayloadFromAtoms } from '@/registration/preview/previewData';
import { lazy } from '@/ui/lazy';
import { PreviewedPictures } from './application/PreviewedPictures';
import { picturesToSend } from './application/picturesToSend';
import {
  markParticipationMediaViewed,
  markParticipationQuizPassed,
  type PreviewMark,
  participationPreviewComplete,
} from './application/previewMarks';
import { isQzCompanyPromotion } from './company/firmPromotion';
import { CompanyBeginnings } from './start/CompanyBeginnings';
import { QzOwnedEventRecovery } from './start/QzOwnedEventRecovery';
import { startFromSite } from './start/startFromSite';
import { CompanyStep1Assistant } from './steps/CompanyStep1Assistant';
import { DomainSampleNotice } from './steps/DomainSampleNotice';

/**
 * The firm's map spreads this one, so a step added here reaches both kinds of company.
 */
const FACES: StepFaces = {
  EventAdd4: lazy(() => import('./media/CompanyMediaStep')),
  EventAdd7: lazy(() => import('./texts/CompanyFeatureStep')),
  EventAdd8: lazy(() => import('./texts/CompanyIntroductionStep')),
};

/** The computer firm has its first steps written for it. */
const FIRM_FACES: StepFaces = {
  ...FACES,
  EventAdd1: lazy(() => import('./steps/FirmReachStep')),
  EventAdd2: lazy(() => import('./steps/CompanyTitleStep')),
  EventAdd3: lazy(() => import('./steps/CompanyDetailsStep')),
};

/** The preview as the application will look for it. */
const markOf = ({ ownerId, input }: PreviewVisit): PreviewMark => ({
  ownerId,
  sourceDraftId: readEventAddParams().sourceDraftId,
  input: input ?? collectEventAddPreviewPayloadFromAtoms(),
  assetKeys: readForm().images.map(({ assetKey }) => assetKey),
});

/** What makes a registration that of a company. */
export const companyPart: CompanyPart = {
  facesOf: (params) => (isQzCompanyPromotion(params) ? FIRM_FACES : FACES),
  SampleNotice: DomainSampleNotice,
  FirstStepAssistant: CompanyStep1Assistant,
  Beginnings: CompanyBeginnings,
  Recovery: QzOwnedEventRecovery,
  startFromSite,
  picturesToSend,
  PreviewedPictures,
  notePreview: (progress, visit) => {
    // Any progress other than `watched` counts as a passed quiz. That mark is set only if the
    // watched one exists under the same key; otherwise the call changes nothing.
    const note = progress === 'watched' ? markParticipationMediaViewed : markParticipationQuizPassed;
    // The asset keys are read from the form at this moment. If the media were watched with `a` and
    // `b` is added before the quiz, the key no longer matches and no pass is noted.
    note(markOf(visit));
  },
  isPreviewed: (visit) => participationPreviewComplete(markOf(visit)),
};
