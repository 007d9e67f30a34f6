import { useEffect } from 'react';
import { askBeforeClosing } from '@/platform/unsavedWork';

/** A browser asks before it closes or reloads a page with changes. */
export function useGuardedChanges(hasChanges: boolean): void {
  useEffect(() => (hasChanges ? askBeforeClosing() : undefined), [hasChanges]);
}
