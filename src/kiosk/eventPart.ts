import type { MemberId } from '@/core/records/member';
import type { KioskSourceAnalysis, KnownDish, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams, RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import type { PhotoOrderboardEventDraft } from './intake/photoOrderboardEvent';

/** The products of a company's web site, once its merchant has looked them through. */
export interface ReviewedSite {
  analysis: Pick<KioskSourceAnalysis, 'ownerId' | 'menuItems'> & { representativeMenuId?: string };
  domain: string;
  ownerId: MemberId | null;
  /** The order board that the server keeps of them: the promotion's pictures are made from it. */
  board: Pick<OrderboardWorkflowDraft, 'serverDraftId' | 'serverVersion'>;
}

/**
 * What a merchant takes from their menu into the event that they register. The registration builds on the kiosk, which
 * therefore can't import it: its routes join it here.
 */
export interface EventPart {
  /**
   * Fills the form from the shop's page, about the named item or else the first, which the kiosk has to sell: its merchant
   * is asked before anything changes there. Answers what the step that wanted the menu is opened with; null when they
   * won't have it, or have been told why it can't be.
   */
  takeMiniHome(
    page: MiniHomePayload,
    options: { item?: MiniHomeMenuItem; returnParams?: EventAddRouteParams },
  ): Promise<EventAddRouteParams | null>;
  /** Makes the form about one item of the page. False in the same cases. */
  takeMiniHomeItem(page: MiniHomePayload, item: MiniHomeMenuItem): Promise<boolean>;
  /** Begins a new event about the kiosk's menu. One that was under way stays as a draft. */
  beginKioskEvent(params: RegistrationStart): Promise<EventAddRouteParams>;
  /**
   * Begins another event about a finished order board, which becomes the kiosk's menu. Answers what its first step is
   * opened with, and what the board knows of the kiosk from then on; null when the merchant won't have that, or was told
   * why it can't be.
   */
  startFromOrderboard(
    event: PhotoOrderboardEventDraft,
    knownDishes: readonly KnownDish[] | undefined,
  ): Promise<{ params: EventAddRouteParams; knownDishes: KnownDish[] } | null>;
  /** The same for a company that introduces itself. Fails with a code, and then nothing was begun. */
  startFromCompanySite(site: ReviewedSite): Promise<EventAddRouteParams>;
  /** Asks whether the registration shall be given up, and calls `leave` before its form is emptied. */
  giveUpRegistration(leave: () => void): Promise<void>;
}

let load: () => Promise<EventPart> = () => Promise.reject(new Error('EVENT_PART_MISSING'));

export function joinEventPart(loadForm: () => Promise<EventPart>): void {
  load = loadForm;
}

/** Fails when its code can't be loaded. */
export const loadEventPart = (): Promise<EventPart> => load();
