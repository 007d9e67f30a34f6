import { useEffect, useRef } from 'react';
import { ChargeAlramBottomModal } from '@/advertiser/ChargeAlramBottomModal';
import { isChargeAlramState } from '@/core/atoms/advertiser';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { saveChargeReminderDay } from '@/core/storage/settings';
import { formatCurrentDate } from '@/core/values/dates';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { useIsLocked } from './ScreenLock';

/**
 * Reminds an advertiser after a login, and once on each later day; a Home that a registration opens later leaves them alone. What opens after
 * the screen lock would lie over it, so it waits for the PIN.
 */
export function ChargeSheet() {
  const sheet = useRef<BottomSheetHandle>(null);
  const isLocked = useIsLocked();

  useEffect(() => {
    if (isLocked || !readAtom(isChargeAlramState)) return;
    sheet.current?.present();
    writeAtom(isChargeAlramState, false);
    void saveChargeReminderDay(formatCurrentDate());
  }, [isLocked]);

  return (
    <BottomSheet ref={sheet}>
      <ChargeAlramBottomModal bottomSheetModalRef={sheet} />
    </BottomSheet>
  );
}
