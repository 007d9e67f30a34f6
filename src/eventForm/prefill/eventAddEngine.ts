interface NamedTag {
  tag: string;
  name: string;
}

/**
 * What an assistant or a kiosk proposes for the steps of a registration, under the routes of the steps. Phones and
 * servers keep it in this form, and any part of it may be missing.
 */
export type EventAddEngine = {
  EventAdd1?: {
    category?: NamedTag;
    locationShowRange?: NamedTag;
    eventKind?: 'commerce' | 'community';
    communityType?: string;
  };
  EventAdd2?: { title?: string };
  EventAdd3?: {
    isExceptProduct?: boolean;
    productName?: string;
    /** Empty where the event has no price. */
    originPrice?: number | '';
    salePrice?: number;
    salePercent?: number;
    /** Five lines. */
    benefits?: string[];
    eventName?: string;
    eventTarget?: string;
    eventMethod?: string;
    eventHost?: string;
    eventOrganizer?: string;
  };
  EventAdd4?: { images?: unknown[] };
  EventAdd5?: { startDate?: string; endDate?: string };
  EventAdd6?: {
    isAllday?: boolean;
    openHour?: string;
    closeHour?: string;
    isHolidayWeekend?: boolean;
    weekendOpenHour?: string;
    weekendCloseHour?: string;
  };
  EventAdd7?: {
    copywrite?: string;
    /** The phrases that the copy was made of. */
    features?: string[];
  };
  EventAdd8?: { introduce?: string };
  EventAdd9?: {
    phone?: string;
    isInquirePhone?: boolean;
    isInquireChat?: boolean;
    email?: string;
    isInquireEmail?: boolean;
    /** What the owner asks customers to do. */
    cta?: string;
  };
};
