import { runtime } from '@/platform/runtime';
import { loadPagePreview, readPagePreview } from './pagePreview';

const PAGE = 'https://bread.example/shop/';

test('a page is introduced by its own marks, wherever they stand and however they are quoted', () => {
  const html = `<html><head><title>홈</title>
    <meta content='소금빵 &amp; 커피 > 정자동' property="og:title">
    <META name=description content="매일 두 번&#44; 갓 구운 빵">
    <meta property="og:image" content=""><link rel="image_src" href="/photo.jpg">`;
  expect(readPagePreview(html, PAGE)).toEqual({
    title: '소금빵 & 커피 > 정자동',
    description: '매일 두 번, 갓 구운 빵',
    image: 'https://bread.example/photo.jpg',
  });
});

test('a page that says nothing still has a card', () => {
  expect(readPagePreview('<title> 정자동빵집 </title>', PAGE)).toEqual({
    title: '정자동빵집',
    description: '',
    image: '',
  });
  expect(readPagePreview('', PAGE).title).toBe('제목 없음');
});

test('an installed app asks for a page protected, which it could not load otherwise', async () => {
  const load = jest.fn(async () => ({ status: 404, ok: false, headers: new Map() }));
  globalThis.fetch = load as unknown as typeof fetch;
  runtime.native = true;
  await expect(loadPagePreview('http://www.bread.example/menu')).rejects.toThrow('page_unreadable');
  expect(load).toHaveBeenCalledWith('https://www.bread.example/menu', expect.anything());
});
