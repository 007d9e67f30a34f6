import { keptAtom } from '../atoms/kept';
import { atom } from '../atoms/store';
import { loadUnprocessedData, saveUnprocessedData } from '../storage/chatRecords';

/** What the socket delivered while the app was in the background. */
export const unprocessedDataState = keptAtom<unknown[]>({
  key: 'unprocessedDataState',
  record: 'unprocessedData',
  default: [],
  load: loadUnprocessedData,
  save: saveUnprocessedData,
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

/** Pictures that the advertiser adds while changing a live event. The editor keeps them itself so far. */
export const eventNewImagesState = atom<string[]>({ key: 'eventNewImagesState', lasts: 'member', default: [] });
