import { getEventImageUri } from './getEventImageUri';

test('a picture that is only a number in the app has no address', () =>
  expect([' file:///a.jpg ', { url: 'https://a.example/b.jpg' }, { uri: '', asset: 7 }].map(getEventImageUri)).toEqual([
    'file:///a.jpg',
    'https://a.example/b.jpg',
    '',
  ]));
