import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { ResumableDraft } from '../drafts/ownedDraft';

/** What the door into a registration is opened with. Any feature may open it, by the route `OneClickOnboarding`. */
export interface OnboardingParams {
  /** Where the member came from, for the log. */
  from?: string;
  /** "existing_advertiser_ai" asks the server whether the member may register an event. */
  mode?: 'new_advertiser' | 'existing_advertiser_ai';
  /** The event is ready to begin: whoever may register one goes on to its first step, with these parameters. */
  skipToEventAdd1?: boolean;
  eventAdd1Params?: EventAddRouteParams | null;
  /** The one that the member has chosen to go on with; `eventAdd1Params` then lie over its own. */
  draft?: ResumableDraft;
  /** The member has said what they want to register, and the form holds it: no draft is offered instead. */
  isAgreed?: boolean;
  /** In won, right after a purchase: the registration begins with the shop's details, and with thanks. */
  paidAmount?: number;
  /** The tab of Home to which the registration returns. */
  returnTab?: string;
}
