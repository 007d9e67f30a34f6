/*
 * Shows an image repair for each example shop, and below them a row that looks for a review to
 * resume. What findResumableReview answers decides what follows: a text is shown in the row,
 * anything else becomes the params of the review screen.
 */
import { useState } from 'react';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { ListRow } from '@/ui/controls/ListRow';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { ApprovedKioskImageRepair } from './ApprovedKioskImageRepair';
import { findResumableReview } from './findResumableReview';
import { EXAMPLE_SHOPS } from './menuExamples';

/**
 * Also put back after a successful search, so that an earlier refusal doesn't stay in the row.
 */
const INVITATION = '저장된 검수 초안을 열어 메뉴명·가격·사진을 수정합니다. 다시 OCR 분석하지 않습니다.';

interface KioskResumeReviewProps {
  /** The board as the merchant sees it. */
  menus: readonly MiniHomeMenuItem[];
  /** The board has got photos. */
  onRepaired: () => void;
}

/** Leads back to the menus that the merchant has begun to look through. */
export function KioskResumeReview(board: KioskResumeReviewProps) {
  const navigation = useNavigation();
  const [status, setStatus] = useState(INVITATION);

  // The search takes time. A merchant who has gone to another screen meanwhile isn't pulled into
  // the review.
  const [open, isBusy] = useOnceAtATime(async () => {
    const found = await findResumableReview();
    setStatus(typeof found === 'string' ? found : INVITATION);
    if (typeof found !== 'string' && navigation.isFocused()) navigation.push('EventAdd0_5Analyze', found);
  });

  return (
    <SurfaceCard>
      {EXAMPLE_SHOPS.map((shop) => (
        <ApprovedKioskImageRepair key={shop.eventTitle} {...shop} {...board} />
      ))}
      <ListRow
        title={isBusy ? '검수 기록 확인 중…' : '저장된 메뉴·사진 검수 이어가기'}
        about={status}
        onPress={() => void open()}
      />
    </SurfaceCard>
  );
}
