import { QUILLORA_INSTALL_ENTRY } from '@/core/config/website';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';

/** What members send to people who aren't here yet. */
export const buildFriendInvite = (): string =>
  [
    '퀼로라에 초대해요 💌',
    '우리 동네 할인과 새로운 소식을 함께 만나봐요!',
    '',
    '[퀼로라 시작하기]',
    QUILLORA_INSTALL_ENTRY,
    '',
    '1. 위 주소를 눌러 퀼로라를 열어요.',
    '2. 퀼로라에서 ‘휴대폰 번호로 가입하기’를 누르고 이름과 내 번호를 써요. 문자로 받은 숫자 6자리를 입력하고 안내대로 가입해요.',
    `3. 마음에 드는 이벤트를 눌러 혜택을 확인해요. +${POINT_PER_PARTICIPANT}P는 화면의 참여·지급 조건을 완료했을 때 적립돼요.`,
    '',
    '앱 설치가 안 되어도 웹으로 바로 시작할 수 있어요. 인증번호와 비밀번호는 다른 사람에게 보내지 않아요.',
  ].join('\n');
