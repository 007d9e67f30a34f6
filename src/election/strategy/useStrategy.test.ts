import { act, renderHook, waitFor } from '@testing-library/react-native';
import { APIfetch } from '@/core/http/calls';
import { readForm, writeForm } from '@/eventForm/formFields';
import { typePledge } from '../copy/ownTexts';
import { useStrategy } from './useStrategy';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

test('whoever has made no pledge is given none, and the proposals tell the one that they write', async () => {
  jest.mocked(APIfetch).mockResolvedValue({ status: 200, data: {} } as never);
  writeForm({ businessName: '김이웃', isExceptProduct: false });
  const { result } = await renderHook(() => useStrategy({}));
  await waitFor(() => expect(result.current.isWorking).toBe(false));
  expect(readForm().originPrice).toBe('');

  await act(async () => {
    typePledge('소아과 야간 진료');
  });
  await act(async () => result.current.followPledge());
  await waitFor(() => expect(result.current.strategy?.coreStrategies[0]?.title).toBe('소아과 야간 진료'));
  expect(result.current.strategy?.abTestCopies[0]?.text).toMatch(/소아과 야간 진료/);
  expect(readForm().originPrice).toBe('소아과 야간 진료');
});
