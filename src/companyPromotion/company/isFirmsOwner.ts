import { ownsComputerFirm } from '@/eventForm/prefill/ownsComputerFirm';

/** Whether the computer firm is known to be the member's own. What it alone can use leads everybody else nowhere. */
export const isFirmsOwner = (): Promise<boolean> => ownsComputerFirm().catch(() => false);
