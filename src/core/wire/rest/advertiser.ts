import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { isMissing, isRow, type Row, readFlag, readRows, readText } from '@/core/values/read';
import { type Answer, affirms, answersWhere, anySuccess, byStatus, type Reply, type RulesOf, says } from '../reply';
import { readStanding, tellsShop } from './advertiserStanding';
import type { Call } from './call';

export interface CSSignupAdvertiser {
  myId: MemberId;
  businessName: string;
  latitude: number;
  longitude: number;
  adress: string;
  detailAdress: string | null;
  homepageUrl: string | null;
  youtubeUrl: (string | null)[];
}

export interface SCSignupAdvertiser {
  ok: boolean;
}

export interface CSRecommendLogoFromGPT {
  businessName: string;
  brandImage: string;
  brandColor: string;
  brandPoint: string;
}

export interface SCRecommendLogoFromGPT {
  images: { url?: string }[];
}

export interface CSLoadAdvertiserInfo {
  myId?: MemberId;
}

export interface SCLoadAdvertiserInfo {
  name: string;
  coordinate: Coordinate;
  adress: string;
  detailAdress: string;
  logo: string;
  homepageUrl: string;
  youtubeUrl1: string;
  youtubeUrl2: string;
  youtubeUrl3: string;
  ownerName: string;
  phone: string;
  email: string;
  /** The trade that its owner has named. */
  confirmedIndustryKey: string;
  /** ISO 8601; of the last change. */
  updatedAt: string;
}

/** The business as its owner confirmed it. Servers read the owner and the page by either name. */
export interface PersistedAdvertiserRecord {
  advertiserId: number | null;
  ownerName: string;
  representativeName: string;
  businessName: string;
  phone: string;
  email: string;
  homepage: string;
  website: string;
  address: string;
  detailAddress: string;
  /** Where the owner has set the shop on the map; null where the address alone says it. */
  coordinate: Coordinate | null;
  savedAt: string;
  /** What the owner says; the server decides. */
  approved: true;
  lastSource: string;
}

export interface SCSaveAdvertiserProfile {
  ok: boolean;
  advertiserId: number;
  draftId: string | number;
  message: string;
  advertiserInfo: object;
}

/** A shop that an assistant made out of photos, as its owner confirmed it. */
export interface CSAutoRegister {
  myId: MemberId;
  advertiser_form: {
    businessName: string;
    ownerName: string;
    phone: string;
    address: string;
    intro: string;
    menuItems: object[];
    merchant_category: string;
  };
  source_images: unknown[];
  analysis_raw: object;
  kiosk_json: object | undefined;
  eventad_prefill: object | undefined;
  ai_generated: true;
  confidence: number;
  needs_user_review: boolean;
}

export interface SCAutoRegister {
  ok: boolean;
  advertiserId: number;
  draftId: string | number;
  message: string;
}

export interface CSVerifyBusinessRegistration {
  /** Ten digits. */
  businessNumber: string;
  businessName: string;
  ownerName: string;
  /** Eight digits: year, month, day. */
  businessOpenDate: string;
}

export interface SCVerifyBusinessRegistration {
  ok: boolean;
  verifyStatus: 'PASS' | 'FAIL' | 'REVIEW';
  message: string;
}

/** An upload of the logo alone leaves everything but `myId` null. */
export interface CSEditAdvertiserInfo {
  myId: MemberId;
  businessName: string | null;
  adress: string | null;
  detailAdress: string | null;
  coordinate: Coordinate | null;
  logo: string | null;
  homepageUrl: string | null;
  youtubeUrl1: string | null;
  youtubeUrl2: string | null;
  youtubeUrl3: string | null;
}

export type SCEditAdvertiserInfo = object;

export interface SCIsSignAdvertiser {
  ok: boolean;
  userId: MemberId;
  advertiserId: number;
  isAdvertiser: boolean;
  advertiserApproved: boolean;
  status: string;
  advertiserRegistered: boolean;
  advertiserInfo: { ownerId: MemberId } & Partial<RestoredAdvertiser>;
}

/** A shop that its owner's phone still knows after the server has lost it. */
export interface RestoredAdvertiser {
  businessName: string;
  address: string;
  detailAddress: string;
  homepage: string;
  coordinate: Coordinate;
}

/** How the advertiser's paid participations stand; money is in won. */
export interface SCRewardStatus {
  ok: boolean;
  registered: boolean;
  status: string;
  freeTrialEligible: boolean;
  totalReward: number;
  usedReward: number;
  remainingReward: number;
  adBalance: number;
  totalPayment: number;
  starterPurchaseCount: number;
  starterRepurchaseEligible: boolean;
  funnelCurrent: string;
  funnelNext: string;
  funnelHint: string;
}

/** What the advertiser did within the last 24 hours. */
export interface SCFunnelSummary {
  ok: boolean;
  freeTrialViews: number;
  starterClicks: number;
  basicClicks: number;
  payments: number;
  goToRegister: number;
  registerView: number;
  registerAttempt: number;
  registerSuccess: number;
}

interface AdvertiserCalls {
  isSignAdvertiser: Call<{ myId: MemberId }, SCIsSignAdvertiser>;
  'advertiser/reward-status': Call<{ myId: MemberId }, SCRewardStatus>;
  'advertiser/funnel-summary': Call<{ myId: MemberId }, SCFunnelSummary>;
  signupAdvertiser: Call<FormData, SCSignupAdvertiser>;
  recommendLogoFromGPT: Call<CSRecommendLogoFromGPT, SCRecommendLogoFromGPT>;
  'advertiser/verify-business-registration': Call<CSVerifyBusinessRegistration, SCVerifyBusinessRegistration>;
  'advertiser/save-profile': Call<{ myId: MemberId; profile: PersistedAdvertiserRecord }, SCSaveAdvertiserProfile>;
  'advertiser/update-profile': Call<{ myId: MemberId; profile: RestoredAdvertiser }, object>;
  'advertiser/auto-register': Call<CSAutoRegister, SCAutoRegister>;
  loadAdvertiserInfo: Call<CSLoadAdvertiserInfo, SCLoadAdvertiserInfo>;
  editAdvertiserInfo: Call<FormData, SCEditAdvertiserInfo>;
}

/** Some servers don't have the call, on which another road leads to a registration. */
const NO_PROFILE = { 401: 'loggedOut', 403: 'loggedOut', notOffered: 'notOffered' } as const;

const readDraft = says((saved) => ({ draftId: readText(saved, 'draftId') || null }), NO_PROFILE);

const isEmpty = (data: unknown) => isMissing(data) || (isRow(data) && Object.keys(data).length === 0);

/** Whether the server has said itself that the member is an advertiser now. Else it's asked once more. */
const isTold = (answer: unknown) => readFlag(answer, 'ok');

const readSignup = says((company) => ({ isTold: isTold(company) }), { 404: 'invalid' });

const readRegistration = says((shop) => ({ isTold: isTold(shop), draftId: readText(shop, 'draftId') || undefined }), {
  409: 'conflict',
});

const isShopless = (status: Row) => tellsShop(status) === false;

/** It has to say yes itself, or that there is no shop whose rewards it could tell of. */
const readRewards = says((status) => (readFlag(status, 'ok') || isShopless(status) ? status : undefined));

export const advertiserRules = {
  isSignAdvertiser: readStanding,
  'advertiser/reward-status': answersWhere(isShopless, (answer) => readRewards(anySuccess(answer))),
  'advertiser/funnel-summary': affirms('ok'),
  signupAdvertiser: (answer) => readSignup(anySuccess(answer)),
  /** The addresses of the pictures. */
  recommendLogoFromGPT: says((drawn) => readRows(drawn, 'images').flatMap((image) => readText(image, 'url') || [])),
  /** What the tax office says counts under any status. Only "FAIL" keeps a business from being registered. */
  'advertiser/verify-business-registration': ({ status, data }): Reply<'PASS' | 'FAIL'> => {
    const verdict = readText(data, 'verifyStatus');
    const { told } = byStatus()({ status, data });
    return verdict === 'PASS' || verdict === 'FAIL' ? { is: 'done', said: verdict, told } : { is: 'unknown', told };
  },
  'advertiser/save-profile': (answer): Reply<{ draftId: string | null }, 'loggedOut' | 'notOffered' | 'empty'> => {
    const reply = readDraft(anySuccess(answer));
    return reply.is === 'done' && isEmpty(answer.data) ? { is: 'refused', why: 'empty', told: '' } : reply;
  },
  'advertiser/update-profile': (answer: Answer) => byStatus()(anySuccess(answer)),
  'advertiser/auto-register': (answer) => readRegistration(anySuccess(answer)),
  loadAdvertiserInfo: says((shop) => shop, { 401: 'loggedOut', 404: 'none' }),
  editAdvertiserInfo: byStatus({ 404: 'none' }),
} satisfies RulesOf<AdvertiserCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AdvertiserCalls {}

  interface FormPayloads {
    CSSignupAdvertiser: CSSignupAdvertiser;
    CSEditAdvertiserInfo: CSEditAdvertiserInfo;
  }
}
