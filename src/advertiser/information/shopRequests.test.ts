/*
 * Runs loadShop and saveShop against a faked fetch and storage in memory. Before each test, member
 * 7 is logged in, the phone holds the old shop and no path has an answer, so a load falls back on
 * the phone until the test fills `answers`. Tests therefore depend on when they set an answer:
 * before loadShop it shapes the known shop, after it just the save and the reload that follows.
 */
import { loadAdvertiserProfile, saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { readShopFields, writeShopFields } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import type { Shop } from './shopInformation';
import { loadShop, saveShop } from './shopRequests';

const ME = 7;
const OLD = { businessName: '옛날빵집', address: '정자일로 140', lastSource: 'user_confirm' };

/** What each path answers; without one the connection is lost. */
let answers: Record<string, { status: number; body: unknown }>;
// Paths are matched by the end of the address. The body is always turned into JSON, so a plain
// string arrives as a quoted one.
globalThis.fetch = (async (url: string) => {
  const answer = Object.entries(answers).find(([path]) => url.endsWith(path))?.[1];
  // A rejected fetch is what a lost connection looks like to its caller.
  if (!answer) throw new TypeError('Failed to fetch');
  return { status: answer.status, headers: new Headers(), text: async () => JSON.stringify(answer.body) };
}) as unknown as typeof fetch;

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
  writeAtom(idState, ME);
  writeAtom(tokenState, 'token');
  answers = {};
  await saveAdvertiserProfile(OLD, { userId: ME });
});

/**
 * `more` can replace the name or address but not updatedAt, which is spread after it.
 */
const renamed = (updatedAt: number, more = {}) => ({
  status: 200,
  body: { name: '새빵집', adress: '정자일로 140', ...more, updatedAt: new Date(updatedAt).toISOString() },
});
const nameOnPhone = async () => (await loadAdvertiserProfile(ME))?.businessName;

test('a change made while only the phone’s copy is known doesn’t bring its old name back', async () => {
  const known = (await loadShop(ME)) as Shop;
  expect(known).toMatchObject({ source: 'phone', current: { businessName: '옛날빵집' } });
  // The server has had the new name all along. The save sends just the detail address, so the
  // reload has to bring the name, which then replaces the phone's.
  const loadAdvertiserInfo = renamed(Date.now(), { detailAdress: '2층' });
  answers = { editAdvertiserInfo: { status: 200, body: {} }, loadAdvertiserInfo };
  const changed = { ...known, current: { ...known.current, detailAdress: '2층' } };
  await expect(saveShop(ME, changed)).resolves.toMatchObject({ source: 'server', current: { businessName: '새빵집' } });
  expect(await nameOnPhone()).toBe('새빵집');
});

test('a change that the server accepts and doesn’t keep isn’t told as saved', async () => {
  // The reload keeps answering '새빵집', the name from before the change to '더새빵집', and that is how
  // saveShop notices.
  answers = { editAdvertiserInfo: { status: 200, body: {} }, loadAdvertiserInfo: renamed(Date.now()) };
  const known = (await loadShop(ME)) as Shop;
  const changed = { ...known, current: { ...known.current, businessName: '더새빵집' } };
  await expect(saveShop(ME, changed)).resolves.toMatch('저장되지 않았습니다.');
});

test('pages that a server never speaks of are saved all the same', async () => {
  // This record has no page fields, so the reload can't confirm them and saveShop fills them in
  // from what was sent.
  answers = { editAdvertiserInfo: { status: 200, body: {} }, loadAdvertiserInfo: renamed(Date.now()) };
  const known = (await loadShop(ME)) as Shop;
  const pages = { homepageUrl: 'https://bread.example', youtubeUrl2: '@bread' };
  const changed = { ...known, current: { ...known.current, ...pages } };
  await expect(saveShop(ME, changed)).resolves.toMatchObject({ saved: pages, current: pages });
});

test('an event that is being written follows its shop, but for what its advertiser has written otherwise', async () => {
  // Loaded before any answer is set, so its saved name is the phone's '옛날빵집', which the form below
  // has to match in order to follow.
  const known = (await loadShop(ME)) as Shop;
  answers = { editAdvertiserInfo: { status: 200, body: {} }, loadAdvertiserInfo: renamed(Date.now()) };
  const save = () => saveShop(ME, { ...known, current: { ...known.current, businessName: '새빵집' } });
  // The detail address differs from the saved one, so it counts as the advertiser's own and stays
  // while the name follows.
  writeShopFields({ businessName: '옛날빵집', adress: '정자일로 140', detailAdress: '2층' });
  await save();
  expect(readShopFields()).toMatchObject({ businessName: '새빵집', adress: '정자일로 140', detailAdress: '2층' });
  // A form with another name is about another shop, and none of its fields are touched.
  writeShopFields({ businessName: '다른 가게' });
  await save();
  expect(readShopFields().businessName).toBe('다른 가게');
});

test('the phone’s copy follows a newer record of the server, and stays when it is the newer one', async () => {
  // A minute older than the copy saved before the test, then a minute newer: updatedAt must exceed
  // the phone's savedAt for the copy to be replaced.
  answers.loadAdvertiserInfo = renamed(Date.now() - 60_000);
  await loadShop(ME);
  expect(await nameOnPhone()).toBe('옛날빵집');
  answers.loadAdvertiserInfo = renamed(Date.now() + 60_000);
  await loadShop(ME);
  expect(await nameOnPhone()).toBe('새빵집');
});

test('an answer that says nothing isn’t taken for a member without a shop', async () => {
  // With the phone's copy still there, it would stand in and a shop would come back instead of a
  // reason.
  entries.clear();
  for (const body of [{}, { ok: true }, { name: null, adress: null }, 'maintenance']) {
    answers.loadAdvertiserInfo = { status: 200, body };
    await expect(loadShop(ME)).resolves.toMatchObject({ why: 'unread' });
  }
  answers.loadAdvertiserInfo = { status: 404, body: { ok: false } };
  await expect(loadShop(ME)).resolves.toMatchObject({ why: 'unregistered' });
});
