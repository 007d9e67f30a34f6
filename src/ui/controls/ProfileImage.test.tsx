/*
 * Checks that a photo which fails to load is replaced only while its own address is asked for.
 */
import { fireEvent, render } from '@testing-library/react';
import { ProfileImage } from './ProfileImage';

test('a photo that is gone shows the built-in picture, and the next friend in the row their own photo', () => {
  const { container, rerender } = render(<ProfileImage imageUri="minsu" isNullPhoto={false} />);
  const photo = () => container.querySelector('img');
  expect(photo()?.src).toMatch(/minsu_thumb$/);

  fireEvent.error(photo() as HTMLImageElement);
  expect(photo()).toBeNull();

  // Rerendering keeps the component's state: the failed address is still remembered, but it no
  // longer equals the new one.
  rerender(<ProfileImage imageUri="jiyoung" isNullPhoto={false} />);
  expect(photo()?.src).toMatch(/jiyoung_thumb$/);

  rerender(<ProfileImage imageUri="" isNullPhoto={false} />);
  expect(photo()).toBeNull();
});
