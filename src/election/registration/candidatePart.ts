import type { ElectionPart } from '@/registration/parts/electionPart';
import { followCandidate } from '../candidate/followCandidate';
import {
  forgetElectionPromotion,
  giveUpElectionCandidateDraft,
  noteUnsavedPromotion,
  putElectionDraftAside,
  removeElectionCandidateDraft,
  restoreElectionDraftIfNeeded,
  saveElectionCandidateDraft,
} from './candidateDraft';
import { readElectionBundle } from './electionBundle';
import { mergeElectionIntoPreview } from './electionMeta';
import { completeRegistration } from './electionRegistration';
import { faces } from './faces';
import { freezePilotRegistration } from './pilot';
import { promotionParts } from './promotionParts';

/** What makes a registration that of a candidate. */
export const candidatePart: ElectionPart = {
  faces,
  parts: promotionParts,
  saveDraft: saveElectionCandidateDraft,
  putDraftAside: putElectionDraftAside,
  noteUnsaved: noteUnsavedPromotion,
  restoreDraft: async () => {
    await restoreElectionDraftIfNeeded();
    freezePilotRegistration();
  },
  followCandidate,
  giveUpDraft: giveUpElectionCandidateDraft,
  removeDraft: removeElectionCandidateDraft,
  forget: forgetElectionPromotion,
  completeRegistration,
  completePreview: (preview) => mergeElectionIntoPreview(preview, readElectionBundle()),
};
