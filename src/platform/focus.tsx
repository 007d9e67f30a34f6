import type { ReactNode } from 'react';
import { AccessibilityInfo, type HostInstance, type ViewProps } from 'react-native';

export interface FocusedPlaceProps {
  isInFront: boolean;
  children: ReactNode;
}

/** A page, or what lies over one. A phone's screen reader finds by itself what has come to the front. */
export const FocusedPlace = ({ children }: FocusedPlaceProps): ReactNode => children;

/** Given to a dialog: a browser's screen reader calls it by its first heading. */
export const namedByHeading: Pick<ViewProps, 'onFocus'> = {};

/** Leads whoever listens, or has no mouse, to what a press has brought into view. */
export function focusPart(part: HostInstance | null): void {
  if (part) AccessibilityInfo.sendAccessibilityEvent(part, 'focus');
}

/** Whether the keyboard's focus is within a part of the screen: what changes by itself there waits meanwhile. */
export const followFocus = (_tell: (isWithin: boolean) => void): Pick<ViewProps, 'onFocus' | 'onBlur'> => ({});
