import { askCandidacy } from '@/event/candidates/askCandidacy';
import { mayBeForCandidate } from '@/event/candidates/campaignWords';
import { readForm, writeForm } from '@/eventForm/formFields';
import { registrationKindOf } from '@/eventForm/routeParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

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
  if (way === 'ElectionList') navigation.push(way);
  return way === 'goOn';
}
