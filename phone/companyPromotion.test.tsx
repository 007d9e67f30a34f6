/*
 * Takes a half-finished promotion from its third step through to the application. The test
 * prepares the firm's pictures and its advertiser record first, confirms each step on screen, and
 * finally looks at what waits on the server.
 */
import { act } from '@testing-library/react-native';
import { API_URL } from '@/core/config/services';
import { disk } from '@/platform/files.memory';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { registerAdvertiser } from '../sandbox/records/advertisers.ts';
import { waitingEvents } from '../sandbox/records/events.ts';
import { openApp, press, runClock, sandbox, scrollToEnd, sees } from './phone';

test('the computer firm’s owner recovers its promotion, has its pictures made and applies', async () => {
  // Ten pictures, 0 to 9, stand under the server's addresses; the page further down counts ten.
  for (let number = 0; number < 10; number += 1) {
    disk.set(`${API_URL}/uploads/company/${number}.png`, new Blob([`${number}`], { type: 'image/png' }));
  }
  // Member 1003 is the one who signs in on the next line, so the record must exist by then.
  registerAdvertiser(sandbox.db, 1003, { homepageUrl: 'https://pc.quillora.example' });
  await openApp('01010000003');
  await act(async () => void navigateRoot('MyRewardMarketList'));
  await press('DI zav · 이벤트 3단계 복구');
  await sees('내용만 확인해 주세요');
  await sees(/^전체 메뉴 25개 · 대표 제품/);
  await press(/내용을 확인했어요/, 'checkbox');
  await press('사진 준비하기');
  await sees('전체 사진 · 10장');
  await press(/사진이 맞아요/, 'checkbox');
  await press('다음 · 기간 설정');
  await press('7일 기간 선택');
  await press('다음 · 운영 시간');
  await press('09–18시');
  await press('다음 · 7단계');
  await press(/내용이 맞아요/, 'checkbox');
  await press('다음 · 8단계');
  await press(/내용이 맞아요/, 'checkbox');
  await press('다음 · 9단계');
  await press('이 카드가 마음에 들어요');
  await press('상세 미리보기 확인하기');
  await scrollToEnd();
  runClock(3);
  // The reward is pressed after the page has been scrolled to its end and the clock has run.
  await press(/\+40P/);
  await press(/집에서 상담하고, 맞춤 PC 받다$/);
  await press('미리보기 완료');
  await press('등록 신청하기');
  await sees('전체 메뉴 25개');
  await press('이벤트 등록 신청');
  await press(/등록을 신청해요/, 'checkbox');
  // The same label as four presses earlier, but now behind the checkbox of the final confirmation.
  await press('등록 신청하기');
  await sees('신청이 접수되었습니다.');
  // An array here also fixes the length, so exactly one event may be waiting.
  expect(waitingEvents(sandbox.db)).toMatchObject([
    { title: '집에서 상담하고, 맞춤 PC 받다', category: 'it', locationShowRange: 'nationwide', rewardType: 'quiz' },
  ]);
});
