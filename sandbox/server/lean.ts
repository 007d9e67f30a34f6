import { isRow } from '../../src/core/values/read.ts';
import type { SandboxAnswer } from './family.ts';
import templates from './promised.json' with { type: 'json' };

/** The fields that each server has to send under status 200. Where there are none, only the status is read. */
const PROMISED: Record<string, string[]> = {
  ...templates,
  // Without the proof of a number, nobody could go on.
  verifyPhoneAuth: ['ok', 'verified', 'verificationProof'],
  verifyFindIdPhoneAuth: ['verificationProof'],
  verifyResetPasswordPhoneAuth: ['verified', 'verificationProof'],
  resetPassword: ['ok'],
  isKaKaoMember: ['isMember'],
  signupKakao: ['accessToken', 'refreshToken'],
  signupAdvertiser: ['ok'],
  requestParticipationBenefit: ['data'],
  confirmInstallationBenefit: ['result'],
  isSignAdvertiser: ['advertiserId', 'isAdvertiser'],
  'advertiser/save-profile': ['ok'],
  'advertiser/auto-register': ['ok'],
  'advertiser/update-profile': [],
  'advertiser/verify-business-registration': ['verifyStatus'],
  'advertiser/funnel-summary': ['ok'],
  'advertiser/companies': ['ok', 'companies', 'company'],
  'ocr/business-registration': ['ok', 'profile'],
  'ocr/business-card': ['ok', 'profile'],
  'ai/assist/register': ['context'],
  'campaign/context': [],
  'campaign/latest': ['campaignId', 'status'],
  'campaign/status': [],
  'events/owned-revision/load': ['environment', 'event', 'revision'],
  'events/owned-revision/save': ['readbackVerified'],
  'advertiser/reward-status': ['ok', 'remainingReward', 'freeTrialEligible'],
  'rewardMarket/rm-analytics': [],
  'election/submitQuiz': ['pointDelta'],
  loadFriendList: ['friendList', 'favorFriendList', 'blockFriendList', 'candidateList', 'saved', 'revision'],
  syncFriend: ['friendList', 'candidateList'],
  'friends/connect': [],
  uploadInChatImage: ['key'],
  uploadInChatVideo: ['key'],
  stt: ['text'],
  analyzeBusinessImage: ['ok', 'rawText'],
  'merchant/kiosk-preview': ['ok', 'confirmationStatus', 'kiosk_json'],
  'merchant/kiosk-menu/load': ['ok', 'environment', 'kiosk'],
  'merchant/kiosk-menu/history': ['ok', 'records', 'nextOffset', 'hasMore'],
  'merchant/kiosk-menu/revision': ['ok', 'record'],
  'merchant/kiosk-draft/load': ['draft'],
  'merchant/kiosk-source/domain': ['environment', 'ownerId', 'menuItems'],
  'merchant/kiosk-source/photo': ['environment', 'ownerId', 'menuItems', 'sourceType'],
  'merchant/kiosk-source/draft/save': ['environment', 'readbackVerified', 'draft'],
  'merchant/kiosk-source/draft/load': ['environment', 'draft'],
  'merchant/menu-image-candidates': ['ok', 'items'],
  'ai/image/menu-item': ['ok', 'imageBase64', 'imageUrl', 'source', 'width', 'height'],
  'election/listV2': ['items', 'totalCount', 'categoryCounts', 'hasMore'],
  'election/list': ['items'],
  'election/candidateSearch': ['found', 'candidate'],
  'election/smartCropSymbol': ['imageBase64'],
  'election/necAgenticProfile': ['ok', 'found', 'election_meta', 'curatedProfile'],
};

/** What the poorest server would answer that keeps its promises. A refusal stays as it is. */
export function leanBody(path: string, { status, body }: SandboxAnswer): unknown {
  const promised = PROMISED[path];
  if (!promised || status !== 200 || !isRow(body) || body.ok === false) return body;
  if (promised.length === 0) return '';
  return Object.fromEntries(Object.entries(body).filter(([field]) => promised.includes(field)));
}
