import type { PictureName } from '../pictures/StoryPicture';

export interface GuideScene {
  title: string;
  subtitle: string;
  /** What the voice says. */
  narration: string;
  picture: PictureName;
}

export const START_GUIDE_SCENES: readonly GuideScene[] = [
  {
    title: '발견',
    subtitle: '우리 동네의 혜택을 함께 찾아볼까요?',
    narration: '안녕하세요. 퀼로라에 오신 걸 환영해요. 우리 동네의 혜택을 함께 찾아볼까요?',
    picture: 'discover',
  },
  {
    title: '참여',
    subtitle: '마음에 드는 이벤트를 골라 주세요.',
    narration: '마음에 드는 이벤트를 골라 주세요. 어떤 혜택이 있는지, 함께 살펴봐요.',
    picture: 'choose',
  },
  {
    title: '확인',
    subtitle: '기간과 참여 방법을 확인해요.',
    narration: '이벤트 기간과 참여 방법을 천천히 확인해 주세요. 준비가 되면, 안내에 따라 참여해요.',
    picture: 'check',
  },
  {
    title: '보상',
    subtitle: '참여가 끝나면 적립 결과를 확인해요.',
    narration: '참여가 끝나면, 적립 결과를 확인할 수 있어요. 포인트는 참여 조건을 모두 마친 뒤 지급돼요.',
    picture: 'reward',
  },
  {
    title: '다음',
    subtitle: '주문판에서 상품을 더 알아볼 수 있어요.',
    narration: '참여를 마치면, 이 이벤트의 주문판도 볼 수 있어요. 상품을 둘러보고, 주문은 편하게 결정하세요.',
    picture: 'shop',
  },
  {
    title: '준비 완료',
    subtitle: '시작하기를 누르면 참여 안내가 나와요.',
    narration: '이제 준비됐어요. 아래 시작하기를 눌러 주세요. 이벤트를 자세히 확인하는 화면으로 안내해 드릴게요.',
    picture: 'ready',
  },
];

/** Follows the last scene: the way to the event whose pictures were shown. */
export const GUIDE_TO_EVENT: GuideScene = {
  title: '적립 참여를 시작할까요?',
  subtitle: '미디어는 그대로 보관돼요. 아래 버튼을 누르면 이 승인 이벤트의 상세·참여 화면으로 이어집니다.',
  narration:
    '이제 이벤트를 자세히 살펴볼까요? 아래 적립 참여하기를 눌러 주세요. 내용을 끝까지 확인한 뒤, 적립하기를 누르면 돼요.',
  picture: 'reward',
};

/** The same where no event could be shown. */
export const GUIDE_TO_MARKET: GuideScene = {
  title: '적립 참여를 시작할까요?',
  subtitle: '보상마켓에서 마음에 드는 이벤트를 골라 보세요.',
  narration: '이제 보상마켓을 둘러볼까요? 마음에 드는 이벤트를 골라, 안내에 따라 참여하면 돼요.',
  picture: 'reward',
};

export const START_GUIDE_VOICE = { rate: 0.92, pitch: 1 };
