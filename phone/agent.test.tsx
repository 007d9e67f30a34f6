import { microphone } from '@/platform/microphone';
import { isAtHome, openApp, press, sees, write } from './phone';

test('who refuses the microphone learns where to allow it, tells of their shop in writing and goes on to register it', async () => {
  microphone.record = async () => {
    throw Object.assign(new Error('refused'), { name: 'NotAllowedError' });
  };
  await openApp();
  await press('AI 챗봇', 'tab');
  await press('AI와 대화 시작');
  await sees('안녕하세요! 광고를 등록할 가게 위치를 말씀해 주세요.');
  await press('마이크 허용하고 시작');
  await sees('마이크 권한이 필요합니다. 휴대폰 설정에서 퀼로라의 마이크 권한을 허용해 주세요.');
  await write('메시지', '주소는 경기도 성남시 분당구 정자로 5, 상호명은 온드레비아 카페');
  await press('전송');
  await sees(/^업종 정보까지 적용했습니다/);
  await press('뒤로 가기');
  await isAtHome();
  await press('홈', 'tab');
  await press('광고주로 시작하기');
  await press(/^상호명.*온드레비아 카페/);
});
