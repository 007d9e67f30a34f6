import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { confirmsCompanyMedia } from '@/core/config/abilities';
import { APIfetch } from '@/core/http/calls';
import { useAnswer } from '@/core/loading';
import { type Row, readRows } from '@/core/values/read';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import { readForm } from '../form/formFields';
import { useFormField } from '../form/useForm';
import { readEventAddParams } from '../funnel/routeParams';
import { isJobOf, ownedCompanyMediaSubject, refreshSelectedMedia } from './companyMedia';

const STATUS_TIMEOUT_MS = 30_000;

/** The current addresses of the pictures that the advertiser chose for a company promotion. */
async function confirmMedia(sourceDraftId: unknown, count: number): Promise<string[]> {
  const ownerId = readAtom(idState);
  const selected = readForm().images;
  const jobId = selected.find((media) => media.workflowJobId)?.workflowJobId;
  if (!sourceDraftId || !confirmsCompanyMedia || !jobId || selected.length !== count)
    throw new Error('MEDIA_UNCONFIRMED');

  const silent = { silentNetworkAlert: true };
  const request = (path: string, body: Row) => APIfetch(path, body, silent);
  const draft = await loadKioskSourceDraft(sourceDraftId, { ownerId, request });
  const subject = ownedCompanyMediaSubject(draft, { ownerId, draftId: sourceDraftId });
  const status = { action: 'status', jobId };
  const job = await APIfetch('ai/company-event-media', status, { ...silent, timeoutMs: STATUS_TIMEOUT_MS });
  if (!isJobOf(job, subject)) throw new Error('MEDIA_UNCONFIRMED');
  return refreshSelectedMedia(selected, readRows(job.data, 'images')).map(({ uri = '' }) => uri);
}

interface PreviewMedia {
  urls: readonly unknown[];
  loading: boolean;
  error: boolean;
}

interface PreviewMediaInput {
  preview: boolean;
  open: boolean;
  imageUrls?: readonly unknown[];
}

/** The pictures of a preview. Those of a company promotion are shown only once the server has confirmed them. */
export function useCompanyPreviewMedia({ preview, open, imageUrls = [] }: PreviewMediaInput): PreviewMedia {
  const { contentIntent, sourceDraftId } = readEventAddParams();
  const isCompany = preview && contentIntent === 'company_promotion';
  const [media] = useFormField('images');

  const question = isCompany && open ? JSON.stringify([sourceDraftId, media, imageUrls.length]) : null;
  const confirmed = useAnswer(question, () =>
    confirmMedia(sourceDraftId, imageUrls.length).catch(() => 'failed' as const),
  );

  if (!isCompany) return { urls: imageUrls, loading: false, error: false };
  const isFailed = confirmed === 'failed';
  return { urls: isFailed ? [] : (confirmed ?? []), loading: open && !confirmed, error: isFailed };
}
