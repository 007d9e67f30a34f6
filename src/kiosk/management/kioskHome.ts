/** What is known of the merchant's kiosk. */
export interface KioskStanding {
  isApproved: boolean;
  /** The merchant wants to make it later, and registers events without it. */
  isDeferred: boolean;
  /** The menu waits for the merchant's word. */
  isPending: boolean;
  menuCount: number;
  /** Neither the server nor this phone could say whether there is a menu. */
  isUnread: boolean;
}

export interface KioskHome {
  chip: string;
  /** Events can be registered. */
  isOpen: boolean;
  isReady: boolean;
  heading: { title: string; text: string } | null;
  /** Another try may bring the menu, and the main button does something else. */
  canRetry: boolean;
  isUnread: boolean;
  /** What the main button does. */
  action: 'event' | 'eventWithoutMenu' | 'retry' | 'photos';
}

const READY = {
  title: '키오스크가 준비됐어요',
  text: '승인한 메뉴를 바탕으로 이벤트 등록을 시작할 수 있어요.',
};
const LOST = {
  title: '기존 판매판을 확인해 주세요',
  text: '승인 기록은 있지만 메뉴를 불러오지 못했어요. 기존 판매판은 그대로 보존됩니다.',
};

const UNREAD = { ...LOST, text: '저장된 메뉴를 아직 확인하지 못했어요. 기존 주문판은 유지됩니다.' };

/** What the kiosk's home shows and offers. */
export function kioskHomeOf(standing: KioskStanding): KioskHome {
  const { isApproved, isDeferred, isPending, menuCount } = standing;
  const isReady = isApproved && menuCount > 0 && !isPending;
  const isLost = isApproved && menuCount === 0;
  // The phone may remember the dishes of a kiosk, and not whether they were approved.
  const isUnread = standing.isUnread && !isReady && !isLost && !isPending;
  const isOpen = isReady || (isDeferred && !isPending);
  const action = isReady ? 'event' : isOpen ? 'eventWithoutMenu' : isUnread ? 'retry' : 'photos';
  return {
    chip: isReady ? '완료' : isLost ? '복구 필요' : isDeferred ? '나중에 만들기' : isUnread ? '확인 필요' : '준비',
    isOpen,
    isReady,
    heading: isReady ? READY : isLost ? LOST : isUnread ? UNREAD : null,
    canRetry: isLost || (isUnread && action !== 'retry'),
    isUnread,
    action,
  };
}
