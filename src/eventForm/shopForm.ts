import { useEffect, useState } from 'react';
import { endRegistration } from './flowContext';
import { formOf, type RegistrationForm, readForm } from './formFields';
import { getIsElectionModeFromParams, readEventAddParams } from './routeParams';

const holdsPromotion = (): boolean => getIsElectionModeFromParams(readEventAddParams());

/** What the form says of the member's shop. A candidate's name and address are none of it, and neither is a neighbour's town. */
export const readShopForm = (): RegistrationForm =>
  holdsPromotion() || readForm().newsTeller === 'neighbour' ? formOf(null) : readForm();

/** Empties the form for a shop. What a candidate has written waits in its own place. */
export function leavePromotion(): void {
  if (holdsPromotion()) endRegistration();
}

/** The same for a page of a shop that opens in the midst of a promotion: false until it may show the form. */
export function useShopForm(isForShop = true): boolean {
  const [mustLeave, setMustLeave] = useState(() => isForShop && holdsPromotion());
  useEffect(() => {
    if (!mustLeave) return;
    leavePromotion();
    setMustLeave(false);
  }, [mustLeave]);
  return !mustLeave;
}
