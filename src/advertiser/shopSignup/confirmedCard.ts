import { atom } from '@/core/atoms/store';
import type { Row } from '@/core/values/read';
import { type ReviewValues, readReviewValues } from './review';
import { type AdvertiserSaveResult, saveEventAdd0AdvertiserInfo } from './saveProfile';

/** A card that the member has confirmed elsewhere in the app, in the words of that place. */
export interface ConfirmedBusinessCardDraft {
  /** Nothing is saved unless it is plainly true. */
  confirmed: boolean;
  companyName: string;
  address: string;
  roadAddress?: string;
  detailAddress?: string;
  representativeName?: string;
  phone?: string;
  email?: string;
  mail?: string;
  homepage?: string;
  website?: string;
  url?: string;
}

/** The card that waits to be saved. */
export const confirmedBusinessCardState = atom<ConfirmedBusinessCardDraft | null>({
  key: 'confirmedBusinessCardState',
  lasts: 'member',
  default: null,
});

export function valuesOfConfirmedCard(card: ConfirmedBusinessCardDraft): ReviewValues {
  const { companyName, representativeName, email, mail, homepage, website, url } = card;
  const named: Row = {
    ...card,
    businessName: companyName,
    ownerName: representativeName,
    email: email || mail,
    homepage: homepage || website || url,
  };
  return readReviewValues(named);
}

/** Registers the card's business as it was confirmed, and makes sure that the server kept it so. */
export async function saveConfirmedBusinessCard(card: ConfirmedBusinessCardDraft): Promise<AdvertiserSaveResult> {
  if (card.confirmed !== true) return { ok: false, message: '명함 정보를 먼저 확정해 주세요.' };
  return saveEventAdd0AdvertiserInfo(valuesOfConfirmedCard(card));
}
