/*
 * Decides which picture addresses a preview may show. An ordinary preview gets back at once the
 * addresses it was given, while a company promotion waits for an answer built from the form's
 * pictures and the stored ones. A failed confirmation becomes the value 'failed', which keeps it
 * apart from an answer that is still due.
 */
import { confirmsCompanyMedia } from '@/core/config/abilities';
import { useAnswer } from '@/core/loading';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { useFormField } from '@/eventForm/useForm';
import { refreshSelectedMedia } from './companyMedia';
import { loadCompanyMedia } from './loadCompanyMedia';

/** The current addresses of the pictures that the advertiser chose for a company promotion. */
async function confirmMedia(sourceDraftId: SourceDraftId | undefined, count: number): Promise<string[]> {
  const selected = readForm().images;
  // The preview and the form must agree on the number: three pictures chosen but two previewed is
  // an error.
  if (!confirmsCompanyMedia || selected.length !== count) throw new Error('MEDIA_UNCONFIRMED');
  const { stored } = await loadCompanyMedia(selected, sourceDraftId);
  return refreshSelectedMedia(selected, stored).map(({ uri = '' }) => uri);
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

  // The question holds all that the answer depends on, so another draft, picture or count makes it
  // a new one. It is null while the preview is closed.
  const question = isCompany && open ? JSON.stringify([sourceDraftId, media, imageUrls.length]) : null;
  const confirmed = useAnswer(question, () =>
    confirmMedia(sourceDraftId, imageUrls.length).catch(() => 'failed' as const),
  );

  if (!isCompany) return { urls: imageUrls, loading: false, error: false };
  const isFailed = confirmed === 'failed';
  // An empty array is truthy, so a confirmed answer without pictures still ends the loading.
  return { urls: isFailed ? [] : (confirmed ?? []), loading: open && !confirmed, error: isFailed };
}
