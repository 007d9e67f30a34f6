/*
 * Gathers what is needed to check selected media before they go out: the product as its board now
 * stands, the job that made them, and the images stored for it. The board is read first, since the
 * job is then compared with that very product and version.
 */
import { type Row, readRows } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { type CompanyMediaSubject, isJobOf } from './companyMedia';
import { loadCompanyProduct } from './loadCompanyProduct';
import { loadMediaJob } from './makeCompanyMedia';

interface StoredMedia {
  subject: CompanyMediaSubject;
  jobId: string;
  stored: Row[];
}

/** The media that the server keeps for a company promotion. Fails unless they were made from its reviewed product. */
export async function loadCompanyMedia(
  selected: readonly EventImageEntry[],
  sourceDraftId: SourceDraftId | undefined,
): Promise<StoredMedia> {
  // The first job id found is used for the list. companySubmissionMedia compares each picture with
  // it and refuses one from another job.
  const jobId = selected.find((media) => media.workflowJobId)?.workflowJobId;
  if (!sourceDraftId || !jobId) throw new Error('OWNED_COMPANY_MEDIA_REQUIRED');
  const subject = await loadCompanyProduct(sourceDraftId);
  const job = await loadMediaJob(jobId);
  // A board that went from version 3 to 4 after the pictures were made fails here, as the job
  // still names 3.
  if (!isJobOf(job, subject)) throw new Error('COMPANY_MEDIA_READBACK_REQUIRED');
  return { subject, jobId, stored: readRows(job, 'images') };
}
