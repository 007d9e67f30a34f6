/** Names in the secure store. */
export const SECRETS = {
  session: 'quillora_session_v1',
  loginPassword: 'quillora_login_password_v1',
  quickStart: 'quillora_phone_quick_start_v1',
  lockPassword: 'lockPassword',
  /** Older versions kept these. */
  outdatedTokens: ['token', 'refreshToken'],
  outdatedPasswords: ['password', 'mb_password'],
} as const;

export const SYNC_STORAGE_PREFIX = 'quillora:sync:v1:';

/** Entries whose changes other tabs of the same browser hear of. */
export const SYNC_KEYS = {
  dataVersion: `${SYNC_STORAGE_PREFIX}dataVersion`,
  registrationProgress: `${SYNC_STORAGE_PREFIX}registrationProgress`,
  sessionHint: `${SYNC_STORAGE_PREFIX}sessionHint`,
  lastFabLaunch: `${SYNC_STORAGE_PREFIX}lastFabLaunch`,
  electionDraftMirror: `${SYNC_STORAGE_PREFIX}electionDraftMirror`,
} as const;

/**
 * Records of a member that don't say whose they are: they go as soon as another member logs in.
 * What names its owner, or belongs to the phone, stands in `KEYS` below.
 */
export const MEMBER_KEYS = {
  loginInfo: 'loginInfo',
  loginMeta: 'quillora_login_meta_v1',
  quickStartMeta: 'quillora_phone_quick_start_meta_v1',
  quickStartMarker: 'quillora_phone_signup_registered_v1',
  signupProfile: 'quillora_signup_profile_v1',
  signupProfileWeb: 'quillora_signup_profile_web_v1',
  businessCardRead: 'business_card_ocr_completed',
  advertiserStatus: 'advertiser_profile_status',
  accountImage: 'quillora_account_profile_image_v1',
  onboardingCompleted: 'onboardingCompleted',
  userAddress: 'userAddress',
  userInterests: 'userInterests',

  newFriend: 'newFriends',
  friendList: 'friendList',
  favorList: 'favorList',
  blockList: 'blockList',

  chatRoomList: 'chatRoomList',
  unconfirmChatIds: 'unconfirmChatIds',
  lastChat: 'lastChat',
  lastChatOrder: 'lastChatOrder',
  lastReadChatOrder: 'lastReadChatOrder',
  unprocessedData: 'unprocessedData',
  recvPointMirvo: 'recvPointMirvo',
  recentEmoticonList: 'recentEmoticonList',
  favorEmoticonList: 'favorEmoticonList',
  begunBroadcasts: 'begunBroadcasts',
  pushNoty: 'pushNoty',
  lastPushNoty: 'lastPushNoty',

  isSetGlobalNotice: 'isSetGlobalNotice',
  isSetScreenLock: 'isSetScreenLock',
  isSetAutoAddFriend: 'isSetAutoAddFriend',
  eventLocation: 'eventLocation',
  foundTown: 'quillora:foundTown',
  recentRegions: 'rewardMarketRecentRegions',
  returnAfterNavigation: 'QUILLORA_RETURN_AFTER_NAVIGATION',

  leftStep: 'quillora:registration:leftStep',
  registrationProgress: SYNC_KEYS.registrationProgress,
  lastFabLaunch: SYNC_KEYS.lastFabLaunch,
  electionDraftMirror: SYNC_KEYS.electionDraftMirror,

  advertiserDraft: '@quillora:advertiserDraft:v1',
  companySignup: 'quillora:companySignup:v2',
  /** Older versions typed a company into the fields of a candidate's promotion, and kept both here. */
  companySignupMixed: 'quillora:companySignup',
  preparedEventFacts: 'quillora:preparedEvent:facts',
  /** What photos of menus and packages gave, until their owner has looked it through. */
  salesImagesDraft: 'quillora:ocr-images-review:v2',
  pendingIncentiveDraft: 'quillora:pending-incentive-draft:v1',
  /** Older versions left these two behind; they are only deleted. */
  advertiserProfileOld: 'quillora_advertiser_profile',
  advertiserApproval: 'quillora_advertiser_approval_completed',
} as const;

/** Each chat room keeps its own entries: the topic, then one of these. */
export const ROOM_KEYS = {
  readBuf: '@readerBuf',
  inChatImageList: '@inChatImageList',
  exitMbInfo: '@exitMbInfo',
} as const;

/** One entry for each member, whose id follows: the election promotion that they are writing. */
export const ELECTION_DRAFT_PREFIX = '@quillora:electionCandidateDraft:v2:';

/** What a browser's tab notes of the registration that is written in it. */
export const TAB_REGISTRATION = 'quillora:registration:tab';

/** One entry for each registration: the member's id, a colon, the draft's. They wait while others use the phone. */
export const EVENT_DRAFT_PREFIX = 'tempRewardMarketInfo:';

/** What the owner of a new shop has typed of its menu. */
export const TYPED_MENU_KEY = 'quillora:eventadd0:typed-menu';

/** One entry for each menu that was begun, with what it is read from: the id of the reading follows. */
export const MENU_SESSION_PREFIX = 'quillora:eventadd0:menu-image-session:';

/** What its owner has made of it by now. */
export const kioskReviewKey = (readingId: string) => `${MENU_SESSION_PREFIX}${readingId}:kiosk-review`;

/** One entry for each member, whose id follows: the readings that they looked through, the latest first. */
export const OWNED_REVIEWS_PREFIX = 'quillora:owned-review-index:';

/** One entry for each save of an order board that a merchant makes: the member's id, a colon, the draft's. */
export const DOMAIN_DRAFT_PREFIX = '@quillora:domainDraft:v1:';

/** The key of the last of them; the member's id follows. */
export const LATEST_DOMAIN_DRAFT_PREFIX = '@quillora:domainDraft:latest:v1:';

/** The keys of the boards that others have taken the place of; the member's id follows. */
export const EARLIER_DOMAIN_DRAFTS_PREFIX = '@quillora:domainDraft:earlier:v1:';

/** One entry for each merchant, whose id follows: the shop's page. */
export const MINI_HOME_DRAFT_KEY_PREFIX = '@quillora:miniHomeDraft:v1:';

/** One entry for each merchant, whose id follows: the photo of a menu board that waits to be read. */
export const MINI_HOME_PHOTO_PREFIX = '@quillora:miniHomePhoto:';

/** One entry for each order on a shop's page that asked for a receipt: the request's id follows. */
export const RECEIPT_REQUEST_PREFIX = '@quillora:receiptRequest:';

/** One entry for each menu that is being read for a merchant: their id follows, a colon, and anything. */
export const PENDING_KIOSK_PREFIX = 'quillora:kiosk-pending:';

/** One entry for each member, whose id follows: the sentences that they keep for messages. */
export const MESSAGE_FAVORITES_PREFIX = 'quillora:message-favorites:';

/** One entry for each merchant: the member's id follows. */
export const ARRIVAL_SEEN_PREFIX = 'quillora:arrival-seen:';

/** One entry for each member, whose id follows: a withdrawal that the server hasn't answered yet. */
export const UNANSWERED_WITHDRAWAL_PREFIX = 'quillora:unanswered-withdrawal:';

/** One entry for each member, whose id follows: payments that were taken and not confirmed yet. */
export const UNCONFIRMED_PAYMENTS_PREFIX = 'quillora:unconfirmed-payments:';

/** One entry for each member and kind of package: the member's id, an underscore, the kind. */
export const PAYMENT_BANNER_PREFIX = 'eventAdvUpdate1_payBannerDismissed_';

/** One entry for each member and event: the member's id, a slash, the event's. */
export const PARTICIPATION_KEY_PREFIX = '@quillora/reward_participation/';

/** One entry for each member and version of the start guide: the version, a colon, the member's id. */
export const START_GUIDE_KEY_PREFIX = 'quillora:onboarding40:';

/** One entry for each member and event: the member's id, a colon, the event's. */
export const QUIZ_REWARDED_KEY_PREFIX = '@quillora:quizRewarded:';

/** Every key of the key-value store, which in a browser is the page's local storage. */
export const KEYS = {
  ...MEMBER_KEYS,
  ...SYNC_KEYS,
  recordsOwner: 'quillora_records_owner_v1',
  /** Tells this phone from others where it has no id of its own. */
  deviceUuid: '@quillora_device_uuid',
  userId: 'userId',
  /** Left behind by older versions, and only deleted. */
  authProvider: 'authProvider',
  /** Plain tokens that older versions left behind; deleted when found. */
  outdatedTokens: ['authToken', 'authRefreshToken', 'ACCESS_TOKEN'],
  /** Members once logged in by mail address. */
  outdatedEmails: ['email', 'mb_email', 'savedEmail', 'loginEmail'],

  pendingEvent: 'QUILLORA_PENDING_EVENT_RMID',
  pendingEventAiStep: 'QUILLORA_PENDING_EVENT_AI_STEP',
  pendingAiLanding: 'QUILLORA_PENDING_AI_LANDING',
  /** The last registrations that went out, whatever became of them. */
  sentRegistrations: 'quillora:registration:sent',
  updateReady: '@quillora_update_ready',
  unfinishedStarts: '@quillora_update_fail_count',

  aiGuideDone: 'QUILLORA_AI_GUIDE_DONE',
  isCheckNotAgain: 'isCheckNotAgain',
  unsentVisits: '@quillora/unsent_visits',
  rewardMarketSort: '@quillora:rewardMarketSortKey',
  eventLogRetryQueue: 'phase1_event_log_retry_queue_v1',
  advertiserProfile: 'QUILLORA_ADVERTISER_PROFILE_V1',
  advertiserSession: 'QUILLORA_ADVERTISER_SESSION_V1',
  autoNarration: 'eventAdd:autoNarrationEnabled',
  /** Who is taking a photo of their card. */
  awaitedCardPhoto: 'quillora_awaited_card_photo_v1',
  advertiserApprovalMarker: '@eventAdd0:advertiserApprovalCompleted:v4',
} as const;
