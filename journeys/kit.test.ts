/*
 * Exercises the gallery of controls in a browser, as a member would: by pressing, typing, dragging
 * and reading what appears. Each test asks `show` for a page under the name of one set of
 * controls, and the width tests then swap further sets into that same page through `showControls`.
 * One world stands behind all of them; some tests tell it beforehand what to answer and later read
 * the calls it received. Where a control depends on time, the test installs the page's clock and
 * moves it on itself instead of waiting.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { findFaults } from './kit/faults.ts';
import { openKit } from './kit/openKit.ts';
import { openWorld, restFinger } from './world.ts';

const world = openWorld();
const show = openKit(world);

/**
 * Measured just as they appear, with nothing pressed. The gallery looks each name up in its table,
 * where an unknown one renders an empty page.
 */
const STILL = [
  'buttons',
  'form',
  'ownCard',
  'news',
  'people',
  'settings',
  'workflow',
  'lock',
  'lostPin',
  'policy',
  'town',
  'ways',
  'visits',
  'ownEvents',
  'fields',
  'kioskMenu',
  'returningAdvertiser',
  'partyLogos',
  'dishes',
  'industry',
  'packages',
  'busy',
  'splash',
  'neighbours',
  'account',
];
/** Cards of lists, on which long names end in an ellipsis. */
const LISTED = ['events', 'candidates', 'eventRow'];
/**
 * Here the text to measure stands in a dialog, which a press has to open first. The press names no
 * button, and Playwright refuses an ambiguous one, so such a page may show a single button while
 * its dialog is closed.
 */
const ASKED = ['tell', 'confirm', 'wordy', 'menu', 'sheet', 'title', 'foundPhotos', 'noPhotos', 'madePictures'];

// One test for each width, and within it one page for all names, so a set must leave nothing open
// for the next.
for (const width of [360, 390, 768, 1280]) {
  test(`${width} wide, no text is cut and every button is large enough for a thumb`, async () => {
    const page = await show('buttons', { viewport: { width, height: 800 } });
    // `showControls` is assigned before the gallery is registered, so once a button is visible it
    // can be called.
    await page.getByRole('button').first().waitFor();
    for (const name of [...STILL, ...LISTED, ...ASKED]) {
      // The inner function runs in the page and can't reach this loop's variable, which is why the
      // name is handed over as an argument.
      await page.evaluate((name) => globalThis.showControls(name), name);
      const dialog = page.getByRole('dialog');
      if (ASKED.includes(name)) {
        await page.getByRole('button').click();
        await dialog.waitFor();
      }
      // Playwright sends the function to the page as source text, so `findFaults` may use nothing
      // from outside its own body.
      const faults = await page.evaluate(findFaults);
      // Taken before the assertion, so that a set that fails has its picture too, such as
      // `form-360.png`.
      await page.screenshot({ path: `build/kit/${name}-${width}.png` });
      // A set in `LISTED` may shorten its text, but cut text and small buttons count there as
      // well. In the other sets an ellipsis is a fault like the rest.
      const isFault = (fault: string) => !LISTED.includes(name) || !fault.startsWith('shortened');
      assert.deepEqual(faults.filter(isFault), [], name);
      if (ASKED.includes(name)) {
        // The dialog must be gone before the next name: `findFaults` measures only the dialog as
        // long as there is one, and would pass over the new controls.
        await page.keyboard.press('Escape');
        await dialog.waitFor({ state: 'detached' });
      }
    }
  });
}

test('a dialog answers with the pressed button, and gives the keyboard back', async () => {
  let page = await show('menu');
  let asker = page.getByRole('button', { name: '묻기' });
  await asker.press('Enter');
  await page.getByRole('button', { name: '구글맵' }).click();
  await page.getByText('답: 2', { exact: true }).waitFor();
  // Pressing Enter had put the focus on this button. Once the dialog has closed it must be back
  // there, or a member at the keyboard would lose their place.
  assert.equal(await asker.evaluate((button) => button === document.activeElement), true);

  await asker.press('Enter');
  await page.getByRole('dialog').waitFor();
  // Leaving without a choice answers -1, which can't be mistaken for the place of a button.
  await page.keyboard.press('Escape');
  await page.getByText('답: -1', { exact: true }).waitFor();

  page = await show('confirm');
  await page.clock.install();
  // A locator belongs to the page it was made from, so the new page needs its own.
  asker = page.getByRole('button', { name: '묻기' });
  await asker.click();
  await page.getByRole('button', { name: '삭제' }).click();
  await page.getByText('답: true', { exact: true }).waitFor();
  await asker.click();
  // Sooner it would be the second half of a double tap on the button.
  await page.clock.runFor(400);
  // The corner lies beside the dialog, and a press there answers like a refusal: false.
  await page.mouse.click(5, 5);
  await page.getByText('답: false', { exact: true }).waitFor();
});

test('a sheet shows its toasts, and leaves when the member presses beside it or pulls it down', async () => {
  const page = await show('sheet');
  await page.clock.install();
  const choice = page.getByRole('button', { name: '최신순' });
  const open = async () => {
    await page.getByRole('button', { name: '정렬' }).click();
    // It comes up by the page's clock, and on a busy machine it only seems to rest between two steps.
    await page.clock.runFor(400);
  };

  await open();
  await choice.click();
  await page.getByText('최신순으로 정렬했어요.').waitFor();
  await page.mouse.click(100, 100);
  await choice.waitFor({ state: 'detached' });

  await open();
  const top = (await page.getByRole('button', { name: '가까운 순' }).boundingBox())?.y ?? 0;
  // Takes hold 14 pixels above the first choice, so that the drag doesn't begin on a button, and
  // pulls down 114 pixels in five moves.
  await page.mouse.move(195, top - 14);
  await page.mouse.down();
  await page.mouse.move(195, top + 100, { steps: 5 });
  await page.mouse.up();
  await choice.waitFor({ state: 'detached' });
});

test('the screen lock opens for its PIN only', async () => {
  const page = await show('lock');
  const type = async (digits: string) => {
    // The digits are awaited one by one to keep their order, and the name must match exactly
    // because Playwright otherwise accepts a part of it.
    for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click();
  };
  await type('4321');
  await page.getByText('비밀번호가 일치하지 않습니다.').waitFor();
  // 1 and 9 are typed, the 9 is taken back, and 234 completes 1234. This opens only if the delete
  // key removes one digit and the wrong entry before it left none behind.
  await type('19');
  await page.getByRole('button', { name: '지우기' }).click();
  await type('234');
  await page.getByText('열렸어요').waitFor();
});

test('whoever tries one PIN after the other has to wait, also with the right one', async () => {
  const page = await show('lock');
  await page.clock.install();
  const type = async (digits: string) => {
    for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).click();
    // Lets the page's timers finish with one entry before the next begins.
    await page.clock.runFor(300);
  };
  for (let tries = 0; tries < 5; tries += 1) await type('4321');
  await page.getByText(/30초 뒤에 다시 입력해 주세요/).waitFor();
  // The right PIN comes during the wait and must have no effect: the lock still counts down
  // afterwards, and opens only when the PIN is typed again.
  await type('1234');
  await page.clock.runFor(15_000);
  // More than 15 of the 30 seconds have passed, so fewer than 15 remain while the message says 20.
  // It goes down in coarser steps than single seconds.
  await page.getByText(/20초 뒤에 다시 입력해 주세요/).waitFor();
  // 15 and 16 seconds together pass the 30, so the wait is over and the message about the wrong
  // PIN returns.
  await page.clock.runFor(16_000);
  await page.getByText('비밀번호가 일치하지 않습니다.').waitFor();
  await type('1234');
  await page.getByText('열렸어요').waitFor();
});

test('a lock whose PIN is lost asks for a login instead of trapping the member', async () => {
  const page = await show('lostPin');
  await page.getByRole('button', { name: '다시 로그인' }).click();
  await page.getByText('로그인으로 갔어요').waitFor();
});

test('a switch turns once, by itself or by its row', async () => {
  const page = await show('settings');
  const notices = page.getByRole('switch', { name: '알림 받기' });
  // The switch starts on. If one press reached both the switch and its row, it would turn twice
  // and end where it began, which the two checks would notice.
  await notices.click();
  assert.equal(await notices.isChecked(), false);
  await page.getByText('알림 받기').click();
  assert.equal(await notices.isChecked(), true);
});

test('a map tells the member’s moves from its own, and leads back to where they are', async () => {
  const page = await show('town');
  await page.getByText('지도 준비됨').waitFor();
  await page.getByRole('button', { name: '이벤트' }).click();
  await page.getByText('이벤트', { exact: true }).waitFor();

  await page.mouse.move(195, 250);
  await page.mouse.down();
  // Pulling the map 80 pixels to the left moves its centre east, while latitude and zoom stay as
  // they were.
  await page.mouse.move(115, 250, { steps: 5 });
  await restFinger(page);
  await page.mouse.up();
  await page.getByText(/^회원 37.366 127.11[12] 15.0$/).waitFor();
  // The wheel zooms in by less than one level. The longitude is left open in the pattern because
  // it may shift along with the zoom.
  await page.mouse.wheel(0, -200);
  await page.getByText(/^회원 37.366 127.1\d+ 15.[1-9]$/).waitFor();

  // Moves that a button causes are reported with 화면, those of the member's hand with 회원.
  await page.getByRole('button', { name: '전국 보기' }).click();
  await page.getByText('화면 36.500 127.500 7.0').waitFor();
  await page.getByRole('button', { name: '내 위치로 이동' }).click();
  await page.getByText('화면 37.366 127.109 17.0').waitFor();
});

test('the way to a shop opens on a map page, or its address is copied', async () => {
  const page = await show('ways');
  const asked: string[] = [];
  // Set on the context rather than the page, because the maps open in pages of their own. Every
  // https request gets an empty answer, so no map service is reached, and its decoded address is
  // kept for comparison.
  await page.context().route(/^https:/, (route) => {
    asked.push(decodeURIComponent(route.request().url()));
    return route.fulfill({ body: '' });
  });
  const opened = () => page.context().waitForEvent('page');
  // The wait has to begin before the press, as the new page could otherwise open before anyone
  // listens.
  await Promise.all([opened(), page.getByRole('button', { name: '장소 지도보기' }).click()]);
  for (const map of ['카카오맵', '구글맵']) {
    await page.getByRole('button', { name: '길찾기' }).click();
    await Promise.all([opened(), page.getByRole('button', { name: map }).click()]);
  }
  // The order is that of the presses, and a further https request would fail the comparison. Naver
  // gets the longitude first, the other two the latitude.
  assert.deepEqual(asked, [
    'https://map.naver.com/v5/directions/-/-/127.1086,37.3661,정자동빵집,PLACE_POI?c=15,0,0,0,dh',
    'https://map.kakao.com/link/to/,37.3661,127.1086',
    'https://www.google.com/maps/dir/?api=1&destination=37.3661,127.1086',
  ]);

  await page.getByRole('button', { name: '길찾기' }).click();
  await page.getByRole('button', { name: '주소 복사' }).click();
  // Asks repeatedly, since the copy may be finished only after the press has returned.
  await page.waitForFunction(async () => (await navigator.clipboard.readText()) === '성남시 정자일로 140');
});

test('a card fills what its owner left blank, and counts once they confirm it', async () => {
  const page = await show('ownCard');
  const field = (label: string) => page.getByLabel(`명함 ${label}`, { exact: true });
  // Typed before the card is read. The name must survive the reading, while phone number and
  // company, still blank, are filled from the card.
  await field('이름').fill('서하늘');
  const chosen = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '갤러리에서 선택' }).click();
  const card = await fetch(`${world.url()}/sample-cards/company`);
  const buffer = Buffer.from(await card.arrayBuffer());
  await (await chosen).setFiles({ name: 'card.svg', mimeType: 'image/svg+xml', buffer });
  await page.getByRole('button', { name: '명함 인식 실행' }).click();
  await page.getByText('인식 완료').waitFor();
  const values = await Promise.all(['이름', '휴대전화', '회사명'].map((label) => field(label).inputValue()));
  assert.deepEqual(values, ['서하늘', '010-1000-0001', '(주)한빛커피']);
  await page.screenshot({ path: 'build/kit/ownCard-read.png' });
  await page.getByRole('button', { name: /확정/ }).click();
  await page.getByText('서하늘 · 010-1000-0001 · jian@hanbitcoffee.kr · (주)한빛커피').waitFor();

  await world.answer('auth/business-card-ocr', { status: 422, body: { ok: false, code: 'OCR_NO_TEXT' } });
  await page.getByRole('button', { name: '명함 인식 실행' }).click();
  await page.getByText('읽을 수 있는 글자를 찾지 못했습니다. 사진과 기존 입력은 보존했습니다.').waitFor();
});

test('a title is suggested, chosen and taken over, and a silent server leaves the sheet usable', async () => {
  const page = await show('title');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('추천받기').click();
  // The first request gets no answer. The sheet has to report that and still take the second
  // request, which is answered with two titles.
  await world.answer('recommendTitleFromGPT', { drop: 'before' });
  await button('추천').click();
  await page.getByText('응답 시간이 초과했거나 네트워크 오류가 발생했습니다.').waitFor();
  await button('확인').click();

  await world.answer('recommendTitleFromGPT', {
    status: 200,
    body: { recommendTitle: ['소금빵 반값', '소금빵 하나 더'] },
  });
  await page.getByLabel('키워드').fill('빵');
  await button('추천').click();
  await page.getByRole('radio', { name: '소금빵 하나 더' }).click();
  await button('적용하기').click();
  await page.getByTestId('field').getByText('소금빵 하나 더').waitFor();
  // The sheet was opened with 소금빵 as its keyword; the last call must carry what was typed over it.
  assert.equal((await world.calls('recommendTitleFromGPT')).at(-1)?.body.keyword, '빵');
});

test('an owner takes one of the photos that were found, but none that can’t be loaded', async () => {
  const page = await show('foundPhotos');
  // Must be in place before the sheet opens and asks for its photos. It stops the one that is
  // second in the list.
  await page.route('**/uploads/dishes/*shot=1', (photo) => photo.abort());
  await page.getByRole('button', { name: '사진 찾기' }).click();
  const photo = (place: number) => page.getByRole('radio', { name: `김치찌개 사진 ${place}` });
  const use = page.getByRole('button', { name: '이 사진 사용하기' });
  await page.getByText('불러오지 못한 사진').waitFor();
  assert.equal(await photo(2).isDisabled(), true);
  await photo(1).click();
  await use.waitFor();
  // Pressing the chosen photo again takes the choice back, and the button to use it disappears.
  await photo(1).click();
  await use.waitFor({ state: 'detached' });
  await photo(3).click();
  await use.click();
  await page.getByText('답: pixabay').waitFor();

  await page.getByRole('button', { name: '사진 찾기' }).click();
  await page.getByRole('button', { name: '📷 직접 촬영' }).click();
  await page.getByText('답: camera').waitFor();
});

test('a photograph that can’t be loaded gives way to a drawn plate', async () => {
  const page = await show('dishes', { viewport: { width: 1280, height: 1600 } });
  const photographs = page.locator('img[src*="uploads/dishes"]');
  await photographs.first().waitFor();
  await page.route('**/uploads/dishes/**', (photo) => photo.abort());
  // Photographs already shown wouldn't be requested again, so the page is loaded anew with the
  // block in place.
  await page.reload();
  // Shows that the reloaded page has rendered. On a page still blank, the wait for the photographs
  // to go would pass at once.
  await page.locator('img[src^="data:image/svg"]').first().waitFor();
  await photographs.first().waitFor({ state: 'detached' });
});
