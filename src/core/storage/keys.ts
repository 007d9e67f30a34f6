import { deviceKey } from './entryKey';

/** Names in the secure store. */
export const SECRETS = {
  session: 'quillora_session_v1',
  loginPassword: 'quillora_login_password_v1',
  quickStart: 'quillora_phone_quick_start_v1',
  /** Older versions kept these. */
  outdatedTokens: ['token', 'refreshToken'],
  outdatedPasswords: ['password', 'mb_password'],
} as const;

export const SYNC_STORAGE_PREFIX = 'quillora:sync:v1:';

/** What the tabs of a browser let each other know. The version is the device's; the others name records of a member. */
export const SYNC_KEYS = {
  dataVersion: deviceKey(`${SYNC_STORAGE_PREFIX}dataVersion`),
  registrationProgress: `${SYNC_STORAGE_PREFIX}registrationProgress`,
  sessionHint: `${SYNC_STORAGE_PREFIX}sessionHint`,
  lastFabLaunch: `${SYNC_STORAGE_PREFIX}lastFabLaunch`,
  electionDraftMirror: `${SYNC_STORAGE_PREFIX}electionDraftMirror`,
} as const;

/**
 * Who logged in last on this device, for the login screen: nobody is logged in there yet. The next login takes their
 * place.
 */
export const LOGIN_KEYS = {
  loginOwner: deviceKey('quillora_records_owner_v1'),
  loginInfo: deviceKey('loginInfo'),
  loginMeta: deviceKey('quillora_login_meta_v1'),
  quickStartMeta: deviceKey('quillora_phone_quick_start_meta_v1'),
  quickStartMarker: deviceKey('quillora_phone_signup_registered_v1'),
  typedLogin: deviceKey('quillora_typed_login_v1'),
  /** Who is logged in: the plain entry answers long before the secure store does. */
  userId: deviceKey('userId'),
} as const;

/** The entries of the device in the key-value store, which in a browser is the page's local storage. */
export const KEYS = {
  ...LOGIN_KEYS,
  /** Tells this phone from others where it has no id of its own. */
  deviceUuid: deviceKey('@quillora_device_uuid'),
  /** Plain tokens that older versions left behind; deleted when found. */
  outdatedTokens: ['authToken', 'authRefreshToken', 'ACCESS_TOKEN'].map(deviceKey),
  /** Members once logged in by mail address. */
  outdatedEmails: ['email', 'mb_email', 'savedEmail', 'loginEmail'].map(deviceKey),

  pendingEvent: deviceKey('QUILLORA_PENDING_EVENT_RMID'),
  pendingEventAiStep: deviceKey('QUILLORA_PENDING_EVENT_AI_STEP'),
  pendingAiLanding: deviceKey('QUILLORA_PENDING_AI_LANDING'),
  lastPushNoty: deviceKey('lastPushNoty'),
  updateReady: deviceKey('@quillora_update_ready'),
  unfinishedStarts: deviceKey('@quillora_update_fail_count'),

  aiGuideDone: deviceKey('QUILLORA_AI_GUIDE_DONE'),
  isCheckNotAgain: deviceKey('isCheckNotAgain'),
  rewardMarketSort: deviceKey('@quillora:rewardMarketSortKey'),
  autoNarration: deviceKey('eventAdd:autoNarrationEnabled'),
  eventLogRetryQueue: deviceKey('phase1_event_log_retry_queue_v1'),
  /** Members who have left the service, as long as something of theirs may still lie here. */
  leftMembers: deviceKey('quillora:left-members'),
} as const;
