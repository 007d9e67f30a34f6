import { askCandidacy } from '@/event/candidates/askCandidacy';
import { mayBeForCandidate } from '@/event/candidates/campaignWords';
import { readForm, writeForm } from '@/eventForm/formFields';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { keepOwnDraft } from '../drafts/ownedDraft';
import { NOT_SAVED, saveBeforeMove } from '../drafts/saveBeforeMove';

/**
 * Whether a registration may go on: a candidate's has steps of its own. Its advertiser is asked once where its words leave
 * that open. Neighbours may speak of an election in their news, for which nobody gets anything.
 */
export async function settleCandidacy(navigation: Navigation, params: unknown): Promise<boolean> {
  const form = readForm();
  const isOfShop = ['reward', 'community'].includes(registrationKindOf(params));
  if (!isOfShop || form.isForNoCandidate || !mayBeForCandidate(form)) return true;
  const way = await askCandidacy();
  if (way === 'goOn') writeForm({ isForNoCandidate: true });
  // A promotion takes the form over, so no step of the shop's event may stay open beneath it. Home offers its draft.
  if (way === 'ElectionList' && (await saveBeforeMove(() => keepOwnDraft(readEventAddParams()), ...NOT_SAVED))) {
    navigation.finishWith(way);
  }
  return way === 'goOn';
}
