/*
 * Runs downloadImage against a faked fetch and an album in memory, then looks at what was kept and
 * what the member was told.
 */
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState, toastState } from '@/core/notice';
import { album } from '@/platform/photoAlbum.memory';
import { downloadImage } from './savePhoto';

/**
 * The length is only what the header announces; the body is one byte in each case. Announcing 2
 * therefore plays a connection that broke off.
 */
const answerWith = (status: number, type: string, length = 1) => {
  const answer = {
    ok: status === 200,
    headers: new Headers({ 'content-type': type, 'content-length': String(length) }),
    arrayBuffer: async () => new ArrayBuffer(1),
  };
  globalThis.fetch = jest.fn(async () => answer as Response);
};

beforeEach(() => {
  // The album and the atoms are shared by all tests here, so leftovers would show up in the next
  // one.
  album.names = [];
  album.allowed = true;
  writeAtom(noticesState, []);
  writeAtom(toastState, null);
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

test('a photo is kept under the ending of its kind', async () => {
  answerWith(200, 'image/png; charset=binary');
  await downloadImage('key1001');
  expect(album.names).toEqual([expect.stringMatching(/^\d+\.png$/)]);
  expect(readAtom(toastState)?.text).toBe('사진 다운로드 완료');
});

test.each([
  ['a page in the place of the photo', 200, 'text/html', true, '사진을 저장하지 못했어요'],
  ['a photo that is no longer there', 404, 'image/png', true, '사진을 저장하지 못했어요'],
  ['a member who refuses', 200, 'image/png', false, '파일 및 미디어 권한 거부됨'],
  ['a photo that breaks off', 200, 'image/png', true, '사진을 저장하지 못했어요', 2],
])('nothing is kept of %s, and the member is told', async (_, status, type, allowed, title, length = 1) => {
  answerWith(status, type, length);
  album.allowed = allowed;
  // Not awaited: one timer turn lets the pending promises run before the notice is read.
  void downloadImage('key1001');
  await new Promise((resolve) => setTimeout(resolve));
  expect([album.names, readAtom(noticesState)[0]?.title]).toEqual([[], title]);
});
