import { failureReason } from './failureReason';
import { NoAnswerError } from './request';

test('a failure is told by what its feature knows of it, then by what every call can fail with', () => {
  const known = { KIOSK_FULL: '주문판이 가득 찼어요' };
  const failures = [
    new Error('KIOSK_FULL'),
    'KIOSK_FULL',
    new Error('KIOSK_LOGIN_REQUIRED'),
    new NoAnswerError('network', null),
    new Error('SOMETHING_ELSE'),
  ];
  expect(failures.map((failure) => failureReason(failure, known))).toEqual([
    '주문판이 가득 찼어요',
    '주문판이 가득 찼어요',
    '로그인이 필요합니다',
    '인터넷 연결을 확인한 뒤 다시 시도해 주세요',
    '잠시 후 다시 시도해 주세요',
  ]);
});
