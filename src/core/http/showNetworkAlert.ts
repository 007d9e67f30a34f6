import { readAtom } from '@/core/atoms/store';
import { API_URL } from '@/core/config/services';
import { noticesState, tell } from '@/core/notice';

function textsFor(context: string, path: string): [title: string, message: string] {
  switch (context) {
    case 'post_login':
      return [
        '초기 로딩 실패',
        `로그인 이후 초기 데이터를 불러오지 못했습니다.\n잠시 후 다시 시도해 주세요.\n\n(실패 API: ${path})`,
      ];
    case 'login':
      return [
        '로그인 연결 실패',
        `로그인 서버에 연결할 수 없습니다.\n네트워크를 확인한 뒤 다시 시도해 주세요.\n\n(서버: ${API_URL})`,
      ];
    default:
      return [
        '서버 연결 실패',
        'API 서버에 연결할 수 없습니다.\n인터넷(Wi-Fi·데이터)을 확인한 뒤 다시 시도해 주세요.\n(위치·GPS 오류와는 별개입니다.)',
      ];
  }
}

/** A screen's calls all fail together; the member reads it once. */
export function showNetworkAlert(context: string, path: string): void {
  const [title, message] = textsFor(context, path);
  const isShown = readAtom(noticesState).some((notice) => notice.title === title);
  if (!isShown) void tell(title, message);
}
