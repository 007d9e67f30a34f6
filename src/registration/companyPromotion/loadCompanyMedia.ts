/*
 * Finds the media job among the selected pictures, loads the product draft for the signed-in
 * member, and returns the job's images once the job proves to belong to that draft.
 */
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { type Row, readRows } from '@/core/values/read';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import type { EventImageEntry } from '../form/mediaItem';
import { type CompanyMediaSubject, isJobOf, ownedCompanyMediaSubject } from './companyMedia';

const STATUS_TIMEOUT_MS = 30_000;

interface StoredMedia {
  subject: CompanyMediaSubject;
  jobId: string;
  stored: Row[];
}

/** The media that the server keeps for a company promotion. Fails unless they were made from its reviewed product. */
export async function loadCompanyMedia(
  selected: readonly EventImageEntry[],
  sourceDraftId: unknown,
): Promise<StoredMedia> {
  const ownerId = readAtom(idState);
  // The first entry with a job id decides; entries without one are passed over.
  const jobId = selected.find((media) => media.workflowJobId)?.workflowJobId;
  // Checked before any request, so a missing draft or job costs no call to the server.
  if (!sourceDraftId || !jobId) throw new Error('OWNED_COMPANY_MEDIA_REQUIRED');
  const silent = { silentNetworkAlert: true };
  const request = (path: string, body: Row) => APIfetch(path, body, silent);
  const draft = await loadKioskSourceDraft(sourceDraftId, { ownerId, request });
  const subject = ownedCompanyMediaSubject(draft, { ownerId, draftId: sourceDraftId });
  const status = { action: 'status', jobId };
  const job = await APIfetch('ai/company-event-media', status, { ...silent, timeoutMs: STATUS_TIMEOUT_MS });
  // The job id comes from the form, so the answer has to match the subject taken from the draft
  // before its images are used.
  if (!isJobOf(job, subject)) throw new Error('COMPANY_MEDIA_READBACK_REQUIRED');
  return { subject, jobId, stored: readRows(job.data, 'images') };
}
