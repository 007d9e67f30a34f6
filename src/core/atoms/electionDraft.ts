import { atom } from './store';

/** Set once a promotion was begun. Nobody reads it yet. */
export const eventRegistrationElectionTabState = atom({
  key: 'eventRegistrationElectionTabState',
  lasts: 'member',
  default: false,
});

/** The election commission's data behind the draft. */
export const electionNecRegistrationBundleState = atom<Record<string, unknown> | null>({
  key: 'electionNecRegistrationBundleState',
  lasts: 'member',
  default: null,
});

export const electionAiCopyMetaState = atom<{ aiGenerated: boolean; aiGeneratedFields: string[] }>({
  key: 'electionAiCopyMetaState',
  lasts: 'member',
  default: { aiGenerated: false, aiGeneratedFields: [] },
});

export interface CampaignDraft {
  huboId: string | null;
  selectedCandidate: Record<string, unknown> | null;
  slogan: string;
  pledgeLines: string[];
  homepageUrl: string;
  homepageAuto: boolean;
}

export const electionRegCampDraftState = atom<CampaignDraft>({
  key: 'electionRegCampDraftState',
  lasts: 'member',
  default: {
    huboId: null,
    selectedCandidate: null,
    slogan: '',
    pledgeLines: ['', ''],
    homepageUrl: '',
    homepageAuto: false,
  },
});

export const electionUserDeletedPrimaryImageState = atom({
  key: 'electionUserDeletedPrimaryImageState',
  lasts: 'member',
  default: false,
});
