import { runtime } from '@/platform/runtime';

/** Where a member allows the microphone that they have refused. */
export const howToAllowMicrophone = (): string =>
  `${runtime.native ? '휴대폰 설정에서 퀼로라의' : '브라우저 주소창의'} 마이크 권한을 허용해 주세요.`;
