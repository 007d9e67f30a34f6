import type { Coordinate } from '@/core/records/place';
import type { Row } from '@/core/values/read';

/** A registration in the words of an event, so that the event page and the list card can show it before it is one. */
export type EventAddPreviewData = {
  title: string;
  copywrite: string;
  introduce: string;
  startDate: string;
  endDate: string;
  businessName: string;
  adress: string;
  detailAdress: string;
  coordinate: Coordinate | '';
  logo: string;
  homepageUrl: string;
  youtubeUrl1: string;
  youtubeUrl2: string;
  youtubeUrl3: string;
  isExceptProduct: boolean;
  productName: string;
  name: string;
  originPrice: string | null;
  /** What the customer pays: for all items of a 1+1. */
  salePrice: string | null;
  promotionType: string;
  rm_promotion_label: string;
  benefitAudienceMode: string;
  benefitAudienceLimit: string;
  target: string;
  method: string;
  host: string;
  organizer: string;
  benefit: string[];
  /** "nationwide" or "town"; empty until it is chosen. */
  locationShowRange: string;
  isAllday: boolean;
  openHour: string;
  closeHour: string;
  isHolidayWeekend: boolean | null;
  weekendOpenHour: string;
  weekendCloseHour: string;
  phoneNumber: string;
  isInquirePhone: boolean;
  isInquireChat: boolean;
  email: string;
  isInquireEmail: boolean;
  aiChatbotPaid: boolean;
  reward_enabled: boolean;
  reward_type: string;
  reward_point: number;
  kioskDraft: Row | null;
  menuItems: unknown[];
  images: string;
  rm_images: string;
  imageNum: number;
  rm_image_num: number;
  imageUrls: string[];
  imageDisclosures: string[];
  event_kind: string;
  community_type: string;
  contentIntent?: string;
  /** What a candidate's promotion adds. */
  election_mode?: boolean;
  rm_submit_source?: string;
  election_meta?: Row;
  electionFixedQuiz?: Row;
  electionQuizCtaLabel?: string;
};
