import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { MerchantOperationsPanel } from './MerchantOperationsPanel';
import type { MerchantOperationRecord, MerchantOperationsAdapter } from './operations';

const noInsets = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };
const order: MerchantOperationRecord = { id: '1', type: 'order', status: 'pending', reference: 'A-1', itemCount: 0 };

const isDisabled = (name: string) => screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true';
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const counts = () => screen.getAllByRole('tab').map((tab) => tab.textContent?.replace(/[^\d—]/g, ''));

function open(adapter?: MerchantOperationsAdapter) {
  const onClose = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={noInsets}>
      <MerchantOperationsPanel visible adapter={adapter} onClose={onClose} />
    </SafeAreaProvider>,
  );
  return onClose;
}

test('a board without a source, or whose source fails, never looks like a shop without orders', async () => {
  open();
  screen.getByText(/관리 서버 연결이 필요합니다/);
  expect(counts()).toEqual(['—', '—', '—']);
  expect(isDisabled('기록 새로고침')).toBe(true);
  expect(screen.queryByText('선택한 조건의 기록이 없습니다.')).toBeNull();
});

test('a failed read can be tried again', async () => {
  const list = jest.fn().mockRejectedValueOnce(new Error('offline'));
  open({ list: list.mockResolvedValue({ ownerVerified: true, records: [order] }) });
  await screen.findByText('기록 조회에 실패했어요. 0건으로 표시하지 않습니다.');
  expect(counts()).toEqual(['—', '—', '—']);
  press('기록 새로고침');
  await screen.findByText('A-1');
  expect(counts()).toEqual(['1', '0', '0']);
});

test('while a change is on its way the board stays open, and a refused one changes nothing', async () => {
  let answer = (_answer: object) => {};
  const updateAndReadback = () => new Promise<object>((resolve) => (answer = resolve));
  const onClose = open({ list: () => ({ ownerVerified: true, records: [order] }), updateAndReadback });
  fireEvent.click(await screen.findByText('A-1'));
  press('접수 확인');
  expect(isDisabled('변경 확인 중…')).toBe(true);
  press('관리 화면 닫기');
  expect(onClose).not.toHaveBeenCalled();

  answer({ ownerVerified: true, record: { ...order, status: 'accepted' } });
  await screen.findByText(/변경 확인에 실패했어요/);
  press('접수 확인');
  answer({ ownerVerified: true, readbackVerified: true, record: { ...order, status: 'accepted' } });
  await screen.findByRole('button', { name: '준비 시작' });
  press('관리 화면 닫기');
  expect(onClose).toHaveBeenCalled();
});
