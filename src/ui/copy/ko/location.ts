/**
 * Korean texts for finding where someone is: the permission, the failures that point to the
 * address search, and the choice between nearby and nationwide.
 */
export const location = {
  RM_LOCATIONSETTING_6005F6CE: '위치 권한이 필요합니다. 설정에서 허용해주세요.',
  RM_LOCATIONSETTING_13128FE3: '현재 위치를 찾지 못했습니다. 주소 검색을 이용해주세요.',
  RM_LOCATIONSETTING_0AF33101: '주소를 불러오지 못했습니다. 주소 검색을 이용해주세요.',
  RM_LOCATIONSETTING_7ABCB578: '위치를 불러오는 중입니다.',
  RM_LOCATIONSETTING_DB5D64C0: '동네 이벤트 보기',
  RM_LOCATIONSETTING_8960FF61: '전국 이벤트 보기',
  RM_LOCATIONSETTING_JSX_C86B8DA6: '현재 위치 찾는중',

  RM_LOCATIONSETTINGDEV_0131E94C: '전국 후보 보기',
  RM_LOCATIONSETTINGDEV_505A3AD1: '동네 후보 보기',
} as const;
