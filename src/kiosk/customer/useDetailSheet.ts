import { useEffect, useRef } from 'react';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import type { DetailClosing } from './detailClosing';

/** The sheet about one product: up while there is one, and aware of what closed it. */
export function useDetailSheet(isOpen: boolean) {
  const sheet = useRef<BottomSheetHandle>(null);
  const closedBy = useRef<DetailClosing>('system');
  useEffect(() => {
    if (isOpen) sheet.current?.present();
  }, [isOpen]);
  return {
    sheet,
    closeWithReason: (reason: DetailClosing) => {
      closedBy.current = reason;
      sheet.current?.dismiss();
    },
    /** Told once: the next one begins anew. */
    takeReason: (): DetailClosing => {
      const reason = closedBy.current;
      closedBy.current = 'system';
      return reason;
    },
  };
}
