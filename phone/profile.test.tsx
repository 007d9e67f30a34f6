import { chatRoomListState } from '@/core/atoms/chat';
import { idState, isPhotoState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { disk } from '@/platform/files.memory';
import { entries } from '@/platform/keyValue.memory';
import { studio } from '@/platform/pictureEncoder.memory';
import { gallery } from '@/platform/pictures.memory';
import { secrets } from '@/platform/secureStore.memory';
import { navigationRef } from '@/ui/navigation/rootNavigation';
import { memberByPhone } from '../sandbox/records/members.ts';
import { MEMBER, openApp, press, sandbox, sees, write } from './phone';

test('a member shows another face and name, and leaves nothing behind when they withdraw', async () => {
  await openApp();
  await press('설정', 'tab');
  await press('내 계정 정보 관리');
  await sees('이름: 김하늘');

  navigationRef.navigate('MyProfile' as never);
  await press('프로필 사진 변경');
  await press('프로필 사진 고르기');
  studio.measured = { width: 800, height: 800 };
  gallery.pictures = [{ uri: 'file:///photo.png', mimeType: 'image/png' }];
  disk.set('file:///cache/1.jpg', new Blob(['photo'], { type: 'image/jpeg' }));
  await press('앨범에서 사진 선택');
  await press('완료');
  await press('사용자명 수정');
  expect([gallery.opened.at(-1)?.options?.crop, readAtom(isPhotoState)]).toEqual([[1, 1], '1001']);
  await write('사용자명', '맑은하늘');
  await press('저장');
  await sees('맑은하늘');
  expect(memberByPhone(sandbox.db, MEMBER)).toMatchObject({ mb_nick: '맑은하늘', mb_photo: '1001' });

  await press('닫기');
  await press('회원탈퇴');
  await press('탈퇴하기');
  await sees('로그인');
  expect(memberByPhone(sandbox.db, MEMBER)).toBeUndefined();
  expect([readAtom(idState), readAtom(chatRoomListState), secrets.size]).toEqual(['', {}, 0]);
  expect([...entries.keys()].filter((key) => /friend|chat|login|profile/i.test(key))).toEqual([]);
});
