import { advertiserRules } from './rest/advertiser';
import { advertiserAgentRules } from './rest/advertiserAgent';
import { advertisingRules } from './rest/advertising';
import { agencyRules } from './rest/agency';
import { aiCopyRules } from './rest/aiCopy';
import { analyticsRules } from './rest/analytics';
import { benefitRules } from './rest/benefits';
import { broadcastRules } from './rest/broadcasts';
import { candidateRules } from './rest/candidates';
import { cardRules } from './rest/cards';
import { chatRoomRules } from './rest/chatRooms';
import { companyRules } from './rest/companies';
import { companyRecoveryRules } from './rest/companyRecovery';
import { electionRules } from './rest/elections';
import { emoticonRules } from './rest/emoticons';
import { eventRules } from './rest/events';
import { friendRules } from './rest/friends';
import { imageStudioRules } from './rest/imageStudio';
import { informationRules } from './rest/information';
import { kioskRules } from './rest/kiosk';
import { kioskHistoryRules } from './rest/kioskHistory';
import { kioskSourceRules } from './rest/kioskSource';
import { locationRules } from './rest/location';
import { loginRules } from './rest/login';
import { madeMediaRules } from './rest/madeMedia';
import { menuBoardRules } from './rest/menuBoards';
import { menuPictureRules } from './rest/menuPictures';
import { menuTextRules } from './rest/menuTexts';
import { noticeRules } from './rest/notices';
import { onboardingRules } from './rest/onboarding';
import { ownedRevisionRules } from './rest/ownedRevision';
import { pageRules } from './rest/pages';
import { paymentRules } from './rest/payments';
import { pointRules } from './rest/points';
import { profileRules } from './rest/profile';
import { quizRules } from './rest/quizzes';
import { registrationRules } from './rest/registration';
import { signupRules } from './rest/signup';
import { speechRules } from './rest/speech';
import { verificationRules } from './rest/verification';

/** What the answer of each call means. Each family states it beside what its calls send and get. */
export const RULES = {
  ...advertiserAgentRules,
  ...advertiserRules,
  ...advertisingRules,
  ...agencyRules,
  ...aiCopyRules,
  ...analyticsRules,
  ...benefitRules,
  ...broadcastRules,
  ...candidateRules,
  ...cardRules,
  ...chatRoomRules,
  ...companyRecoveryRules,
  ...companyRules,
  ...electionRules,
  ...emoticonRules,
  ...eventRules,
  ...friendRules,
  ...imageStudioRules,
  ...informationRules,
  ...kioskHistoryRules,
  ...kioskRules,
  ...kioskSourceRules,
  ...locationRules,
  ...loginRules,
  ...madeMediaRules,
  ...menuBoardRules,
  ...menuPictureRules,
  ...menuTextRules,
  ...noticeRules,
  ...onboardingRules,
  ...ownedRevisionRules,
  ...pageRules,
  ...paymentRules,
  ...pointRules,
  ...profileRules,
  ...quizRules,
  ...registrationRules,
  ...signupRules,
  ...speechRules,
  ...verificationRules,
};

export type RuledPath = keyof typeof RULES;

export type ReplyOf<Path extends RuledPath> = ReturnType<(typeof RULES)[Path]>;

/** What a call says once it's done. */
export type SaidBy<Path extends RuledPath> = Extract<ReplyOf<Path>, { is: 'done' }>['said'];
