/** "idle": nothing has been asked yet for this member. "web": there is no address book here. */
export type DiscoveryStatus = 'idle' | 'loading' | 'ready' | 'error' | 'permission' | 'web';

interface DiscoveryCopy {
  title: string;
  body: string;
  /** Names the way to the friend settings, where there is something to allow. */
  action?: string;
}

const WAITING = { title: '아는 친구를 찾고 있어요', body: '잠깐만 기다려 주세요.' };

const TEXTS: Record<Exclude<DiscoveryStatus, 'ready'>, DiscoveryCopy> = {
  permission: {
    title: '연락처 허용이 필요해요',
    body: '허용 후에는 자동으로 찾아드려요.',
    action: '허용 방법 보기',
  },
  web: { title: '휴대폰에서 친구를 추천해요', body: '주소록 추천은 퀼로라 앱에서 이용할 수 있어요.' },
  error: { title: '잠시 연결을 기다려요', body: '자동으로 다시 확인할게요. 기존 친구는 그대로예요.' },
  loading: WAITING,
  idle: WAITING,
};

export function friendDiscoveryCopy(isEnabled: boolean, status: DiscoveryStatus, count: number): DiscoveryCopy {
  // Browsers have no address book: there is nothing to allow.
  if (status === 'web') return TEXTS.web;
  if (!isEnabled) {
    return {
      title: '아는 친구를 추천해 드릴게요',
      body: '허용하면 주소록의 퀼로라 친구를 자동으로 찾아요.',
      action: '추천 허용하기',
    };
  }
  if (status !== 'ready') return TEXTS[status];
  return count > 0
    ? { title: `찾은 친구 ${count}명`, body: '아는 친구만 수락해 주세요.' }
    : { title: '새 추천 친구가 아직 없어요', body: '새 친구가 생기면 자동으로 알려드려요.' };
}
