import { reviewTextsOf } from './reviewTexts';

test.each(['event', 'step', 'shop'] as const)('a menu for %s names the button that stands below it', (purpose) => {
  const source = { kind: 'photos' as const, imageUris: ['a.jpg'], sourceType: 'camera' };
  const { text, made, next } = reviewTextsOf({ runKey: 'run', source, purpose, isAddition: false }, false);
  const name = next.startsWith('승인') ? '승인 버튼' : `‘${next}’`;
  expect(text).toContain(`맨 아래 ${name}만`);
  expect(made).toContain(`마지막 ${name}을`);
});
