import { useEffect, useRef } from 'react';
import { ChargeAlramBottomModal } from '@/advertiser/ChargeAlramBottomModal';
import { isChargeAlramState } from '@/core/atoms/advertiser';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';

/** Reminds an advertiser once after a login; a Home that a registration opens later leaves them alone. */
export function ChargeSheet() {
  const sheet = useRef<BottomSheetHandle>(null);

  useEffect(() => {
    if (!readAtom(isChargeAlramState)) return;
    sheet.current?.present();
    writeAtom(isChargeAlramState, false);
  }, []);

  return (
    <BottomSheet ref={sheet}>
      <ChargeAlramBottomModal bottomSheetModalRef={sheet} />
    </BottomSheet>
  );
}
