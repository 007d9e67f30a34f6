/*
 * Renders nothing, but brings the picture addresses in the form up to date with the job that made
 * them. When the product or job id changes, it loads the job, matches its images with the chosen
 * pictures and writes the form if an address differs. A failure is logged and leaves the form as
 * it was.
 */
import { useEffect, useEffectEvent } from 'react';
import { messageOf } from '@/core/values/messageOf';
import { readRows } from '@/core/values/read';
import { readForm, writeForm } from '@/eventForm/formFields';
import { type CompanyMediaSubject, isJobOf, refreshSelectedMedia } from './companyMedia';
import { loadMediaJob } from './makeCompanyMedia';

/** Gives the chosen pictures of a job the addresses under which they are stored now. All of them, or none. */
async function refresh(subject: CompanyMediaSubject, jobId: string, isWanted: () => boolean): Promise<void> {
  const job = await loadMediaJob(jobId);
  if (!isWanted() || !isJobOf(job, subject)) return;
  // The form is read after the request, so that edits made in the meantime aren't overwritten.
  const { images } = readForm();
  const fresh = refreshSelectedMedia(
    images.filter((item) => item.workflowJobId === jobId),
    readRows(job, 'images'),
  );
  // The place counts within the pictures of this job, the order in which fresh was built, not
  // within the whole form.
  const isMoved = ({ uri, gifUri }: (typeof images)[number], place: number) =>
    uri !== fresh[place]?.uri || gifUri !== fresh[place]?.gifUri;
  if (!images.filter((item) => item.workflowJobId === jobId).some(isMoved)) return;
  // Each picture of the job takes the next fresh one, others keep their place: with A and C of
  // this job and B of none, A, B, C become new A, B, new C.
  writeForm({ images: images.map((item) => (item.workflowJobId === jobId ? (fresh.shift() ?? item) : item)) });
}

/** Addresses of stored pictures may have moved since a draft was saved. */
export function RefreshSelectedCompanyMedia({
  subject,
  jobId,
}: {
  subject: CompanyMediaSubject | null;
  jobId: string;
}) {
  // The effect depends on these plain values, so a new subject object with the same contents
  // doesn't load the job again.
  const { sourceDraftId, version, menuId } = subject ?? {};
  const start = useEffectEvent((isWanted: () => boolean) => {
    if (!subject || !jobId) return;
    refresh(subject, jobId, isWanted).catch((error) => console.warn('[COMPANY_MEDIA_REFRESH]', messageOf(error)));
  });
  useEffect(() => {
    let isWanted = true;
    start(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [sourceDraftId, version, menuId, jobId]);
  return null;
}
