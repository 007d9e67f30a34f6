import { fireEvent } from '@testing-library/react';
import { onBackButton } from './backButton.web';

const pressEscape = () => fireEvent.keyUp(document.body, { key: 'Escape' });

test('Escape asks the newest screen first, and leaves open dialogs to themselves', () => {
  const heard: string[] = [];
  const hear = (name: string, keeps: boolean) =>
    onBackButton(() => {
      heard.push(name);
      return keeps;
    });
  const stopList = hear('list', true);
  const stopForm = hear('form', true);
  pressEscape();
  stopForm();
  const stopHint = hear('hint', false);
  pressEscape();
  expect(heard).toEqual(['form', 'hint', 'list']);

  document.body.innerHTML = '<div aria-modal="true" role="dialog"></div>';
  pressEscape();
  expect(heard).toHaveLength(3);
  document.body.innerHTML = '<div aria-modal="true">still fading in</div>';
  pressEscape();
  expect(heard).toHaveLength(5);
  stopHint();
  stopList();
});
