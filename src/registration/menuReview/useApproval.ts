/*
 * Saves a reviewed menu as the kiosk's own. `approve` turns away a second start and a menu that
 * lacks something; then `save` waits for the running photo search, has missing pictures made, puts
 * them into the review and hands it to `approveMenu`. What comes back replaces the review on the
 * page and goes to `onApproved`. Meanwhile `progress` carries the sentence for the owner.
 */
import { useEffect, useRef, useState } from 'react';
import { tell } from '@/core/notice';
import { withParticle } from '@/core/values/withParticle';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { generateSingleMenuItemImage } from '@/menu/pictures/generateMenuImage';
import { approveMenu } from './approveMenu';
import { fillMissingMenuImages } from './fillMenuImages';
import { pictureFileOf } from './itemPicture';
import { missingForApproval } from './reviewedMenu';

interface ApprovalOptions {
  review: KioskReview;
  draftId: SourceDraftId | undefined;
  change: (next: (review: KioskReview) => KioskReview) => void;
  imageContext: () => Promise<MerchantImageContext>;
  /** Ends when no picture is being looked for any more. */
  repaired: () => Promise<void>;
  onApproved: (review: KioskReview) => Promise<void>;
}

/** Makes the menu the kiosk's: every item gets a picture, and the server confirms the whole. */
export function useApproval(options: ApprovalOptions) {
  const { review, draftId, change, imageContext, repaired, onApproved } = options;
  /** How far it has come, to the owner; null while nothing is being saved. */
  const [progress, setProgress] = useState<string | null>(null);
  // A ref changes at once, where state would wait for the next render, so a second tap is turned
  // away before the page is drawn again.
  const isUnderWay = useRef(false);
  // Pictures may come in while it waits.
  const latest = useRef(review);
  useEffect(() => {
    latest.current = review;
  }, [review]);

  const save = async (): Promise<KioskReview | null> => {
    // Has to end first: the search may still bring pictures for items that would otherwise have
    // one made here.
    await repaired();
    const context = await imageContext();
    // Read through the ref, because `review` in this closure stays the one of the render that
    // started the save.
    const { editableMenuItems } = latest.current;
    const missing = editableMenuItems.filter(({ imageUri }) => !imageUri).length;
    let made = 0;
    const { items, failedIds } = await fillMissingMenuImages(editableMenuItems, async (name) => {
      // Counts calls begun, not pictures finished: with three items lacking one, the first call
      // shows (1/3).
      made += 1;
      setProgress(`메뉴 사진을 준비하고 있어요 (${made}/${missing})`);
      const square = { requireGeneratedSquare: true, timeoutMs: 90_000, silentNetworkAlert: true };
      const picture = await generateSingleMenuItemImage(name, { ...square, merchantContext: context });
      return picture && pictureFileOf(picture);
    });
    const filled = { ...latest.current, editableMenuItems: items };
    // Comes before the look at `failedIds`, so that pictures already made stay in the review when
    // the save stops there.
    change(() => filled);
    if (failedIds.length > 0) {
      void tell(
        '메뉴 이미지 준비 대기',
        `${failedIds.length}개 메뉴 이미지를 만들지 못했어요. 검수 내용은 유지됩니다. 다시 시도하거나 사진을 직접 등록해 주세요.`,
      );
      return null;
    }
    setProgress('주문판을 저장하고 있어요');
    const approved = await approveMenu(filled, draftId);
    if (approved) change(() => approved);
    return approved;
  };

  const approve = async (): Promise<boolean> => {
    if (isUnderWay.current) return false;
    const missing = missingForApproval(review);
    if (missing.length > 0) {
      const labels = withParticle(missing.join(', '), '을/를');
      void tell('시작 전 확인이 필요해요', `${labels} 완료하면 바로 이벤트 등록 0단계로 이동합니다.`);
      return false;
    }
    isUnderWay.current = true;
    setProgress('메뉴 사진을 확인하고 있어요');
    // `finally` opens the way again even when saving throws; the error still reaches the caller.
    const approved = await save().finally(() => {
      isUnderWay.current = false;
      setProgress(null);
    });
    if (approved) await onApproved(approved);
    return approved !== null;
  };

  return { approve, progress };
}
