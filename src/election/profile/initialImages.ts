import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { readList, readText, textOf } from '@/core/values/read';
import { getPartyThumbnail } from '@/event/candidates/partyBrand';
import { filterElectionPhotoUrls } from '@/event/photoAddresses';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import type { ElectionMeta } from '../identity/electionBundle';

const webPictures = (addresses: readonly unknown[]): string[] =>
  filterElectionPhotoUrls(addresses.filter((address) => /^https?:\/\//i.test(textOf(address))));

/** The pages of the candidate's bulletin, as the election commission has them. */
const pagesOf = (meta: ElectionMeta): string[] => webPictures(readList(meta, 'imageUrls'));

/** What stands for a candidate without any picture of their own choice: their official photo, else their party's logo. */
function standInOf(meta: ElectionMeta): string | undefined {
  const party = readText(meta, 'partyName', 'party');
  const logo = readText(meta, 'partyLogoUrl') || (party && getPartyThumbnail(party, meta));
  return webPictures([readText(meta, 'profileImage', 'photoUrl', 'candidatePhotoUrl'), logo])[0];
}

interface ElectionPictures {
  meta: ElectionMeta;
  existingImages: readonly EventImageEntry[];
  /** The candidate doesn't want what was put there for them. */
  userDeletedPrimaryImage: boolean;
}

/** The pictures that a promotion starts with. What the candidate has chosen always stays. */
export function resolveElectionInitialImages({
  meta,
  existingImages,
  userDeletedPrimaryImage,
}: ElectionPictures): readonly EventImageEntry[] {
  if (userDeletedPrimaryImage) return existingImages;
  const pages = pagesOf(meta);
  const standIn = standInOf(meta);
  const isStandIn = existingImages.length === 1 && existingImages[0]?.uri === standIn;
  if (existingImages.length > 0 && !(isStandIn && pages.length > 0)) return existingImages;
  const found = pages.length > 0 ? pages : standIn ? [standIn] : [];
  return found.slice(0, MAX_UPLOADABLE_IMAGE).map((uri) => ({ uri }));
}
