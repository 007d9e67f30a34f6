import type { ComponentType, ReactNode } from 'react';
import type { MemberId } from '@/core/records/member';
import { introducesCompany } from '@/eventForm/introducesCompany';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import type { ReviewedSite } from '@/kiosk/eventPart';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { RegistrationOrchestrator } from '../funnel/useRegistrationOrchestrator';
import type { StepFaces } from './stepOrder';

/** A preview that the company's owner has gone through. */
export interface PreviewVisit {
  ownerId: MemberId | undefined;
  /** The preview record, where the page has one. */
  input: unknown;
}

/**
 * What is different for a company that introduces itself and sells nothing. Its feature builds on the registration,
 * which therefore can't import it: the feature's routes join it here.
 */
export interface CompanyPart {
  /** The steps that ask it something else than a shop. */
  facesOf(params: EventAddRouteParams): StepFaces;
  /** Stands above every step. */
  SampleNotice: ComponentType<{ sample: EventAddRouteParams['sampleEventCard'] }>;
  /** Answers the first step by itself; `onEdit` shows what there is to choose from. */
  FirstStepAssistant: ComponentType<{ flow: RegistrationOrchestrator; onEdit: () => void }>;
  /** Where its owner begins, beside the registration of a shop. */
  Beginnings: ComponentType;
  /** Leads its owner back to what they have registered. `isCovered`: they are busy with something that lies over it. */
  Recovery: ComponentType<{ isCovered?: boolean }>;
  /** Begins its registration with what its web site shows. Fails with a code, and then nothing was begun. */
  startFromSite(site: ReviewedSite): Promise<EventAddRouteParams>;
  /** The pictures that go out. Fails where they, or the texts beside them, don't belong to its product. */
  picturesToSend(params: EventAddRouteParams): Promise<readonly EventImageEntry[]>;
  /** Hands the pictures of a preview on as members will get them, and says so where they can't be confirmed. */
  PreviewedPictures: ComponentType<{
    pictures: readonly string[];
    onClose: () => void;
    children: (pictures: readonly string[]) => ReactNode;
  }>;
  /** Notes how far the owner has gone: they can apply only after the whole preview. */
  notePreview(progress: 'watched' | 'passed', visit: PreviewVisit): void;
  /** Whether they have: film and quiz. */
  isPreviewed(visit: PreviewVisit): boolean;
}

let load: () => Promise<CompanyPart> = () => Promise.reject(new Error('COMPANY_PART_MISSING'));
let loaded: CompanyPart | null = null;

export function joinCompany(loadPart: () => Promise<CompanyPart>): void {
  load = loadPart;
  loaded = null;
}

/** Fails when its code can't be loaded. */
export async function loadCompanyPart(): Promise<CompanyPart> {
  loaded ??= await load();
  return loaded;
}

/** Null for every other registration. A company's steps wait for it before they open, so that it is there in all of them. */
export const companyPartOf = (params: EventAddRouteParams): CompanyPart | null =>
  introducesCompany(params) ? loaded : null;
