import { readAtom } from '@/core/atoms/store';
import { noticesState, tell } from '@/core/notice';

const AFTER_LOGIN = {
  title: '초기 로딩 실패',
  message: '로그인 이후 초기 데이터를 불러오지 못했습니다.\n잠시 후 다시 시도해 주세요.',
};
const AT_ANY_TIME = {
  title: '서버 연결 실패',
  message:
    'API 서버에 연결할 수 없습니다.\n인터넷(Wi-Fi·데이터)을 확인한 뒤 다시 시도해 주세요.\n(위치·GPS 오류와는 별개입니다.)',
};

/** A screen's calls all fail together; the member reads it once. */
export function showNetworkAlert(context: string): void {
  const { title, message } = context === 'post_login' ? AFTER_LOGIN : AT_ANY_TIME;
  const isShown = readAtom(noticesState).some((notice) => notice.title === title);
  if (!isShown) void tell(title, message);
}
