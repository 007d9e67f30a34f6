/** What every message about an event says of it: for what, for whom and when. */
export interface EventTerms {
  title: string;
  /** The product of a sale; an event without one has a `name` instead. */
  productName: string | null;
  name: string | null;
  target: string | null;
  method: string | null;
  host: string | null;
  organizer: string | null;
  benefit: string[];
  startDate: string;
  endDate: string;
  isAllday: boolean;
  openHour: string;
  closeHour: string;
  /** Null until somebody has said whether it takes place at the weekend, too: readers are then told neither. */
  isHolidayWeekend: boolean | null;
  weekendOpenHour: string | null;
  weekendCloseHour: string | null;
}

/** What a registered event adds: the shop, the offer and how to ask about it. */
export interface EventDetails extends EventTerms {
  copywrite: string;
  businessName: string;
  adress: string;
  detailAdress: string | null;
  homepageUrl: string | null;
  originPrice: number | string | null;
  salePrice: number | string | null;
  introduce: string;
  phoneNumber: string | null;
  isInquireChat: boolean;
  isInquirePhone: boolean;
  /** By its place, what customers are told of a picture that is no photo of the offer; empty for the others. */
  imageDisclosures?: string[];
}

/** An event as the server hands it out. */
export interface LoadedEvent extends EventDetails {
  isExceptProduct: boolean;
  logo: string;
  latitude: string;
  longitude: string;
  youtubeUrl1: string | null;
  youtubeUrl2: string | null;
  youtubeUrl3: string | null;
  purchaseMethod: string;
  /** The key of the pictures; each is this key, "_" and its number up to `imageNum`. */
  images: string;
  imageNum: number;
}
