/*
 * Walks through the sheet from the first question to the pushed event page. Navigation is replaced
 * by a mock, while the form, the card and openPreview are the real ones, so the title written to
 * the form has to reach both the card and the pushed previewData.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { writeForm } from '@/eventForm/formFields';
import { PreviewBottomModal } from './PreviewBottomModal';

const mockPush = jest.fn();
jest.mock('@/ui/navigation/useNavigation', () => ({
  // openPreview returns without pushing when isFocused is false, so the mock has to answer true.
  useNavigation: () => ({ push: mockPush, isFocused: () => true }),
}));

test('who is about to register may do so at once, or look at the card and the page behind it first', () => {
  writeForm({ title: '소금빵 반값' });
  const register = jest.fn();
  const dismiss = jest.fn();
  const sheet = { current: { present: jest.fn(), dismiss } };
  render(<PreviewBottomModal bottomSheetModalRef={sheet} onClickRegistButton={register} />);
  fireEvent.click(screen.getByText('아니요'));
  expect(register).toHaveBeenCalledTimes(1);

  // Registering left the question on screen, since the sheet changes its content only through this
  // button.
  fireEvent.click(screen.getByText('네!'));
  screen.getByText('소금빵 반값');
  fireEvent.click(screen.getByText('홍보 페이지 보기'));
  const previewData = expect.objectContaining({ title: '소금빵 반값' });
  expect(mockPush).toHaveBeenCalledWith('EventPage', expect.objectContaining({ preview: true, previewData }));
  expect(dismiss).toHaveBeenCalled();
});
