import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
/**
 * Rows of the copy table that no code reads: changing them changes nothing, and no member loads them. Whoever needs one
 * moves it into the file of its screen in `ko/`.
 */
export const COPY_NOT_SHOWN = {
  RM_ADVERTISERAGENT_9F170F85: '이벤트 제목을 추천해 드릴까요?',
  RM_ADVERTISERAGENT_F14F941F: '마음에 드는 이벤트 제목을 선택해 주세요.',
  RM_ADVERTISERAGENT_F0BC37BE: '적용 기획을 선택해 주세요.',
  RM_ADVERTISERAGENT_7E3F9E9A: '이벤트 제목을 등록했습니다. 다음 단계로 진행해 주세요.',
  RM_ADVERTISERAGENT_56625B2B: '이벤트 특전을 추천해 드릴까요?',
  RM_ADVERTISERAGENT_678EFA1E: '이벤트 특전 읽기로 들어보세요. 마음에 들면 다음 단계로 진행해 주세요.',
  RM_ADVERTISERAGENT_5C78F9F5: '이벤트 특전을 등록했습니다. 다음 단계로 진행해 주세요.',
  RM_ADVERTISERAGENT_3427E7E7: '할인가격을 확인하시고 이상이 없으면 다음 단계로 진행해 주세요.',
  RM_ADVERTISERAGENT_0CD07BA0: '이벤트 광고의 사용 이미지를 업로드해 주세요.',
  RM_ADVERTISERAGENT_BE3D5FC9: '이미지 업로드가 끝나면 다음 단계로 진행해 주세요.',
  RM_ADVERTISERAGENT_A65385F0: '이벤트 소개글을 추천해 드릴까요?',
  RM_ADVERTISERAGENT_2C438256: '이벤트 소개글 읽기로 들어보세요. 마음에 들면 적용하기를 눌러 주세요.',
  RM_ADVERTISERAGENT_81F769F6: '이벤트 소개글을 등록했습니다. 다음 단계로 진행해 주세요.',
  RM_ADVERTISERAGENT_C29BE78D: '이벤트 시작이 완료되었습니다. 사용자에게 보일 화면을 미리 보시겠습니까?',
  RM_ADVERTISERAGENT_39C79B5D: '등록이 완료되었습니다!',
  RM_ADVERTISERAGENT_A47E2A04: '마이크 준비 완료',

  RM_ELECTIONDETAIL_1AAA9E1B: '← 뒤로',

  RM_ELECTIONCANDIDATEEDIT2_8CF134D6: '이미지 업로드',
  RM_ELECTIONCANDIDATEEDIT2_90995DEA: '파일 및 미디어 권한 거부됨',
  RM_ELECTIONCANDIDATEEDIT2_7554ADBB: '휴대폰 설정 -> 애플리케이션 -> 퀼로라에서 파일 및 미디어 권한을 허용해 주세요.',
  RM_ELECTIONCANDIDATEEDIT2_2291A9F1: '카메라 권한 거부됨',
  RM_ELECTIONCANDIDATEEDIT2_1D0E64FE: '휴대폰 설정 -> 애플리케이션 -> 퀼로라에서 카메라 권한을 허용해 주세요.',
  RM_ELECTIONCANDIDATEUPDATE2_FE687980: '다음',

  RM_EVENTADD0_CANDIDATEPICKER_4831F44C: '기초단체장 선거',
  RM_EVENTADD0_CANDIDATEPICKER_2D642D9C: '국회의원 선거',
  RM_EVENTADD0_CANDIDATEPICKER_4654277B: '교육감 선거',
  RM_EVENTADD0_CANDIDATEPICKER_5F0E8BDD: '서울특별시',
  RM_EVENTADD0_CANDIDATEPICKER_467D8710: '부산광역시',
  RM_EVENTADD0_CANDIDATEPICKER_15A8A06F: '대구광역시',
  RM_EVENTADD0_CANDIDATEPICKER_AA855783: '인천광역시',
  RM_EVENTADD0_CANDIDATEPICKER_0FD5B341: '광주광역시',
  RM_EVENTADD0_CANDIDATEPICKER_04247573: '대전광역시',
  RM_EVENTADD0_CANDIDATEPICKER_163563E2: '울산광역시',
  RM_EVENTADD0_CANDIDATEPICKER_FBAB0B7E: '세종특별자치시',
  RM_EVENTADD0_CANDIDATEPICKER_A5DDDED5: '강원특별자치도',
  RM_EVENTADD0_CANDIDATEPICKER_D9C2CBD5: '충청북도',
  RM_EVENTADD0_CANDIDATEPICKER_824C2A85: '충청남도',
  RM_EVENTADD0_CANDIDATEPICKER_E5F03E33: '전북특별자치도',
  RM_EVENTADD0_CANDIDATEPICKER_4D291645: '전라남도',
  RM_EVENTADD0_CANDIDATEPICKER_AA1970E3: '경상북도',
  RM_EVENTADD0_CANDIDATEPICKER_91E7AACA: '경상남도',
  RM_EVENTADD0_CANDIDATEPICKER_017FF6F3: '제주특별자치도',
  RM_EVENTADD0_CANDIDATEPICKER_A22B95BC: '용인시 수지구',
  RM_EVENTADD0_CANDIDATEPICKER_21EF981A: '경기도 용인시 수지구',
  RM_EVENTADD0_CANDIDATEPICKER_BB54544C: 'MVP에서는 광역단체장 선거만 선택할 수 있습니다.',

  RM_EVENTADD3_AUTO_EDIT: '요약 편집',

  RM_ADEVENTPAGEEDIT_017D11FE: '주관자',
  RM_ADEVENTPAGEEDIT_JSX_B3A6A469: '지도를 표시할 수 없습니다.',

  RM_EVENTPAGE_9B703CB6: '스크롤 필요',
  RM_EVENTPAGE_7664677E: 'previewData가 없습니다',
  RM_EVENTREWARDPOPUP_F7C0FE16: `${POINT_PER_PARTICIPANT}포인트가 적립되었습니다.`,

  FUNNEL_MODE_COMMERCE: '매장 이벤트 등록',

  RM_LOCATIONSETTINGDEV_D9E73FF7: 'Google Cloud Maps API 키·패키지(SHA-1) 제한 확인',

  KIOSK_EVENT_START: '이벤트 시작하기',
  MINIHOME_ORDER_DONE_MSG: '결제 금액: {{amount}}\n주문이 접수되었습니다.',
  MINIHOME_SHARE_FALLBACK_LINE: '아래 링크에서 미니홈을 확인해 주세요.',
  RM_MINIHOMEPAGE_EE56277A: '서울시 데모로 1',
  RM_MINIHOMEPAGE_3C07647A: '미니홈 샘플 카피입니다.',
  RM_MINIHOMEPAGE_1F31B296: '개',
  RM_MINIHOMEPAGE_731AB3C1: '샘플메뉴1',
  RM_MINIHOMEPAGE_C885F46A: '샘플메뉴2',
  RM_MINIHOMEPAGE_F4311848: '우리동네 온라인미니홈페이지',
  RM_MINIHOMEPAGE_A54E503F: '주문 완료',
  RM_MINIHOMEPAGE_45BFC41D: '음식/카페',
  RM_MINIHOMEPAGE_6550C3D2: '사진 접근 권한이 필요합니다.',
  RM_MINIHOMEPAGE_0FA193F4: '현금영수증',
  RM_MINIHOMEPAGE_68B0AB6B:
    '사업자등록번호 또는 증빙 이미지를 입력하면 현금영수증 발급에 활용할 수 있습니다.\n입력 정보는 주문 처리 목적으로만 사용됩니다.',
  RM_MINIHOMEPAGE_8788D796: '사업자등록번호 (예: 123-45-67890)',
  RM_MINIHOMEPAGE_4FBAB0C7: '증빙 사진 등록',
  RM_MINIHOMEPAGE_A31F0468: '증빙 사진 변경',
  RM_MINIHOMEPAGE_F93F2C59: '입력값은 발급 처리에만 사용됩니다.',
  RM_MINIHOMEPAGECREATE_2B38A0FD:
    '가게 정보는 인식되었지만 메뉴 항목은 인식되지 않았습니다.\n\n미니 홈페이지(키오스크) 화면을 먼저 만들고,\n상품 사진 추가/수동 입력으로 메뉴를 채울 수 있습니다.',
  RM_MINIHOMEPAGECREATE_5BC9D189: '메뉴',

  RM_EVENTADD2_808C559F: '홍보 제목 작성',
  RM_EVENTADD2_FF634623: '대표 홍보 제목',
  RM_EVENTADD3_JSX_771DC376: '원',
  RM_EVENTADD3_469F69FB: '대상 유권자(선택)',
  RM_EVENTADD4_41B8AF36:
    '[NEC_EXTRACT_IMAGES] 자동 추출 이미지 10장 감지 완료. 즉시 썸네일 업로드 프로세서에 주입합니다.',
  RM_EVENTADD5_F23527DB: '선택하세요.',
  RM_EVENTADD7_PROFILE_PAGE: '후보자 정보 확인',
  RM_EVENTADD9_151B64AE:
    '실제 위치 좌표가 없습니다. 하단 설정 탭의 「광고 정보」에서 주소·위치를 설정한 뒤 다시 시도해주세요.',
  RM_EVENTADD9_1A5E6D47: '지역미입력',
  RM_EVENTADD9_154DE8AD: '선거 홍보 콘텐츠를 확인했습니다.',
  RM_EVENTADD9_E2AE4496: '다시 보겠습니다',
  RM_EVENTADD9_DC3E88DA: '공약을 읽었습니다',
  RM_EVENTADD9_CE8FF8D9: '예, 확인했습니다',
  RM_EVENTADD9_A2D5253C: `선거홍보 이벤트가 등록되었습니다. 후보자 홍보를 확인하고 +${POINT_PER_PARTICIPANT}포인트를 받아가세요.`,
  RM_EVENTADD9_174C61C5: '이미지가 서버에 저장되지 않았습니다. 네트워크 상태를 확인한 뒤 다시 시도해주세요.',

  RM_REWARDMARKETEVENTLIST_D1D0DE88: '전체',
  RM_REWARDMARKETEVENTLIST_JSX_F2FC93B1: '진행중인 이벤트가 없습니다.',
};
