import { useEffect, useRef } from 'react';
import type { BottomSheetHandle } from './BottomSheet';

/** A sheet that is there only while it shows: it opens by itself. */
export function useOpenedSheet() {
  const sheet = useRef<BottomSheetHandle>(null);
  useEffect(() => sheet.current?.present(), []);
  return {
    sheet,
    closeAnd: (then: () => void) => {
      sheet.current?.dismiss();
      then();
    },
  };
}
