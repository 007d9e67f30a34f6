import { useRef, useState } from 'react';
import type { KioskReview } from '@/kiosk/kioskReview';
import { approveWithPictures, type ReviewUnderWay } from './approveWithPictures';

interface ApprovalOptions extends ReviewUnderWay {
  /** Leads on; false when it can't. `startsEvent`: the owner has asked for an event, wherever they look the menu through. */
  onApproved: (review: KioskReview, startsEvent: boolean) => Promise<boolean>;
}

/** Makes the menu the kiosk's: every item gets a picture, and the server confirms the whole. */
export function useApproval({ onApproved, ...options }: ApprovalOptions) {
  /** How far it has come, to the owner; null while nothing is being saved. */
  const [progress, setProgress] = useState<string | null>(null);
  const isUnderWay = useRef(false);

  const approve = async ({ startsEvent = false } = {}): Promise<boolean> => {
    if (isUnderWay.current) return false;
    isUnderWay.current = true;
    setProgress('메뉴 사진을 확인하고 있어요');
    const finish = async () => {
      const approved = await approveWithPictures(options, setProgress);
      if (!approved) return false;
      setProgress('다음 화면을 준비하고 있어요');
      return onApproved(approved, startsEvent);
    };
    return finish().finally(() => {
      isUnderWay.current = false;
      setProgress(null);
    });
  };

  return { approve, progress };
}
