import { QUILLORA_PLAY_URL } from '@/core/config/website';

interface Release {
  environment: string;
  track: string;
  status: string;
  version: string;
  publicVerified: boolean;
  /** Where the release is downloaded. */
  url: string;
}

const ANNOUNCED = { environment: 'production', track: 'production', status: 'available', version: '2.0.7' } as const;

/** Announces an update only once everybody can have it, and only from the store. */
export function buildUpgradeAnnouncement(release: Release): string {
  const isPublic = Object.entries(ANNOUNCED).every(([name, value]) => release?.[name as keyof Release] === value);
  if (!isPublic || release.publicVerified !== true) throw new Error('PUBLIC_RELEASE_NOT_VERIFIED');
  const [url, store] = [new URL(release.url), new URL(QUILLORA_PLAY_URL)];
  const isStorePage =
    url.origin === store.origin &&
    url.pathname === store.pathname &&
    url.searchParams.get('id') === store.searchParams.get('id');
  if (!isStorePage) throw new Error('PUBLIC_DOWNLOAD_NOT_VERIFIED');
  return [
    `퀼로라 V${ANNOUNCED.version} 업데이트 안내`,
    '새 버전으로 업데이트해 주세요.',
    url.href,
    '업데이트 후에도 문제가 있다면 퀼로라 고객센터에 알려 주세요.',
  ].join('\n');
}
