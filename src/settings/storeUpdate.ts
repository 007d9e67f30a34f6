import { PACKAGE_ID } from '@/core/config/packageId';
import { QUILLORA_PLAY_URL } from '@/core/config/website';
import { openLink } from '@/platform/links';

/** Opens the app's page in the store, or on the store's web site; false when neither opened. */
export const openAppStoreUpdate = async (): Promise<boolean> =>
  (await openLink(`market://details?id=${PACKAGE_ID}`, ['market'])) || openLink(QUILLORA_PLAY_URL, ['https']);
