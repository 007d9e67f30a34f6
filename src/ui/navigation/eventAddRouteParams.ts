import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';

type Id = string | number;

/** Where a registration came from, and what kind of one it is. Older screens spell some of it a second way. */
interface Origin {
  source?: string;
  submitSource?: string;
  rm_submit_source?: string;
  entry?: string;
  mode?: string;
  electionMode?: boolean;
  election_mode?: boolean;
  region_communication_mode?: number | string;
  regionCommunicationMode?: boolean;
  feedType?: string;
  fromTab?: string;
  returnTab?: string;
  rewardFlowMode?: string;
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
  restoredDraftSource?: string;
  manageKiosk?: boolean;
  forcePhotoUploadStep?: boolean;
  orderboardStatus?: string;
  from?: string;
  workflowMode?: string;
}

/** Who registers, and the records that the steps work on. */
interface WorkingRecords {
  myId?: MemberId;
  /** Of the order board that an event is made from. */
  ownerId?: MemberId;
  advertiserId?: Id;
  analysisRunKey?: string;
  draftId?: Id;
  sourceDraftId?: Id;
  sourceDraftVersion?: Id;
  sourceReadbackVerified?: boolean;
  /** Null where the shop is known to have none. */
  kioskDraft?: Row | null;
  menus?: unknown[];
  menuItems?: unknown[];
  editableMenuItems?: unknown[];
  kioskId?: Id;
  kiosk_id?: Id;
  advertiser_info?: Row;
  kioskPrefill?: Row;
  merchantDraft?: Row;
  advertiserPrefill?: Row;
  eventAdPrefill?: Row;
  selectedMainItem?: Row;
  heroMenu?: Row;
  representativeMenuId?: Id;
  candidateData?: Row;
  ownedDraftRestoreProof?: Row;
}

/** What the advertiser's form, the menu intake and the kiosk hand to each other. */
interface Intake {
  advertiserProfileConfirmed?: boolean;
  fromAdvertiserApproval?: boolean;
  skipAdvertiserReview?: boolean;
  fromSavedAdvertiserProfile?: boolean;
  savedProfileReuse?: boolean;
  allowAdvertiserRescan?: boolean;
  openAdvertiserEdit?: boolean;
  checkpointRecovery?: boolean;
  ocrResults?: Row;
  advertiserName?: string;
  advertiserBusinessName?: string;
  businessName?: string;
  advertiserAddress?: string;
  address?: string;
  savedAdvertiserMessage?: string;
  autoOpenSource?: 'camera' | 'gallery';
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
  ocrStatus?: string;
  ocrFailed?: boolean;
  continueAfterOcrFailure?: boolean;
  requestedOrderboardStep?: number;
  fromEventAdd0Kiosk?: boolean;
  focusProductStep?: boolean;
  kioskPayload?: Row;
  kioskJson?: Row;
  storeInfo?: Row;
  miniHomePreview?: Row;
  homepageData?: Row;
  analysisResult?: Row;
  analysisPayload?: Row;
  assetResults?: unknown[];
  incentivePackageDrafts?: unknown[];
  promoImages?: unknown[];
  sourceImageUri?: string;
  sourceImageUris?: string[];
  fromEventAdd05?: boolean;
  fromEventAdd05Analyze?: boolean;
  heroImages?: unknown[];
  itemImages?: Row;
  logoUri?: string;
  catalogType?: string;
  categoryName?: string;
  productName?: string;
  introduce?: string;
  eventKindOcrConfidence?: number;
  eventKindOcrReason?: string;
  companyStep1AutoAdvanced?: boolean;
  companyStep1Manual?: boolean;
  companySourceUrl?: string;
  documentSourceUrl?: string;
  eventTextReconstructed?: boolean;
  /** A company's texts and products, as its promotion was written from its web site. */
  companyPromotionDraft?: Row;
  /** Of a promotion that is only a sample yet: what its card shows, and how far each step is. */
  domainSampleWorkflow?: boolean;
  sampleEventCard?: Row;
  domainEventSteps?: Row[];
}

interface Election {
  electionPromoAutoFlow?: boolean;
  pilotMode?: boolean;
  fillPracticeCandidate?: boolean;
  dorvaineNecPreload?: boolean;
  coreRestorationSeed?: boolean;
  partyName?: string;
  election_sync_source?: string | null;
  election_sync_key?: string | null;
  candidateRow?: Row;
  inventoryRow?: Row;
  candidate?: Row;
  sdName?: string;
  sggLabel?: string;
  step?: number;
}

/** The way between a step, the preview and the last step. */
interface Review {
  preview?: boolean;
  previewData?: Row;
  editFromPreview?: boolean;
  /** A step lies over the last one, to change what kept the event from going out. */
  isBeingCorrected?: boolean;
  isGoback?: boolean;
  eventAddStage?: number;
  openRewardKioskPreview?: boolean;
  /** The advertiser has said in so many words that they apply. */
  advertiserFinalApplicationConfirmed?: boolean;
  eventAdd9PreviewCompleted?: boolean;
  eventAdd9CardApproved?: boolean;
  hybridDraft?: Row;
  hybridAutoPreview?: boolean;
  hybridApprovalDryRun?: boolean;
  /** Never travels: each hand-over empties it. */
  quizData?: null;
}

/**
 * What the registration screens hand on to each other. One record for all of them: each adds its own fields and carries
 * all others along, because the way leads on, back and through the preview, and any step may be the one that reads them.
 */
export type EventAddRouteParams = Flat<Origin & Control & WorkingRecords & Intake & Election & Review>;

/** One plain record, which passes wherever a record of unknown fields is read. */
type Flat<T> = { [Key in keyof T]: T[Key] };
