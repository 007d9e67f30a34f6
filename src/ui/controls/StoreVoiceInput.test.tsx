/*
 * Puts a made-up recognizer in the microphone's place and follows a member who picks a text, turns
 * the texts down, is refused or leaves the page.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { microphone } from '@/platform/microphone';
import { StoreVoiceInput } from './StoreVoiceInput';

const onApply = jest.fn();
const stop = jest.fn();
const say = (heard: Promise<string[]>) => {
  // This must be set before rendering, because the component draws nothing while `recognize` is
  // null.
  microphone.recognize = () => ({ heard, stop });
  return render(<StoreVoiceInput label="전할 말" example="주말 할인" onApply={onApply} />);
};
/**
 * Waits for the button, since the heard texts appear only after the promise has settled.
 */
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

afterEach(() => {
  microphone.recognize = null;
  jest.clearAllMocks();
});

test('only what the member picks among the heard texts is taken', async () => {
  say(Promise.resolve(['반값이야', '반갑이야']));
  await press('전할 말 음성 입력');
  await press('이 결과 사용 안 하기');
  expect(onApply).not.toHaveBeenCalled();
  await press('전할 말 음성 입력');
  await press('반값이야');
  expect(onApply).toHaveBeenCalledWith('반값이야');
  expect(screen.queryByText('반갑이야')).toBeNull();
});

test('a refused microphone is told, and a closed page listens no more', async () => {
  const { unmount } = say(Promise.reject(new Error('not-allowed')));
  await press('전할 말 음성 입력');
  await screen.findByText(/인식하지 못했어요/);
  unmount();
  expect(stop).not.toHaveBeenCalled();
  // A promise that never settles keeps the turn open, so closing the page has something to stop.
  const listening = say(new Promise(() => {}));
  await press('전할 말 음성 입력');
  listening.unmount();
  expect(stop).toHaveBeenCalledTimes(1);
});
