/** What partners pay for; `picture` is the number of a town event whose drawings stand in for theirs. */
export interface PartnerCampaign {
  id: number;
  /** The billing model, as the client's table counts them. */
  bm: number;
  price: number;
  name: string;
  picture: number;
  join: string;
  reward: string;
  joined?: number;
  isFull?: true;
}

export const PARTNER_CAMPAIGNS: PartnerCampaign[] = [
  {
    id: 7001,
    bm: 1,
    price: 50,
    name: '동네책방 뉴스레터 신청하기',
    picture: 5004,
    join: '1. 캠페인 참여하러 가기를 눌러 책방 페이지를 엽니다.\n2. 메일 주소를 적고 뉴스레터를 신청합니다.\n3. 확인 메일의 버튼을 누르면 참여가 끝납니다.',
    reward: '신청을 마치고 돌아와 적립 버튼을 누르면 바로 적립됩니다.',
    joined: 128,
  },
  {
    id: 7002,
    bm: 3,
    price: 250,
    name: '탄천 걷기 기록 앱 설치하기',
    picture: 5007,
    join: '앱을 처음 설치하고 한 번 실행해 주세요. 예전에 설치한 적이 있으면 적립되지 않습니다.',
    reward: '설치가 확인되면 포인트를 드립니다.',
    joined: 2041,
  },
  {
    id: 7003,
    bm: 6,
    price: 13,
    name: '정자동 골목 소개 영상 보기',
    picture: 5001,
    join: '1분 20초 영상을 끝까지 봐 주세요.',
    reward: '',
  },
  {
    id: 7004,
    bm: 5,
    price: 63,
    name: '로컬 매거진 계정 팔로우하기',
    picture: 5010,
    join: '계정을 팔로우한 뒤 일주일 동안 유지해 주세요.',
    reward: '하루 200명까지 드립니다.',
    isFull: true,
  },
  {
    id: 7005,
    bm: 4,
    price: 1500,
    name: '햇밤 1kg 산지 직송',
    picture: 5003,
    join: '링크로 들어가 주문하고 결제까지 마쳐 주세요.',
    reward: '구매가 확정되면 포인트를 드립니다.',
    joined: 37,
  },
];
