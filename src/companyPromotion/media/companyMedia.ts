import type { MemberId } from '@/core/records/member';
import { type Row, readRows, readText, textOf } from '@/core/values/read';
import type { CompanyMediaJob } from '@/core/wire/rest/madeMedia';
import type { EventImageEntry } from '@/eventForm/mediaItem';

/** The product that a company promotion is about, proven by its owner's order board. */
export interface CompanyMediaSubject {
  ownerId: string;
  name: string;
  menuId: unknown;
  sourceDraftId: unknown;
  version: unknown;
  description: string;
  sourceDomain: unknown;
}

/** Fails with a code unless the draft is this owner's, was reviewed, and names one product. */
export function ownedCompanyMediaSubject(
  draft: Row | null | undefined,
  { ownerId, draftId }: { ownerId: MemberId; draftId: unknown },
): CompanyMediaSubject {
  const isOwned = draft && textOf(draft.ownerId) === textOf(ownerId) && draft.draftId === draftId;
  if (!isOwned || draft.readbackVerified !== true) throw new Error('OWNED_SOURCE_REQUIRED');
  if (draft.menuReviewConfirmed !== true || draft.representativeConfirmed !== true) {
    throw new Error('REPRESENTATIVE_REVIEW_REQUIRED');
  }
  const [menu, another] = readRows(draft, 'menus').filter(({ id }) => id === draft.representativeMenuId);
  if (!menu || another || !readText(menu, 'name')) throw new Error('REPRESENTATIVE_REQUIRED');
  return {
    ownerId: textOf(draft.ownerId),
    name: String(menu.name),
    menuId: menu.id,
    sourceDraftId: draft.draftId,
    version: draft.version,
    description: readText(menu, 'description', 'summary'),
    sourceDomain: draft.sourceDomain,
  };
}

/** Whether the server has stored media that were made from exactly this product. */
export const areStoredOf = (job: CompanyMediaJob | null, subject: CompanyMediaSubject): job is CompanyMediaJob =>
  job?.storageReadbackVerified === true &&
  job.sourceDraftId === subject.sourceDraftId &&
  job.sourceVersion === subject.version &&
  job.menuId === subject.menuId;

/** The same of a job that has finished. */
export const isJobOf = (job: CompanyMediaJob | null, subject: CompanyMediaSubject): job is CompanyMediaJob =>
  areStoredOf(job, subject) && job.status === 'succeeded';

/** Gives the selected media the addresses under which they are stored now. All of them, or it fails. */
export function refreshSelectedMedia(selected: readonly EventImageEntry[], stored: readonly Row[]): EventImageEntry[] {
  const assets = new Map(stored.map((asset) => [asset.assetKey, asset]));
  return selected.map((media) => {
    const asset = media.assetKey ? assets.get(media.assetKey) : undefined;
    if (!asset) throw new Error('SELECTED_MEDIA_READBACK_MISMATCH');
    const gifUri = media.gifUri && readText(asset, 'gifUri');
    return { ...media, uri: readText(asset, 'uri'), ...(gifUri && { gifUri }) };
  });
}

/** What made media belong to: another product, version or title needs others. The last step compares it as text. */
export const companyContextKey = (subject: CompanyMediaSubject, title: string): string =>
  JSON.stringify([subject.ownerId, subject.sourceDraftId, subject.version, subject.menuId, title]);

interface SelectedFor {
  subject: CompanyMediaSubject;
  /** The event's. */
  title: string;
  jobId: string;
  stored: readonly Row[];
}

/** An address alone doesn't prove that a picture moves. */
export const isAnimated = (asset: Row) =>
  readText(asset, 'gifUri') !== '' && Number(asset.gifFrames) >= 2 && Number(asset.gifDurationMs) > 0;

/** The selected media as they go out with the event. Each must have been made for this product and title, or it fails. */
export function companySubmissionMedia(
  selected: readonly EventImageEntry[],
  { subject, title, jobId, stored }: SelectedFor,
): EventImageEntry[] {
  if (!subject.sourceDraftId || !jobId || selected.length < 1 || selected.length > 10) {
    throw new Error('OWNED_COMPANY_MEDIA_REQUIRED');
  }
  const contextKey = companyContextKey(subject, title);
  const assets = new Map(stored.map((asset) => [asset.assetKey, asset]));
  return selected.map((media) => {
    const asset = assets.get(media.assetKey);
    // Each asset stands for one picture only.
    assets.delete(media.assetKey);
    const uri = readText(asset, 'uri');
    const isProven =
      media.kind === 'company_ai_generated' &&
      media.serverReadbackVerified === true &&
      media.companyContextKey === contextKey &&
      media.workflowJobId === jobId;
    if (!asset || !uri || !isProven) throw new Error('SELECTED_COMPANY_MEDIA_MISMATCH');
    const given = { ...media, kind: 'ai_generated', uri, generationKey: contextKey };
    if (!media.gifUri) return given;
    if (!isAnimated(asset)) throw new Error('COMPANY_GIF_READBACK_REQUIRED');
    return { ...given, gifUri: readText(asset, 'gifUri') };
  });
}
