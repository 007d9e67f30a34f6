/*
 * Compares the merchant's board with a set of example pictures and, where the two fit, offers a
 * row that starts the photo repair. Progress, success and failure all go into one status text,
 * which also keeps the component on screen once nothing is left to repair. The parent hears of a
 * success only, and passes in the menus by which the offer is decided anew.
 */
import { useState } from 'react';
import { managesKiosks } from '@/core/config/abilities';
import { failureCode, failureReason } from '@/core/http/failureReason';
import { messageOf } from '@/core/values/messageOf';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { ListRow } from '@/ui/controls/ListRow';
import { Text } from '@/ui/controls/Text';
import { useOnceAtATime } from '@/ui/useOnce';
import { managementStyles } from './managementStyles';
import { type ExampleShop, sampleShop } from './menuExamples';
import { repairKioskPhotos } from './repairKioskPhotos';

const INVITATION = '승인 이벤트의 소유 주문판과 대조한 뒤 빈 사진만 AI 예시로 채웁니다.';

/**
 * The keys serve twice: they pick the sentence for a failure, and they are among the codes that
 * may be shown as they are.
 */
const REASONS = {
  MENU_NAME_CHANGED: '메뉴 이름이 바뀌었어요',
  EXISTING_PHOTO_PRESERVED: '이미 사진이 있는 메뉴는 바꾸지 않아요',
  PHOTO_SAVE_FAILED: '사진을 저장하지 못했어요',
  PHOTO_READBACK_FAILED: '저장한 사진을 다시 확인하지 못했어요',
  OWNED_RECOVERY_FAILED: '이벤트의 주문판을 확인하지 못했어요',
};

interface ApprovedKioskImageRepairProps extends Partial<ExampleShop> {
  /** The board as the merchant sees it. */
  menus: readonly MiniHomeMenuItem[];
  /**
   * Called after a successful repair only; a failed one leaves just the status text.
   */
  onRepaired: () => void;
}

/** Offers example pictures to a shop for whose menus there are some, as long as any of them lacks a photo. */
export function ApprovedKioskImageRepair(props: ApprovedKioskImageRepairProps) {
  const { menus, onRepaired, menuAssets = sampleShop.menuAssets, eventTitle = sampleShop.eventTitle } = props;
  const [status, setStatus] = useState('');

  const [repair, isBusy] = useOnceAtATime(async () => {
    const onBatch = (numbers: string) => setStatus(`${numbers}번 이미지 저장·재조회 중…`);
    // Turns the outcome into a value: null for success, otherwise the error, so that both are
    // handled below without a try block.
    const failure = await repairKioskPhotos({ menuAssets, eventTitle }, onBatch).then(
      () => null,
      (error: unknown) => error,
    );
    if (failure === null) {
      setStatus(
        `대상 ${menuAssets.length}개 사진 연결·독립 재조회 완료. 기존 사진은 보존했습니다. 아래 검수 이어가기로 확인하세요. 새 사진은 AI 생성 예시이며 승인·공개 상태는 변경하지 않았습니다.`,
      );
      return onRepaired();
    }
    console.warn('[KIOSK_PHOTO_REPAIR]', messageOf(failure));
    // AUTH_REQUIRED is accepted as a code although `REASONS` has no sentence for it; the last
    // argument is the fallback code.
    const code = failureCode(failure, ['AUTH_REQUIRED', ...Object.keys(REASONS)], 'APPROVED_IMAGE_REPAIR_FAILED');
    setStatus(`보정 미완료 · ${failureReason(failure, REASONS)} · ${code}. 기존 메뉴·가격은 보존됩니다.`);
  });

  // Dishes are matched by their exact name, and one that isn't on the board gives undefined. With
  // three pictures and two matches `every` fails, so nothing is offered; with three matches a
  // single missing photo is enough.
  const own = menuAssets.map(({ name }) => menus.find((menu) => menu.name === name));
  const isWanted = own.every(Boolean) && own.some((menu) => !menu?.imageUri);
  // Once all photos are there `isWanted` turns false, but a status that was set still has to be
  // read, so only an empty one hides everything.
  if (!managesKiosks || (!isWanted && status === '')) return null;

  // Nothing is left to repair: the result stays as plain text, without a row to press.
  if (!isWanted) {
    return (
      <Text aria-live="polite" style={managementStyles.text}>
        {status}
      </Text>
    );
  }
  const offer = `${eventTitle} 주문판 복구 · AI 사진 ${menuAssets.length}장 적용`;
  return (
    <ListRow
      title={isBusy ? '소유 주문판 확인·사진 저장 중…' : offer}
      about={status || INVITATION}
      onPress={() => void repair()}
    />
  );
}
