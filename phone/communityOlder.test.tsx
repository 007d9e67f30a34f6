/*
 * Signs in on the older interface and checks the number of results after each change of filter.
 * The region gives 11, members of parliament 2, the whole country 3, all kinds 99, and a search
 * word 1.
 */
import { installedConfig } from '@/platform/installedConfig';
import { DEMO_PASSWORD } from '../sandbox/records/members.ts';
import { MEMBER, press, sees, startApp, write } from './phone';

test('in the older interface a member looks for news and for candidates, around them and across the country', async () => {
  // This has to be set before the app starts. The spread keeps the other settings as they are.
  installedConfig.extra = { ...installedConfig.extra, UI_RENEWAL_V1: false };
  await startApp();
  await write('휴대폰 번호', MEMBER);
  await write('비밀번호', DEMO_PASSWORD);
  await press('로그인');
  await press(/지역 변경$/);
  await press('정자동 소식 보기');
  await sees('11건의 검색결과');
  await press('선거 홍보', 'tab');
  await sees('도가람');
  await press('광역단체장 3명', 'tab');
  await sees('차하람');
  await press('지역 소식', 'tab');
  await press('국회의원', 'tab');
  await sees('2건의 검색결과');
  await press('전국', 'tab');
  await sees('3건의 검색결과');
  await press('전체', 'tab');
  await sees('99건의 검색결과');
  await write('지역 소식을 검색해 보세요', '단편소설집');
  await sees('1건의 검색결과');
  await press(/^수요일 저녁, 함께 읽는 모임/);
  await sees('이달의 책은 단편소설집');
});
