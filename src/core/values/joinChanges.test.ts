import { joinFields } from './joinChanges';

const DRAWN = { imageUri: 'drawn.png', imageDisclosure: 'AI 생성 예시 이미지' };
const OWN: Partial<typeof DRAWN> = { imageUri: 'own.jpg' };

test('what was taken away here stays away, and what came elsewhere is there', () => {
  const known = { name: '국밥', ...DRAWN };
  expect(joinFields<object>({ name: '국밥', ...OWN }, known, { ...known, name: '돼지국밥', origin: '국산' })).toEqual({
    ...{ name: '돼지국밥', origin: '국산' },
    imageUri: 'own.jpg',
  });
});

test('fields that are only true of each other come from one side, with what that side lacks', () => {
  const together = [['imageUri', 'imageDisclosure']];
  expect(joinFields<object>(OWN, { imageUri: 'old.jpg' }, DRAWN, together)).toStrictEqual(OWN);
  expect(joinFields<object>({ imageUri: 'old.jpg' }, { imageUri: 'old.jpg' }, DRAWN, together)).toEqual(DRAWN);
});
