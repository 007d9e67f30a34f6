/*
 * Registers an election candidate in two ways: found by a search and completed with a symbol, or
 * typed in by hand with an office set on the map. Both go through the same form, and both come
 * back to it at the end to see that what was typed is still there. The world isn't reset between
 * the two tests.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { drawPhoto } from '../sandbox/pictures/photo.ts';
import { button, logIn, openWorld, talkFast } from './world.ts';

const world = openWorld();

test('a candidate is found by name, shows their symbol, and begins the promotion', async () => {
  const page = await world.phone({ prepare: talkFast });
  await logIn(page);
  await page.goto(`${world.url()}/ElectionList`);
  await button(page, '선거홍보 등록').click();
  const search = page.getByLabel('후보자 이름으로 검색');
  const ask = async (name: string) => {
    await search.fill(name);
    await button(page, '전송').click();
  };
  await ask('모르는이');
  await page.getByText('"모르는이" 후보자 정보를 찾지 못했습니다.').waitFor();
  // The name is picked out of a whole sentence: the search still finds 한누리 and fills in the party.
  await ask('이름: 한누리입니다');
  await page.locator('input[value="푸른내일당"]').waitFor();
  // Differs from the found 한누리, so the reload at the end shows that the typed name was kept.
  await page.getByLabel('후보자 이름', { exact: true }).fill('한누림');
  await button(page, '다음').click();

  await page.getByText('후보자 심볼을 먼저 등록해 주세요.').waitFor();
  await button(page, '후보자 심볼 업로드').click();
  const choosing = page.waitForEvent('filechooser');
  await button(page, '갤러리').click();
  const symbol = { name: 'symbol.jpg', mimeType: 'image/jpeg', buffer: drawPhoto(3, 640) };
  await (await choosing).setFiles(symbol);
  await page.getByText('후보자 등록 완료').waitFor();
  await page.waitForURL(/\/EventAdd1/);

  // A reload brings back what was entered.
  await page.goto(`${world.url()}/ElectionCandidateUpdate1`);
  await page.locator('input[value="한누림"]').waitFor();
});

test('a candidate whom no list knows, with an office that no map knows, gets on by typing', async () => {
  const page = await world.phone({ prepare: talkFast });
  await logIn(page);
  await page.goto(`${world.url()}/ElectionCandidateUpdate1`);
  await page.getByLabel('후보자 이름', { exact: true }).click();
  // Enter moves on to the next field, so the texts stand in the order of the fields: name, office,
  // party.
  for (const text of ['고운결', '전라남도 목포시 산정로 5, 3층', '새벽별당']) {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  }
  // Another candidate leaves nothing behind.
  await page.getByLabel('후보자 이름으로 검색').fill('한누리');
  await button(page, '전송').click();
  await button(page, '그대로 두기').click();
  // The search found another candidate, and keeping one's own entries must let nothing of theirs
  // in.
  assert.equal(await page.getByLabel('홈페이지 (선택)').inputValue(), '');
  await button(page, '다음').click();
  await button(page, '지도 열기').click();
  // Nobody's office moves to where the map happens to begin.
  await page
    .getByText(/^전라남도/)
    .last()
    .waitFor();
  await button(page, '이 위치로 설정').click();
  await button(page, '이곳이 맞아요').click();
  await page.getByText('후보자 심볼을 먼저 등록해 주세요.').waitFor();
  await page.goBack();
  // The way through the map leaves the typed address as it was, floor included.
  await page.locator('input[value="전라남도 목포시 산정로 5, 3층"]').waitFor();
});
