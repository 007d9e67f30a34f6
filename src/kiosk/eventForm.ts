import type { MemberId } from '@/core/records/member';
import type { KioskSourceAnalysis } from '@/core/wire/rest/kioskSource';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { PhotoOrderboardEventDraft } from './intake/photoOrderboardEvent';

/** The products of a company's web site, once its merchant has looked them through. */
export interface ReviewedSite {
  analysis: Pick<KioskSourceAnalysis, 'ownerId' | 'menuItems'> & { representativeMenuId?: string };
  domain: string;
  ownerId: MemberId | null;
}

/**
 * What a merchant takes from their menu into the event that they register. The registration builds on the kiosk, which
 * therefore can't import it: its routes join it here.
 */
export interface EventForm {
  /** Fills the form from the shop's page. False when that failed, which the merchant has been told. */
  takeMiniHome(page: MiniHomePayload): Promise<boolean>;
  /** Makes the form about one item: its name and, where it has one, its price. */
  applyKioskMenuItemToEventAtoms(item: Pick<MiniHomeMenuItem, 'name' | 'unitPrice'>): void;
  /** Begins a new event about the kiosk's menu. One that was under way stays as a draft. */
  beginKioskEvent(params: EventAddRouteParams): void;
  /** Begins another event about a finished order board; answers what its first step is opened with. */
  startFromOrderboard(event: PhotoOrderboardEventDraft): EventAddRouteParams;
  /** The same for a company that introduces itself. Fails with a code, and then nothing was begun. */
  startFromCompanySite(site: ReviewedSite): EventAddRouteParams;
  /** A screen's own parameters over those of the registration under way. */
  readEventAddParams(params: EventAddRouteParams): EventAddRouteParams;
  /** Asks whether the registration shall be given up, and calls `leave` before its form is emptied. */
  giveUpRegistration(leave: () => void): Promise<void>;
}

let load: () => Promise<EventForm> = () => Promise.reject(new Error('EVENT_FORM_MISSING'));

export function joinEventForm(loadForm: () => Promise<EventForm>): void {
  load = loadForm;
}

/** Fails when its code can't be loaded. */
export const loadEventForm = (): Promise<EventForm> => load();
