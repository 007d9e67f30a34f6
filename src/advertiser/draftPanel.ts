import type { ComponentType } from 'react';

let joined: ComponentType | null = null;

/**
 * Shows the registration that the advertiser has put aside. The registration builds on the advertiser, who therefore
 * can't import it: its routes join the panel here.
 */
export function joinDraftPanel(panel: ComponentType): void {
  joined = panel;
}

export const draftPanel = (): ComponentType | null => joined;
