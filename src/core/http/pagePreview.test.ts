import { readPagePreview } from './pagePreview';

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
