import { useEffect, useState } from 'react';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { MenuImageCandidate } from '@/menu/pictures/candidate';
import type { ItemField } from './itemForm';

/** What lies over the menu. */
export type OpenSheet =
  | { is: 'new'; item: KioskMenuItem }
  /** Without a field the owner chooses first what to change. `changes` wait in the fields until they are saved. */
  | { is: 'edit'; id: string; field?: ItemField; changes?: Partial<KioskMenuItem>; onGone?: () => void }
  | { is: 'photo'; id: string }
  /** Null while the photos are searched. */
  | { is: 'candidates'; id: string; candidates: MenuImageCandidate[] | null };

export function useItemSheets() {
  const [open, setOpen] = useState<OpenSheet | null>(null);
  useEffect(() => (open?.is === 'edit' ? open.onGone : undefined), [open]);
  return {
    open,
    show: (next: OpenSheet) => setOpen(next),
    /** Settles when the owner has closed it, or opened another one. */
    showUntilGone: (next: OpenSheet & { is: 'edit' }) => new Promise<void>((onGone) => setOpen({ ...next, onGone })),
    /** For photos that come in: the owner may have closed the sheet, or opened another one, meanwhile. */
    showFound: (id: string, candidates: MenuImageCandidate[]) =>
      setOpen((now) => (now?.is === 'candidates' && now.id === id ? { ...now, candidates } : now)),
    /** What has opened in its place meanwhile stays. */
    forget: (closed: OpenSheet) => setOpen((now) => (now === closed ? null : now)),
  };
}
