/** For members who don't let the app at their photos. */
export const MEDIA_REFUSED = {
  title: '파일 및 미디어 권한 거부됨',
  message: '휴대폰 설정 -> 애플리케이션에서 파일 및 미디어 권한을 허용해 주세요.',
};
