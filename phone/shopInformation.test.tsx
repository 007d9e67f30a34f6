import { chosenShopPlaceState } from '@/advertiser/storeLocation/useShopPlace';
import { advertiserAdressState, advertiserBusinessNameState } from '@/core/atoms/advertiser';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { cabinet } from '@/platform/documentPicker.memory';
import { disk } from '@/platform/files.memory';
import { navigationRef } from '@/ui/navigation/rootNavigation';
import { printCertificate } from '../sandbox/pictures/certificate.ts';
import { advertiserOf } from '../sandbox/records/advertisers.ts';
import { openApp, press, sandbox, sees, write } from './phone';

const ADVERTISER = '01010000003';

test('an advertiser moves the shop, and registers a company by its certificate', async () => {
  await openApp(ADVERTISER);
  await press('광고주 모드', 'tab');
  await press('가게 정보 보기 · 고치기');
  await press('수정');
  await write('상세 주소', '2층');
  await write('상호명 또는 광고 주체', '정자동 소금빵집');

  // An event is being registered for this shop, at a place of its own.
  writeAtom(advertiserBusinessNameState, '정자동빵집');
  writeAtom(advertiserAdressState, '등록 중인 이벤트의 주소');
  await press(/주소 찾기/);
  await sees(/위치/);
  const point = { latitude: 37.36, longitude: 127.11 };
  writeAtom(chosenShopPlaceState, { address: '경기도 성남시 분당구 정자로 5', point });
  navigationRef.goBack();
  await sees('경기도 성남시 분당구 정자로 5');
  await press('저장');
  // The events that run at the old address can wait.
  await sees(/^광고주 정보가 저장되었습니다\./);
  await press('나중에');
  expect(readAtom(advertiserBusinessNameState)).toBe('정자동 소금빵집');
  expect(readAtom(advertiserAdressState)).toBe('등록 중인 이벤트의 주소');
  expect(JSON.parse(advertiserOf(sandbox.db, 1003)?.shop ?? '{}')).toMatchObject({
    name: '정자동 소금빵집',
    adress: '경기도 성남시 분당구 정자로 5',
    detailAdress: '2층',
    coordinate: { latitude: 37.36, longitude: 127.11 },
  });

  cabinet.document = { uri: 'content://certificate' };
  disk.set('content://certificate', new Blob([printCertificate()]));
  await press('사업자등록증 PDF를 골라 주세요');
  await sees(/PDF에서 읽은 내용이에요/);
  await press('내용 확인했어요 · 이 회사에 저장');
  await sees('부산어묵 · 선택됨');
});
