/** The label is the tab's identity: requests to switch tabs carry it. */
export const contents = {
  home: '홈',
  rewardMarket: '보상마켓',
  informationHub: '정보광장',
  electionBoard: '홍보판',
  electionPromoBoard: '선거홍보',
  aiHelper: 'AI 도우미',
  advertiserManagement: '광고주 관리',
  advertiserParticipation: '참여 현황',
  eventRegistration: '이벤트 등록',
  kiosk: '키오스크',
  account: '내 계정',
  benefit: '혜택적립',
  chatting: '채팅',
  myWallet: '내 지갑',
  myPage: '마이',
  setting: '설정',
} as const;

export type TabLabel = (typeof contents)[keyof typeof contents];
