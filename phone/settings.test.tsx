import { outside } from '@/platform/links.memory';
import { openApp, press, sees } from './phone';

test('a member brings the app up to date from the settings, wherever the store can be opened', async () => {
  await openApp();
  await press('설정', 'tab');
  await sees('퀼로라 앱 V1.0.0 (1)');
  await press('업데이트');
  await sees('앱 정보');
  expect(outside.opened).toEqual(['https://play.google.com/store/apps/details?id=kr.quillora.app']);

  outside.schemes = [];
  await press('업데이트');
  await sees('스토어를 열지 못했습니다. Google Play에서 퀼로라 앱을 검색해 주세요.');
});
