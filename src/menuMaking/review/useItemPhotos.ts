import { useState } from 'react';
import { toast } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskReview } from '@/kiosk/kioskReview';
import { enrichMenuItemFromPhoto } from '@/menu/enrichment/enrichFromPhoto';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import type { MenuImageCandidate } from '@/menu/pictures/candidate';
import { originOf } from '@/menu/pictures/pictureOrigin';
import { searchMenuItemImageCandidates } from '@/menu/pictures/searchCandidates';
import type { PictureSource } from '@/platform/pictures';
import { pickItemPhoto, sentPicture } from './itemPicture';
import { missingFacts } from './photoFacts';
import { withChanges, withPhoto } from './reviewedMenu';

type Change = (next: (review: KioskReview) => KioskReview) => void;

/** What an AI reads on the photo that an owner has given an item; it fills only what they left empty. */
interface ItemReading {
  itemId: string;
  isUnderWay: boolean;
  description: string;
}

export function useItemPhotos(change: Change, imageContext: () => Promise<MerchantImageContext>) {
  const [reading, setReading] = useState<ItemReading | null>(null);

  const applyOwnerMenuPhoto = async ({ id, name }: KioskMenuItem, photo: string) => {
    change((review) => withPhoto(review, id, photo));
    setReading({ itemId: id, isUnderWay: true, description: '' });
    const bytes = await sentPicture(photo);
    const found = bytes && (await enrichMenuItemFromPhoto(bytes, { hintName: name.trim() }));
    // Another photo may have been taken since: only the last one is still spoken of.
    const settle = (outcome: ItemReading | null) => setReading((now) => (now?.itemId === id ? outcome : now));
    if (!found) return settle(null);
    let facts: Partial<KioskMenuItem> = {};
    change((review) => {
      const item = review.editableMenuItems.find((one) => one.id === id);
      facts = item ? missingFacts(item, found) : {};
      return withChanges(review, id, facts);
    });
    // Customers will read it as the shop's word, and its owner has only changed a picture.
    if (facts.description || facts.features || facts.tags)
      toast('AI가 사진을 보고 빈 소개글을 채웠어요. 저장하기 전에 확인해 주세요.');
    settle({ itemId: id, isUnderWay: false, description: found.description ?? '' });
  };

  return {
    reading,
    /** False when no photo came of it. */
    takePhoto: async (item: KioskMenuItem, source: PictureSource): Promise<boolean> => {
      const photo = await pickItemPhoto(source);
      if (photo) void applyOwnerMenuPhoto(item, photo);
      return photo !== null;
    },
    findPhotos: async ({ name }: KioskMenuItem): Promise<MenuImageCandidate[]> => {
      const merchantContext = await imageContext();
      return (await searchMenuItemImageCandidates(name, { merchantContext, tellsLoss: true })).items;
    },
    /** The owner's word that a found picture suits the item; customers are still told that it is none of the shop's. */
    choosePhoto: ({ id }: KioskMenuItem, candidate: MenuImageCandidate) => {
      const photo = candidate.imageUrl || candidate.thumbnailUrl || candidate.thumbUrl;
      const origin = { ...originOf(candidate), imageReviewStatus: undefined };
      if (photo) change((review) => withChanges(withPhoto(review, id, photo), id, origin));
    },
  };
}
