/*
 * Bundles the draft, preview and completion steps of a candidate's promotion into one ElectionPart
 * object, mostly by handing functions on unchanged; the draft steps share the state kept in
 * candidateDraft.
 */
import type { ElectionPart } from '@/registration/parts/electionPart';
import { followCandidate } from '../candidate/followCandidate';
import { readElectionBundle } from '../identity/electionBundle';
import { freezePilotRegistration } from '../identity/pilot';
import {
  forgetElectionPromotion,
  giveUpElectionCandidateDraft,
  noteUnsavedPromotion,
  putElectionDraftAside,
  removeElectionCandidateDraft,
  restoreElectionDraftIfNeeded,
  saveElectionCandidateDraft,
} from './candidateDraft';
import { mergeElectionIntoPreview } from './electionMeta';
import { completeRegistration } from './electionRegistration';
import { faces } from './faces';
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
    // Waits for the restore, so it meets the form as the draft left it. It runs whether or not a
    // draft was found, but not when the restore throws.
    freezePilotRegistration();
  },
  followCandidate,
  giveUpDraft: giveUpElectionCandidateDraft,
  removeDraft: removeElectionCandidateDraft,
  forget: forgetElectionPromotion,
  completeRegistration,
  // The bundle is read at each call, so a preview shows what is held then.
  completePreview: (preview) => mergeElectionIntoPreview(preview, readElectionBundle()),
};
