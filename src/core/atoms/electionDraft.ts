import { atom } from './store';

export const eventRegistrationElectionTabState = atom({
  key: 'eventRegistrationElectionTabState',
  lasts: 'member',
  default: false,
});

/** The region whose voters see a promotion first. */
export interface ElectionTargetRegion {
  sdName: string;
  sggName: string;
  emdName: string;
  /** The town again, or the mark for the whole district. */
  emdMode: string;
  displayLabel: string;
  /** Who found it; empty while there is none. */
  source:
    | ''
    | 'candidate_address'
    | 'candidate_district'
    | 'candidate_district_governor'
    | 'candidate_district_label'
    | 'lbs_gps'
    | 'ai_lbs_candidate_merge'
    | 'user_picker';
}

export const electionEventTargetRegionState = atom<ElectionTargetRegion>({
  key: 'electionEventTargetRegionState',
  lasts: 'member',
  default: { sdName: '', sggName: '', emdName: '', emdMode: '', displayLabel: '', source: '' },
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
