/*
 * Changes, extends and deletes an advertiser's own events in the browser, and checks what reaches
 * the server and what other people then see. A test usually opens an event from the list, changes
 * one part in its own editor and saves the whole, then reloads so that the page has to show what
 * was stored. Answers are refused, lost or held back to see that drafts survive and that the
 * messages stay true. The world is shared and reset before each test, so an event changed or
 * deleted in one is whole again in the next.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { askingAt } from './asking.ts';
import { ADVERTISER, button, FRIEND, isAtHome, logIn, loseAnswer, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, words: string | RegExp) => page.getByText(words).last().waitFor();
/**
 * Needs both the cake and the word for the record in one button name, in this order, which picks
 * the event's entry out of the list.
 */
const EVENT = /케이크.*기록:/;

/**
 * Asks the server directly, past the page and its stored state, and returns the raw text for a
 * simple search.
 */
const market = async () => (await fetch(`${world.url()}/reward-market/live-events?limit=99`)).text();

async function openEvent(event = EVENT): Promise<Page> {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  await button(page, event).click();
  return page;
}

async function writeTitle(page: Page, title: string): Promise<void> {
  await button(page, '이벤트 제목 수정').click();
  await page.getByLabel('이벤트 제목', { exact: true }).fill(title);
  await button(page, '확인').last().click();
}

/**
 * The double click is meant: two quick presses may open only one question and send only one
 * change. The first test proves it by counting the calls.
 */
async function save(page: Page): Promise<void> {
  await button(page, '이벤트 수정완료').dblclick();
  await button(page, '예').click();
}

test('an advertiser changes the title and the period, and keeps both when the server refuses or is not heard', async () => {
  const page = await openEvent();
  await button(page, '수정하기').click();
  // As long as nothing has changed there is nothing to save.
  assert.equal(await button(page, '이벤트 수정완료').isDisabled(), true);

  // One letter is below the least length of three, and the editor stays open behind the message
  // for another try.
  await writeTitle(page, '케');
  await says(page, '제목은 3글자 이상 입력해주세요.');
  await button(page, '확인').last().click();
  await page.getByLabel('이벤트 제목', { exact: true }).fill('주말 케이크 잔치');
  await button(page, '확인').last().click();
  await button(page, '이벤트 기간 수정').click();
  await button(page, /^종료날짜, /).click();
  await button(page, '다음 달').click();
  // Every month has a 28th, so this choice works on whatever day the test runs.
  await button(page, /^\d+월 28일$/).click();
  // The button's label ends with the date, and its last ten characters are just that, such as
  // 2030-05-28.
  const end = (await button(page, /^종료날짜, /).getAttribute('aria-label'))?.slice(-10) ?? '';
  await button(page, '확인').last().click();

  // A failed status and a success of false in a 200 are both refusals, and must lead to the same
  // message.
  for (const refusal of [
    { status: 500, body: {} },
    { status: 200, body: { success: false } },
  ]) {
    await world.answer('editEvent', refusal);
    await save(page);
    await says(page, '서버 오류로 이벤트 수정이 실패하였습니다. 다시 시도해주세요.');
    await button(page, '확인').last().click();
  }
  // This is a page and not the server's answer, as a public network might send. Nobody knows
  // whether the change was stored, so the message may claim neither success nor failure.
  await world.answer('editEvent', { status: 200, body: '<html>Wi-Fi</html>' });
  await save(page);
  await says(page, /수정이 저장됐는지 확인하지 못했습니다/);
  await button(page, '확인').last().click();
  await says(page, '주말 케이크 잔치');
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
  await button(page, '확인').last().click();
  // Two refusals, one unreadable answer and one success make four calls, though every save was
  // pressed twice.
  assert.equal((await world.calls('editEvent')).length, 4);

  await page.reload();
  await says(page, '주말 케이크 잔치');
  // The dots stand for any character in the pattern, so the date is found whatever single sign
  // separates its parts.
  await says(page, new RegExp(end.replaceAll('-', '.')));
  await openRoute(page, 'MyRewardMarketList');
  await button(page, /주말 케이크 잔치/).waitFor();
});

test('with another period, a text that promises a month is read once more', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  // The event really comes from the server; only its introduction is replaced, by one that names a
  // month.
  await page.route('**/loadAdvertiserEditEvent', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), introduce: '한 달 동안 할인합니다.' } });
  });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  await button(page, EVENT).click();
  await button(page, '수정하기').click();
  await button(page, '이벤트 기간 수정').click();
  await button(page, /^종료날짜, /).click();
  await button(page, '다음 달').click();
  await button(page, /^\d+월 28일$/).click();
  await button(page, '확인').last().click();
  await button(page, '이벤트 수정완료').click();
  // The question comes before the usual confirmation and names both the field and the words that
  // no longer fit. Choosing to correct it leads straight to a text field.
  await says(page, /‘상세내용’에 이전 기간\(한 달 동안\)이 남아 있어요/);
  await button(page, '고칠게요').click();
  await page.locator('textarea').last().waitFor();
});

test('the offer, the hours and the contact of an event change together', async () => {
  const page = await openEvent();
  await button(page, '수정하기').click();
  await button(page, '상품·가격 수정').click();
  await page.getByLabel('이벤트 상품(메뉴)명', { exact: true }).fill('딸기 타르트');
  await page.getByLabel('정상가격', { exact: true }).fill('12,000');
  // 15 percent off 12,000 leaves 10,200, so the price is worked out from the rate, and the comma
  // in the typed price does no harm.
  await page.getByLabel('할인율', { exact: true }).fill('15');
  const paid = page.getByLabel('판매가격', { exact: true });
  assert.equal(await paid.inputValue(), '10,200');
  // No rate that people type leads there.
  await paid.fill('7,000');
  await button(page, '확인').click();
  await button(page, '영업시간 수정').click();
  await button(page, '10–20시').click();
  await button(page, '휴무').last().click();
  await button(page, '확인').click();
  await button(page, '문의 수정').click();
  await page.getByRole('switch', { name: '전화 문의' }).click();
  await button(page, '확인').click();
  await button(page, '이벤트 수정완료').click();
  // This save asks one question more before its confirmation, so the shared helper for saving
  // would not get through it.
  await button(page, '그대로 둘게요').click();
  await button(page, '예').click();
  await says(page, '이벤트 수정이 완료되었습니다.');
  await page.reload();
  for (const words of ['딸기 타르트', '7,000원', '10:00 ~ 20:00', '휴무', '전화 문의: OFF']) await says(page, words);
  // Switching the telephone off is sent as an empty number.
  const [call] = await world.calls('editEvent');
  assert.equal(JSON.parse(String(call?.body.CSEditEvent)).phoneNumber, '');
});

test('a shop gives its event a second telephone, and takes it away again', async () => {
  const page = await openEvent();
  // Runs one whole change and ends with a reload, so that the text checked afterwards comes from
  // the server and not from the editor.
  const giveNumber = async (number: string) => {
    await button(page, '수정하기').click();
    await button(page, '문의 수정').click();
    await page.getByLabel('매장 전화', { exact: true }).fill(number);
    await button(page, '확인').click();
    await button(page, '이벤트 수정완료').click();
    await button(page, '예').click();
    await says(page, '이벤트 수정이 완료되었습니다.');
    await page.reload();
  };
  await giveNumber('031-555-0101');
  await says(page, /^전화 문의: .+, 031-555-0101$/);
  await giveNumber('');
  // The pattern allows digits and hyphens up to the end of the line. A comma with a second number
  // would not fit.
  await says(page, /^전화 문의: [\d-]+$/);
});

test('an offer such as "1+1" is named to its owner, and a new price takes its place', async () => {
  // Both prices are 4,000, so the offer can't be told from a discount, only from its label.
  const offer = { rm_promotion_label: '1+1', benefitAudienceLimit: 30, originPrice: '4000', salePrice: '4000' };
  const rest = { title: '커피 1+1', productName: '커피', images: 'event5003', imageNum: 1 };
  await world.answer('loadAdvertiserEditEvent', { status: 200, body: { ...offer, ...rest } });
  const page = await openEvent();
  await says(page, '1+1 행사');
  await says(page, '선착순 30명에게 드려요');
  await button(page, '수정하기').click();
  await button(page, '상품·가격 수정').click();
  await says(page, /지금은 “1\+1” 행사예요/);
  // Confirming without a change must not turn the offer into a plain price, and so there is still
  // nothing to save.
  await button(page, '확인').click();
  assert.equal(await button(page, '이벤트 수정완료').isDisabled(), true);
  await button(page, '상품·가격 수정').click();
  await page.getByLabel('할인율', { exact: true }).fill('30');
  await button(page, '확인').click();
  // 30 percent off 4,000 leaves 2,800, and with a price of its own the event loses the label.
  await says(page, '2,800원');
  assert.equal(await page.getByText('1+1 행사').count(), 0);
  // Nobody knows where this shop is.
  await button(page, '이벤트 수정완료').click();
  await says(page, '상호명을 입력해 주세요.');
});

test('a picture in the middle goes, a new one comes, and none of the others is lost', async () => {
  const page = await openEvent();
  const photo = await page.screenshot({ type: 'jpeg' });
  // Another member reads the event through the server's interface, so the pictures are compared as
  // others get them and not as the editor draws them.
  const reader = await askingAt(world.url).logIn(FRIEND);
  const shown = async () => {
    const { imageUrls } = await reader.ask('loadEvent', { rmId: 5003 });
    // The results keep the order of the addresses, on which the comparison of old and new pictures
    // rests.
    const pictures = await Promise.all(imageUrls.map((address: string) => fetch(address)));
    const types = pictures.map(({ headers }) => headers.get('content-type')?.split(';')[0]);
    return { imageUrls, types, texts: await Promise.all(pictures.map((picture) => picture.text())) };
  };
  const drawn = await shown();
  await button(page, '수정하기').click();
  await button(page, '사진 수정').click();
  await says(page, '이미지 3/10');
  await button(page, '1번째 사진 삭제').click();
  await button(page, '확인').click();
  // The save reads the event first, and afterwards the new numbers of its pictures: here once they are changed again.
  await world.answer('loadAdvertiserEditEvent', {});
  const numbers = world.hold('loadAdvertiserEditEvent');
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
  await button(page, '확인').last().click();
  await button(page, '수정하기').click();
  await button(page, '사진 수정').click();
  await says(page, '이미지 2/10');
  // The late answer arrives while the picture editor is open. It must not bring back the deleted
  // picture or disturb the one about to be added.
  await numbers.deliver(page);
  await button(page, '사진 추가').click();
  const chosen = page.waitForEvent('filechooser');
  await button(page, '갤러리 업로드').click();
  await (await chosen).setFiles({ name: 'new.jpg', mimeType: 'image/jpeg', buffer: photo });
  await says(page, '이미지 3/10');
  await button(page, '확인').click();
  await loseAnswer(page, 'editEvent');
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
  await world.approve();
  const { imageUrls, types, texts } = await shown();
  // The first of three pictures was deleted: the former second and third must now be first and
  // second, unchanged. The new photo follows them as the only JPEG.
  assert.deepEqual(texts.slice(0, 2), drawn.texts.slice(1));
  assert.deepEqual(types, ['image/svg+xml', 'image/svg+xml', 'image/jpeg']);
  // The drawings lie where anybody can count, and no photo may that waits for its review.
  assert.doesNotMatch(imageUrls.join(), /event5003_\d\./);
});

test('a shop that moved says so in its event, with a new logo and a page that speaks of it', async () => {
  const page = await openEvent();
  const photo = await page.screenshot({ type: 'jpeg' });
  await button(page, '수정하기').click();
  await button(page, '매장 정보·링크 수정').click();
  await page.getByLabel('상호명 혹은 광고 주체').fill('정자동빵집 2호점');
  await button(page, /^주소, /).click();
  await page.getByLabel('주소', { exact: true }).fill('정자일로 121');
  await page.keyboard.press('Enter');
  // Set up after the search but before a result is chosen, because choosing is what asks for the
  // coordinates. Until they come, the editor can't be confirmed.
  const place = world.hold('geocodingNaver');
  await button(page, /정자일로 121/)
    .last()
    .click();
  await button(page, '주소, 주소를 확인하고 있어요…').waitFor();
  assert.equal(await button(page, '확인').isDisabled(), true);
  place.release();
  await button(page, /^주소, .*정자일로 121/).waitFor();
  await button(page, '지도에서 위치 선택하기').click();
  await button(page, '이 위치로 설정').click();
  await page.getByLabel('홍보 URL', { exact: true }).fill('https://example.com/bread');
  await button(page, '확인').click();
  await button(page, '로고 수정').click();
  const chosen = page.waitForEvent('filechooser');
  await button(page, '파일 업로드').click();
  await (await chosen).setFiles({ name: 'logo.jpg', mimeType: 'image/jpeg', buffer: photo });
  await says(page, '업체 로고 (1/1)');
  await button(page, '확인').click();
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
  await page.reload();
  await says(page, '정자동빵집 2호점');
  await says(page, /정자일로 121/);
  await says(page, /example.com\/bread/);
  // A logo has no text to wait for, so its name is looked for in the page's markup.
  await page.waitForFunction(() => document.body.innerHTML.includes('event5003logo'));
});

test("a candidate's gathering has its own fields, and what the editor does not show goes back as it came", async () => {
  // The editor has no field for the last entry, which stands for whatever it doesn't know. It must
  // still be sent back.
  const promise = { candidateName: '이바다', pledges: ['도서관'], unknown: 7 };
  const gathering = {
    title: '동네 책 모임',
    isExceptProduct: true,
    name: '책 모임',
    target: '누구나',
    method: '현장 참여',
  };
  const place = { latitude: '37.36', longitude: '127.1' };
  const rest = { host: '책방', benefit: ['커피', '', '책갈피'], images: 'event5003', imageNum: 1, ...place };
  const election = { election_mode: true, election_meta: promise };
  const body = { ...gathering, ...rest, ...election };
  // The event is read on opening, before the save and after it, which makes three times.
  await world.answer('loadAdvertiserEditEvent', { status: 200, body, times: 3 });
  await world.answer('editEvent', { status: 200, body: {} });
  const page = await openEvent();
  await button(page, '수정하기').click();
  assert.equal(await button(page, '상품·가격 수정').count(), 0);
  await button(page, '행사 안내 수정').click();
  // Confirming an editor in which nothing was touched must not count as a change, even though the
  // list of benefits has a gap.
  await button(page, '확인').click();
  assert.equal(await button(page, '이벤트 수정완료').isDisabled(), true);
  await button(page, '행사 안내 수정').click();
  // A blank is not a host, so it closes the confirmation just as an empty field would.
  await page.getByLabel('주최자', { exact: true }).fill(' ');
  assert.equal(await button(page, '확인').isDisabled(), true);
  await page.getByLabel('주최자', { exact: true }).fill('새 책방');
  // Nobody promises voters a benefit.
  await button(page, '안내2 빼기').click();
  await button(page, '확인').click();
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
  const [sent] = await world.calls('editEvent');
  const event = JSON.parse(String(sent?.body.CSEditEvent));
  // The gap is closed and the list filled up with empty texts to five entries: coffee, bookmark
  // and three blanks.
  assert.deepEqual([event.host, event.benefit], ['새 책방', ['커피', '책갈피', '', '', '']]);
  // Only these three are compared, so the page may add other entries of its own to the promise.
  const { candidateName, pledges, unknown } = event.election_meta;
  assert.deepEqual({ candidateName, pledges, unknown }, promise);
});

test('what was changed is gone with a press, and with the way back once it was asked about', async () => {
  const page = await openEvent();
  await button(page, '수정하기').click();
  await button(page, '이벤트 제목 수정').click();
  const title = page.getByLabel('이벤트 제목', { exact: true });
  await title.fill('새로운 맛');
  const asked = page.waitForEvent('dialog');
  // The reload is called off in the browser's own question, so this call may never end properly.
  // It is not waited for, and its failure is swallowed.
  void page.evaluate(() => location.reload()).catch(() => {});
  await (await asked).dismiss();
  // Back is asked about by the app itself, and staying must keep the text in a field that has not
  // even been confirmed.
  await page.goBack();
  await button(page, '계속 수정').click();
  assert.equal(await title.inputValue(), '새로운 맛');
  await button(page, '확인').last().click();
  await says(page, '새로운 맛');
  await page.goBack();
  await button(page, '계속 수정').click();
  // Reverting drops the change at once; opening the editor again must show the former title.
  await button(page, '되돌리기').click();
  await button(page, '수정하기').click();
  assert.equal(await page.getByText('새로운 맛').count(), 0);
  await writeTitle(page, '새로운 맛');
  // A browser asks once more by itself.
  await world.answer('editEvent', { drop: 'before', times: 9 });
  await save(page);
  await says(page, /수정이 저장됐는지 확인하지 못했습니다/);
  await button(page, '확인').last().click();
  await says(page, '새로운 맛');
  await page.goBack();
  await button(page, '계속 수정').click();
  await says(page, '새로운 맛');
  await button(page, '뒤로 가기').last().click();
  // Leaving on purpose discards the draft. Reopened from the list, the event must not offer it
  // again.
  await button(page, '나가기').click();
  await button(page, EVENT).click();
  await button(page, '수정하기').waitFor();
  assert.equal(await page.getByText('새로운 맛').count(), 0);
});

test('changes that a login elsewhere has cut off are there when their owner is back', async () => {
  const page = await openEvent();
  await button(page, '수정하기').click();
  await writeTitle(page, '주말 케이크 잔치');
  // The new title has to be on the page before the other login cuts this one off.
  await says(page, '주말 케이크 잔치');
  const other = await world.phone();
  await logIn(other, ADVERTISER);
  await says(page, /타 기기에서 로그인/);
  await button(page, '확인').last().click();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  await button(page, EVENT).click();
  // The draft appears without a press on the edit button, so it was kept through the logout and is
  // ready to be saved.
  await says(page, '주말 케이크 잔치');
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
});

test('two tabs that change one event keep what the other one saved', async () => {
  const page = await openEvent();
  // This tab must have read the event before the other one saves, or it would start from the new
  // title and there would be no conflict.
  await button(page, '수정하기').waitFor();
  // A page in the same context shares the login, so neither tab logs the other out.
  const other = await page.context().newPage();
  await other.goto(page.url());
  await button(page, '수정하기').click();
  await button(other, '수정하기').click();
  await writeTitle(other, '다른 탭의 추천');
  await save(other);
  await says(other, '이벤트 수정이 완료되었습니다.');
  await button(page, '이벤트 특징 수정').click();
  await page.getByLabel('이벤트 특징', { exact: true }).fill('딸기가 듬뿍');
  await button(page, '확인').last().click();
  await button(page, '이벤트 사진 고치기').first().click();
  await button(page, '1번째 사진 삭제').click();
  await button(page, '확인').last().click();
  // This tab still knows the old title. It may send only what it changed itself, or the other
  // tab's title would be lost.
  await save(page);
  await says(page, '이벤트 수정이 완료되었습니다.');
  await page.reload();
  await says(page, '다른 탭의 추천');
  await says(page, '딸기가 듬뿍');
});

test('a title that was written while an earlier one was on its way is told as not saved yet', async () => {
  const page = await openEvent();
  await button(page, '수정하기').click();
  await writeTitle(page, '첫 번째 추천');
  // Holding the answer leaves time to stop waiting and write a second title while the first is
  // still on its way.
  const answer = world.hold('editEvent');
  await save(page);
  await button(page, '기다리지 않고 닫기').click();
  await writeTitle(page, '두 번째 추천');
  await answer.deliver(page);
  // The answer belongs to the first title. The message must say that only the earlier change was
  // stored, and the second has to remain as a draft for the next save.
  await says(page, /^앞서 보낸 수정만 저장되었습니다/);
  await button(page, '확인').last().click();
  await save(page);
  await says(page, /^이벤트 수정이 완료되었습니다/);
  await page.reload();
  await says(page, '두 번째 추천');
});

test('a deletion asks, and then the event is gone from the list and the market', async () => {
  const page = await openEvent();
  assert.match(await market(), /케이크/);
  await button(page, '삭제하기').click();
  // Confirming with nothing chosen must delete nothing; the count below is taken after the
  // question has been opened once more.
  await button(page, '확인').click();
  await button(page, '삭제하기').click();
  assert.equal((await world.calls('deleteEvent')).length, 0);
  await page.getByRole('radio', { name: '예', exact: true }).click();
  // After a failure the question stays open with its choice, so the next try needs only another
  // confirmation.
  await world.answer('deleteEvent', { status: 500, body: {} });
  await button(page, '확인').click();
  await says(page, '잠시 후 다시 시도해주세요.');
  await button(page, '확인').last().click();
  // The answer to the deletion is lost and the button is pressed twice, yet the owner must be told
  // of one completed deletion and not of an error.
  await world.answer('deleteEvent', { drop: 'after' });
  await button(page, '확인').dblclick();
  await says(page, '삭제가 완료되었습니다.');
  await button(page, '확인').click();
  await says(page, '5건');
  assert.equal(await button(page, EVENT).count(), 0);
  assert.doesNotMatch(await market(), /케이크/);
});

async function extendFormerEvent(page: Page): Promise<void> {
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  // Events that are over stand under their own tab, and extending is offered from there.
  await page.getByRole('tab', { name: '종료', exact: true }).last().click();
  await button(page, /기록:/).click();
  await button(page, '이벤트 연장하기').click();
}

test('an event that is over gets a new period', async () => {
  const page = await world.phone();
  await extendFormerEvent(page);
  // The period is still the old one, whose end has passed, so it is refused until a later date is
  // chosen.
  await button(page, '확인').click();
  await says(page, '종료일시는 오늘 이후로 입력해주세요.');
  await button(page, '확인').last().click();
  await button(page, /^종료날짜, /).click();
  await button(page, '다음 달').click();
  await button(page, /^\d+월 28일$/).click();
  await button(page, '확인').click();
  await says(page, '변경 완료');
  await button(page, '확인').last().click();
  // The event is no longer among those that are over, and it was the only one there.
  await says(page, '0건');
});

test('one whose text tells its last day is read again by its owner and by the reviewers', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  let saved = '';
  await page.route('**/loadAdvertiserEditEvent', async (route) => {
    const response = await route.fetch();
    const event = await response.json();
    // Written once, from the end date of the first reading. Later readings repeat the same text,
    // so the old date stays in it even when the event has a new one.
    saved ||= `아메리카노 한 잔. ${event.endDate}까지 들러 주세요.`;
    await route.fulfill({ response, json: { ...event, copywrite: saved } });
  });
  await extendFormerEvent(page);
  await button(page, /^종료날짜, /).click();
  await button(page, '다음 달').click();
  await button(page, /^\d+월 28일$/).click();
  const end = (await button(page, /^종료날짜, /).getAttribute('aria-label'))?.slice(-10) ?? '';
  await button(page, '확인').click();
  await says(page, /새 날짜로 고쳤어요/);
  await button(page, '확인').last().click();
  // Turned into numbers to lose the leading zero: 05 becomes 5, as the sentence writes it. The
  // year is optional in the pattern, since next month may lie in another year.
  const [month, day] = [Number(end.slice(5, 7)), Number(end.slice(8))];
  await says(page, new RegExp(`^아메리카노 한 잔\\. (\\d+년 )?${month}월 ${day}일까지 들러 주세요\\.$`));
  await save(page);
  await says(page, /^이벤트 수정이 완료되었습니다/);
  // Because the text changes along with the date, the whole event has to go through the ordinary
  // save and not through the short way that moves only the date.
  assert.equal((await world.calls('extendEventDate')).length, 0);
});

test('an event that cannot be read is never opened empty', async () => {
  // An event without a single field counts as unreadable, although the status is 200. An editor
  // opened on it could save emptiness over the real event, so the owner is led back to the list.
  await world.answer('loadAdvertiserEditEvent', { status: 200, body: {} });
  const page = await openEvent();
  await says(page, '이벤트 정보를 불러오지 못했습니다.');
  await button(page, '확인').last().click();
  await button(page, EVENT).waitFor();
});

test('a reload brings back the list, and the event from each of its pages; Back leads on to Home', async () => {
  const page = await openEvent();
  await button(page, '수정하기').click();
  await button(page, '이벤트 제목 수정').click();
  await page.getByLabel('이벤트 제목', { exact: true }).waitFor();
  // The reload happens on the title's page and has to end at the event, where deleting is offered
  // again.
  await page.reload();
  await button(page, '삭제하기').waitFor();
  await page.goBack();
  await button(page, EVENT).waitFor();
  await page.reload();
  await button(page, EVENT).click();
  await button(page, '삭제하기').click();
  await page.getByRole('radio', { name: '예', exact: true }).click();
  // The first press deletes the event and the second closes the message about it.
  await button(page, '확인').click();
  await button(page, '확인').click();
  await says(page, /\d+건/);
  // The deleted event must not be left in the history: one step back from the list leads to Home.
  await page.goBack();
  await isAtHome(page);
});
