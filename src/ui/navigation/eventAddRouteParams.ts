import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';

type Id = string | number;

/** What is known of the shop, so that no step has to ask for it again. */
interface KnownShop {
  businessName?: string;
  address?: string;
  phone?: string;
}

/** Where a registration came from. Links and older drafts say by some of it alone what kind of one it is. */
interface Origin {
  /** Who registers something. It is settled when the registration begins. */
  registrationKind?: 'shop' | 'region' | 'election';
  source?: string;
  submitSource?: string;
  rm_submit_source?: string;
  mode?: string;
  electionMode?: boolean;
  region_communication_mode?: number | string;
  regionCommunicationMode?: boolean;
  fromTab?: string;
  returnTab?: string;
  workflowIntent?: string;
  hybridMode?: string;
  entryType?: string;
  eventKind?: string;
  communityType?: string;
  contentIntent?: string;
  eventAddNavDirection?: 'start' | 'forward' | 'back' | 'jump';
}

const SOURCES = [
  'reward_market',
  'rewardMarket',
  'rewardMarketFab',
  'reward_market_fab',
  'election_board',
  'election_promo',
  'election_promo_fab',
  'region_communication_fab',
  'regionCommunicationFab',
];

/** What the address of a registration may say of its origin. */
export const ORIGIN_QUERY = {
  source: SOURCES,
  submitSource: SOURCES,
  rm_submit_source: SOURCES,
  mode: ['reward', 'election', 'region_communication'],
  hybridMode: ['manual', 'general', 'kiosk'],
  entryType: ['regionCommunication'],
} satisfies { [Param in keyof Origin]: string[] };

/** The pages of a registration that ask for the shop's menu, and go on with it. */
export const MENU_STEPS = ['EventAdvertiserUpdate1', 'EventAdd1', 'EventAdd3', 'EventAddHybridInput'] as const;

export type MenuStep = (typeof MENU_STEPS)[number];

/** What a step does when it opens. */
interface Control {
  forceAdvertiserRegistration?: boolean;
  resetEventAddFlow?: boolean;
  resumeKioskSelection?: boolean;
  autoSubmit?: boolean;
  resumeEventAddParams?: boolean;
  restoredEventDraft?: boolean;
  manageKiosk?: boolean;
  from?: string;
  workflowMode?: string;
}

/** Who registers, and the records that the steps work on. */
interface WorkingRecords {
  myId?: MemberId;
  advertiserId?: Id;
  analysisRunKey?: string;
  draftId?: Id;
  sourceDraftId?: Id;
  sourceDraftVersion?: Id;
  /** Null where the shop is known to have none. */
  kioskDraft?: Row | null;
  /** What the shop sells, as its kiosk has it. */
  menus?: KioskMenuItem[];
  kioskId?: Id;
  kiosk_id?: Id;
  advertiser_info?: Row;
  kioskPrefill?: Row;
  advertiserPrefill?: KnownShop;
  eventAdPrefill?: Row;
  selectedMainItem?: Row;
  heroMenu?: Row;
  candidateData?: Row;
}

/** What the advertiser's form, the menu intake and the kiosk hand to each other. */
interface Intake {
  skipAdvertiserReview?: boolean;
  allowAdvertiserRescan?: boolean;
  openAdvertiserEdit?: boolean;
  advertiserBusinessName?: string;
  businessName?: string;
  address?: string;
  imageUri?: string;
  imageUris?: string[];
  sourceType?: string;
  /** Under this the photos are kept that wait to be read, for a reload. */
  stagedPhotosKey?: string;
  /** The photos add to the menu that the shop has. */
  addsToKiosk?: boolean;
  manualMenuMode?: boolean;
  manualMenuText?: string;
  /** Who asked for the menu; Home where no registration did. */
  returnTo?: MenuStep | 'Home';
  kioskJson?: Row;
  storeInfo?: KnownShop;
  homepageData?: KnownShop;
  analysisPayload?: Row;
  fromEventAdd05?: boolean;
  fromEventAdd05Analyze?: boolean;
  eventKindOcrConfidence?: number;
  companyStep1AutoAdvanced?: boolean;
  companyStep1Manual?: boolean;
  companySourceUrl?: string;
  /** What the card of a promotion shows that is only a sample yet. */
  sampleEventCard?: { menuCount: number };
}

interface Election {
  fillPracticeCandidate?: boolean;
  coreRestorationSeed?: boolean;
  partyName?: string;
}

/** The way between a step, the preview and the last step. */
interface Review {
  preview?: boolean;
  previewData?: Row;
  /** A step lies over the last one, to change what kept the event from going out. */
  isBeingCorrected?: boolean;
  isGoback?: boolean;
  eventAddStage?: number;
  eventAdd9PreviewCompleted?: boolean;
  hybridDraft?: Row;
  hybridAutoPreview?: boolean;
  hybridApprovalDryRun?: boolean;
  /** Always empty: each hand-over clears it. */
  quizData?: null;
  /** What was checked of a draft that is taken up again: for the step that it opens, and never stored. */
  ownedDraftRestoreProof?: Row;
}

/** Read here, though no screen sets them any more: a stored draft may bring them. */
interface FromDrafts {
  checkpointRecovery?: boolean;
  restoredDraftSource?: string;
  kioskPayload?: Row;
  miniHomePreview?: KnownShop;
  documentSourceUrl?: string;
  /** Addresses of the pictures for the shop's banner. */
  heroImages?: string[];
  candidateRow?: Row;
  inventoryRow?: Row;
}

/**
 * What the registration screens hand on to each other. One record for all of them: each adds its own fields and carries
 * all others along, because the way leads on, back and through the preview, and any step may be the one that reads them.
 */
export type EventAddRouteParams = Flat<Origin & Control & WorkingRecords & Intake & Election & Review & FromDrafts>;

/** What a registration begins with: what is being registered is stated here, and guessed nowhere later. */
export type RegistrationStart = EventAddRouteParams & Required<Pick<Origin, 'registrationKind'>>;

/** One plain record, which passes wherever a record of unknown fields is read. */
type Flat<T> = { [Key in keyof T]: T[Key] };
