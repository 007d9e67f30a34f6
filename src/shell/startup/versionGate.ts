import { API_URL } from '@/core/config/services';
import { tell } from '@/core/notice';
import { openLink } from '@/platform/links';
import { runtime } from '@/platform/runtime';
import type { AppUpdateModalProps } from './AppUpdateModal';
import { checkStoreUpdate } from './versionPolicy';

export type UpdateQuestion = Omit<AppUpdateModalProps, 'visible'>;

/** Off unless a build turns it on. A page in the browser has no store to update from. */
const ENABLE_ANDROID_STORE_VERSION_GATE = runtime.native && process.env.EXPO_PUBLIC_STORE_VERSION_GATE === 'true';

const DOWNLOADS = ['https', 'market'];

export async function openApkOrDownloadUrl(url?: string | null): Promise<boolean> {
  const address = url?.trim();
  if (!address) {
    void tell('안내', '다운로드 주소가 설정되어 있지 않습니다. 고객센터로 문의해 주세요.');
    return false;
  }
  // Android doesn't tell beforehand whether there is a store.
  if (await openLink(address, DOWNLOADS)) return true;
  void tell('안내', '다운로드 링크를 열 수 없습니다. 잠시 후 다시 시도해 주세요.');
  return false;
}

/** Ends when the installed version may go on: one that is too old never gets further than the question. */
export async function passVersionGate(ask: (question: UpdateQuestion | null) => void): Promise<void> {
  if (!ENABLE_ANDROID_STORE_VERSION_GATE) return;
  const check = await checkStoreUpdate(API_URL);
  if (!check.shouldForce && !check.shouldUpdate) return;
  await new Promise<void>((goOn) =>
    ask({
      mode: check.shouldForce ? 'force' : 'optional',
      title: '업데이트 안내',
      message: check.message || '더 편리해진 새 버전이 나왔어요.',
      onPressUpdate: () => void openApkOrDownloadUrl(check.storeUrlAndroid),
      onPressLater: goOn,
    }),
  );
  ask(null);
}
