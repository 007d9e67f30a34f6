/**
 * Korean texts for an advertiser's address and logo, a candidate's picture and the messages after
 * buying a package. KO_COPY_TABLE spreads these rows into the table that `t` reads, where a later
 * area with the same key would replace them. No row has a `{{gap}}`, so `t` needs only the key:
 * the counters (0/1) and (1/1) are two rows to choose from. The 5MB is plain text and follows no
 * constant.
 */
export const businessDetails = {
  RM_EVENTADVERTISERUPDATE1_DF4C33B6: '고객들의 동네 이벤트 표시 or 매장 방문에 사용됩니다.',
  RM_EVENTADVERTISERUPDATE1_9750BA73: '안내',
  RM_EVENTADVERTISERUPDATE1_A0811FC6:
    '주소를 좌표로 바꾸지 못했습니다. 우편번호 검색을 다시 하시거나, 지도 화면에서 핀을 옮겨 주세요.',
  RM_EVENTADVERTISERUPDATE1_693A02A6: '주소 검색',
  RM_EVENTADVERTISERUPDATE1_JSX_C2272454: '제목, 이미지 1장 이상, 혜택 정보를 입력하면 등록을 시작할 수 있습니다.',

  RM_EVENTADVERTISERUPDATE2_497E4921: '광고주 등록중입니다.',
  RM_EVENTADVERTISERUPDATE2_B8270A3F: '광고 이미지 업로드(선택사항)',
  RM_EVENTADVERTISERUPDATE2_CD2267D9: '업체 로고 (1/1)',
  RM_EVENTADVERTISERUPDATE2_EEABA2E7: '업체 로고 (0/1)',
  RM_EVENTADVERTISERUPDATE2_JSX_2CA146FE: '업로드한 로고',

  RM_ELECTIONCANDIDATEEDIT1_5D137189: '입력해주세요.',
  RM_ELECTIONCANDIDATEEDIT1_608BE6D4: '지도에서 위치 선택하기',

  RM_ELECTIONCANDIDATEEDIT2_92553071:
    '• 저장 용량은 앱에서 자동으로 5MB 이하로 맞춥니다.\n• 정사각형·크기·JPEG 변환도 자동 처리됩니다.\n• 스마트폰 촬영·스캔·갤러리 모두 그대로 선택해 주세요.',
  RM_ELECTIONCANDIDATEEDIT2_29EDDF3D: '후보자 이미지 (0/1)',
  RM_ELECTIONCANDIDATEEDIT2_2874CD4E: '후보자 이미지 (1/1)',
  RM_ELECTIONCANDIDATEEDIT2_489EF395:
    '사진을 자동으로 맞추는 중 문제가 발생했습니다. 다른 이미지로 다시 시도해 주세요.',
  RM_ELECTIONCANDIDATEEDIT2_882EB7EE: '촬영 후 업로드',
  RM_ELECTIONCANDIDATEEDIT2_JSX_98BF75F5: '이미지 가이드',
  RM_ELECTIONCANDIDATEEDIT2_JSX_3DC20D8D: '업로드한 이미지',

  RM_ELECTIONCANDIDATEUPDATE1_46919B99: '스타터 패키지 구매가 완료되었습니다. 지금 첫 광고를 등록해보세요.',
  RM_ELECTIONCANDIDATEUPDATE1_64D5131A: '패키지 구매가 완료되었습니다. 지금 광고 운영을 시작할 수 있습니다.',
  RM_ELECTIONCANDIDATEUPDATE1_889AF013: '배너 닫기',

  RM_ELECTIONCANDIDATEUPDATE2_8446F6A5: '후보자 이미지 업로드(선택사항)',
} as const;
