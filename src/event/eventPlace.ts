import { hasShopToVisit } from './shopToVisit';

/** Whether members are shown the way there. */
export const hasPlace = ({ adress, electionMode }: { adress: string; electionMode: boolean }): boolean =>
  electionMode || hasShopToVisit(adress);
