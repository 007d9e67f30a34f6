/*
 * Decides whether a locally saved event draft may be taken up again, and builds the route params
 * for it. The draft is loaded, then compared with a second load. If it names a source, the server
 * is asked for that source and for the jobs behind the pictures, and a last load is compared. The
 * first check that fails throws and ends the run.
 */
import { type MemberId, sameMember } from '@/core/records/member';
import { type Row, readRows } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { normalizeEventImagesArray } from '@/eventForm/mediaItem';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { ownedEventDraftResumeStep, readDraftParams } from './draftRecord';
import { savedEventDraftMatches } from './sameDraft';

interface Sources {
  ownerId: MemberId;
  /**
   * Called two or three times in a run. It has to read the storage afresh each time, or the
   * comparison proves nothing.
   */
  loadLocal: (ownerId: MemberId) => Promise<Row | null>;
  /** The server's copy of the order board from which the registration was built. */
  readOwnedSource: (sourceDraftId: SourceDraftId) => Promise<Row | null>;
  /** How a job stands that made some of the pictures. */
  readMedia: (jobId: string) => Promise<Row | null>;
}

export interface VerifiedDraft {
  draft: Row;
  step: number;
  params: EventAddRouteParams;
  proof: {
    ownerVerified: true;
    localReadbackVerified: true;
    /**
     * False where the draft names no source. A failed check throws instead.
     */
    serverSourceVerified: boolean;
    serverMediaVerified: boolean;
    imageCount: number;
    savedStep: number;
  };
}

/** Fails with a code unless the draft is the member's, stays as it is meanwhile, and the server knows its sources. */
export async function verifyOwnedEventDraftRestore(sources: Sources): Promise<VerifiedDraft> {
  const { ownerId, loadLocal } = sources;
  const draft = await loadLocal(ownerId);
  const step = ownedEventDraftResumeStep(draft, ownerId);
  if (!draft || !step) throw new Error('OWNED_LOCAL_DRAFT_NOT_FOUND');
  const checkUnchanged = async () => {
    if (!savedEventDraftMatches(draft, await loadLocal(ownerId))) throw new Error('LOCAL_DRAFT_READBACK_CHANGED');
  };
  await checkUnchanged();
  const flowParams = readDraftParams(draft);
  const images = normalizeEventImagesArray(draft.images);
  // Each job is asked once: 'job', 'job' and no id give ['job'].
  const jobs = [...new Set(images.flatMap(({ workflowJobId }) => workflowJobId || []))];
  const { sourceDraftId } = flowParams;
  const hasSource = Boolean(sourceDraftId);
  // Without a source the jobs aren't asked either, as there is no version or menu to hold them
  // against.
  if (sourceDraftId) {
    const source = await sources.readOwnedSource(sourceDraftId);
    const isOwned = sameMember(source?.ownerId as MemberId, ownerId) && source?.draftId === sourceDraftId;
    if (!source || !isOwned || source.readbackVerified !== true) throw new Error('OWNED_SOURCE_READBACK_REQUIRED');
    for (const job of jobs) {
      const made = checkJob(await sources.readMedia(job), source);
      // Pictures of other jobs, or of none, pass here. If this job made only a, its picture with
      // the key b fails.
      const isMade = images.every((image) => image.workflowJobId !== job || made.includes(image.assetKey));
      if (!isMade) throw new Error('SELECTED_MEDIA_READBACK_MISMATCH');
    }
    // The draft may have been edited while the server was answering.
    await checkUnchanged();
  }
  // What follows the spread wins over the saved params, so a saved autoSubmit of true comes back
  // as false.
  return {
    draft,
    step,
    params: {
      ...flowParams,
      myId: ownerId,
      autoSubmit: false,
      restoredEventDraft: true,
      resumeEventAddParams: true,
      resetEventAddFlow: false,
      source: 'owner_verified_draft_restore',
    },
    proof: {
      ownerVerified: true,
      localReadbackVerified: true,
      serverSourceVerified: hasSource,
      serverMediaVerified: hasSource && jobs.length > 0,
      imageCount: images.length,
      savedStep: step,
    },
  };
}

/** The keys of the pictures that a finished job has made from exactly this source. */
function checkJob(job: Row | null, source: Row): unknown[] {
  // A job made from version 1 fails once the source stands at version 2.
  const isOfSource =
    job?.status === 'succeeded' &&
    job.storageReadbackVerified === true &&
    job.sourceDraftId === source.draftId &&
    job.sourceVersion === source.version &&
    job.menuId === source.representativeMenuId;
  if (!isOfSource) throw new Error('OWNED_MEDIA_READBACK_REQUIRED');
  // Empty keys are left out, so a picture without a key can't match one.
  return readRows(job, 'images').flatMap(({ assetKey }) => assetKey || []);
}
