/*
 * Feeds canned reader answers through ideaOfPhoto, with the upload mocked and the photo held in
 * memory.
 */
import { APIfetchMedia } from '@/core/http/upload';
import { disk } from '@/platform/files.memory';
import { ideaOfPhoto } from './ideaOfPhoto';

jest.mock('@/core/http/upload');
jest.mock('@/menu/menuPhotos', () => ({ sha256ImageUri: async () => 'digest' }));

// Without raw text, the tag is joined from name and price; two dishes, none, or a failed reading
// all give an empty idea.
test.each([
  ['소금빵 3,000원 오늘만 20% 할인', { ok: true, rawText: '소금빵 3,000원\n오늘만 20% 할인' }],
  ['소금빵 3,000원', { ok: true, menuItems: [{ name: '소금빵', price: 3000 }] }],
  ['', { ok: true, rawText: '김밥 3,500\n라면 4,000' }],
  ['', { ok: true, rawText: '어서 오세요' }],
  ['', { ok: false, code: 'BUSY' }],
])('an event is made of "%s" where the photo’s reader answers %j', async (idea, data) => {
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  disk.set('tag.jpg', new Blob(['photo']));
  jest.mocked(APIfetchMedia).mockResolvedValue({ ok: true, status: 200, data } as never);
  expect(await ideaOfPhoto('tag.jpg')).toBe(idea);
});
