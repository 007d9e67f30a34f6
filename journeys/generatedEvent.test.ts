/*
 * Turns ideas typed or spoken by an advertiser into events and follows them through registration
 * to what the server receives. Most of the tests run in a browser: `generate` types an idea,
 * answers the questions it raises and stops at the registration, where the test corrects,
 * completes and sends the event. The proof is the `registEvent` call, whose event travels as JSON
 * text inside the body. One test calls the text writer directly, without a page.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { textsOfInstruction } from '../sandbox/writtenEvents.ts';
import { ADVERTISER, addPhoto, button, logIn, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

test('an advertiser writes down an idea, takes the event made of it and finds the registration filled', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: 'AI 챗봇' }).click();
  await button(page, '이벤트 초안').click();
  await page.getByLabel('이벤트 아이디어를 입력하세요').fill('봄맞이 소금빵 나눔 캠페인, 30% 할인');
  await page.getByText('캠페인 이벤트').waitFor();

  // A server error and an answer without an event must end in the same dialog. The second entry
  // has no status, which is how the loop knows that the question about conditions was already
  // answered. With `times: 1` the press after the loop gets a real event.
  for (const nothing of [{ status: 500 }, { body: {} }]) {
    await world.answer('aiGenerateEvent', { ...nothing, times: 1 });
    await button(page, '✨ AI로 이벤트 생성').click();
    // What was answered for this idea isn't asked again.
    if (nothing.status) await button(page, '네, 조건 없이').click();
    await page.getByText('AI 생성 실패').waitFor();
    await button(page, '확인').click();
  }
  await button(page, '✨ AI로 이벤트 생성').click();
  await page.getByText(/30% 할인된 가격으로/).waitFor();
  await button(page, '이벤트 등록 진행하기 →').click();

  await page.waitForURL(/EventAdd9/);
  await page.getByText('봄맞이 소금빵 나눔 캠페인').filter({ visible: true }).first().waitFor();
  await page.getByText('정자동빵집').filter({ visible: true }).first().waitFor();
  await button(page, '전체 단계 보기').last().click();
  // The space after the 8 keeps the pattern to the step with that number. Its text must be the one
  // shown before registration.
  await button(page, /^8 /).last().click();
  await page
    .getByText(/30% 할인된 가격으로/)
    .last()
    .waitFor();
});

const idea = (page: Page) => page.getByLabel('이벤트 아이디어를 입력하세요');
/**
 * Several buttons can share a name, as 등록 신청하기 does on the page and in its dialog; the last one is
 * pressed.
 */
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();

/** What the idea leaves open is answered by a button, or typed. */
async function generate(page: Page, text: string, ...answers: string[]): Promise<void> {
  await idea(page).fill(text);
  await press(page, '✨ AI로 이벤트 생성');
  for (const answer of answers) {
    const field = page.getByRole('dialog').getByRole('textbox');
    // Waits for whichever comes, the button or a text field. `count()` below doesn't wait, so
    // without this it could find no field merely because the question hasn't opened yet. For the
    // answers 다른 메뉴, 크림빵 and 네, 조건 없이, the second is the name of a dish and can be typed.
    await button(page, answer).or(field).waitFor();
    if ((await field.count()) > 0) {
      await field.fill(answer);
      await press(page, '확인');
      continue;
    }
    // The second of two quick taps answers nothing, and a sheet that leaves takes none.
    const choice = button(page, answer).last();
    await untilTrue(async () => {
      // A click on a button that is just leaving gives up after a second and isn't a failure; the
      // next round looks again. The loop ends when the button is gone, so two questions in a row
      // must not offer the same answer.
      if (await choice.isVisible()) await choice.click({ timeout: 1000 }).catch(() => {});
      return !(await choice.isVisible());
    });
  }
  await press(page, '이벤트 등록 진행하기 →');
  await page.waitForURL(/EventAdd9/);
}

/** What an idea doesn't say, its own step asks for. */
async function setHours(page: Page): Promise<void> {
  await page.getByText('고객이 이용할 수 있는 시간을 정해 주세요.').waitFor();
  await press(page, /시간.* 고치기/);
  await press(page, '09–18시');
  await press(page, '등록 신청으로 돌아가기');
  // Leaves the confirmation dialog open; the caller confirms it.
  await press(page, '등록 신청하기');
}

test('each idea becomes an event of its own, which keeps its corrections and goes out with its price', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AIEventGenerate');
  // Nothing on this photo says what the event is about.
  const chosen = page.waitForEvent('filechooser');
  await button(page, '📷 이미지 추가 (선택)').click();
  await (await chosen).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() });
  await button(page, '✕ 이미지 제거').waitFor();
  // The idea is still blank here, so a photo alone must lead to a request for a few words.
  await press(page, '✨ AI로 이벤트 생성');
  await page.getByText(/상품이나 혜택을 한두 마디 적어 주세요/).waitFor();
  await press(page, '확인');
  await press(page, '✕ 이미지 제거');
  await idea(page).fill('소금빵 20% 할인');
  await press(page, '✨ AI로 이벤트 생성');
  // 20% off the kiosk's 3,000 won leaves 2,400.
  await page.getByText('소금빵 · 3,000원 → 2,400원').waitFor();
  await generate(page, '크림빵 잔치, 20% 할인', '다른 메뉴', '크림빵', '네, 조건 없이');
  // Saves this event as a draft. The last lines of the test look for it, after another event has
  // been made and sent.
  await press(page, '임시저장');
  await press(page, '네');
  await press(page, '확인');
  await page.goBack();
  await generate(page, '라떼 잔치, 50% 할인, 매일 10시부터 9시까지', '다른 메뉴', '라떼', '네, 조건 없이');
  await press(page, '전체 단계 보기');
  await press(page, /^8 /);
  await press(page, '직접 수정');
  await page.getByLabel('이벤트 소개 문구 수정').fill('아침마다 새로 볶은 콩으로 내립니다.');
  // The first step back only returns to the registration, the second one to the generator. Going
  // forward again must bring back the corrected introduction and not a newly written one.
  await page.goBack();
  await page.waitForURL(/EventAdd9/);
  await page.goBack();
  await press(page, '이벤트 등록 진행하기 →');

  for (const name of ['이 카드가 마음에 들어요', '+40P 적립 체험하기', '미리보기 완료']) await press(page, name);
  // An idea has no photo, and nobody saw the step that asks for one.
  await page.getByText('최소 한 장 이상의 이벤트 이미지를 업로드해 주세요.').waitFor();
  await press(page, '이미지 고치기');
  await addPhoto(page);
  await press(page, '등록 신청으로 돌아가기');
  await press(page, '등록 신청하기');
  // Looked up inside the dialog, because the last button of this name could still be the page's
  // own while the dialog opens.
  await page.getByRole('dialog').getByRole('button', { name: '등록 신청하기' }).click();
  await page.getByText('신청이 접수되었습니다.').waitFor();
  const [sent] = await world.calls('registEvent');
  // Without a sent event, `String` yields the word undefined, which `JSON.parse` rejects, so the
  // test fails here.
  const { title, introduce, benefit, openHour } = JSON.parse(String(sent?.body.CSRegistEvent));
  // The title shows that nothing of the 크림빵 idea leaked in, the introduction that the correction
  // was kept, and the hour that 매일 10시부터 was understood.
  assert.deepEqual(
    [title, introduce, benefit[0], openHour],
    ['라떼 잔치', '아침마다 새로 볶은 콩으로 내립니다.', '50% 할인', '10:00'],
  );
  await press(page, '홈으로 이동');
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await press(page, '새 이벤트 만들기');
  await press(page, '네');
  await page
    .getByText(/크림빵 잔치/)
    .last()
    .waitFor();
});

test('an idea for some customers alone is sent at the regular price, with its condition', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AIEventGenerate');
  await generate(page, '소금빵 20% 할인, 첫 방문 손님만', '조건이 있어요');
  for (const name of ['이 카드가 마음에 들어요', '+40P 적립 체험하기', '미리보기 완료']) await press(page, name);
  await setHours(page);
  await page.getByRole('dialog').getByRole('button', { name: '등록 신청하기' }).click();
  await page.getByText('신청이 접수되었습니다.').waitFor();
  const [sent] = await world.calls('registEvent');
  const event = JSON.parse(String(sent?.body.CSRegistEvent));
  // For everyone, 20% off would make 2,400 won. Here both prices stay at 3,000, since not every
  // customer gets the discount, and the condition stands in the text instead. `Number` accepts
  // prices sent as text or as numbers.
  assert.deepEqual([Number(event.originPrice), Number(event.salePrice)], [3000, 3000]);
  assert.match(event.copywrite, /첫 방문 손님만/);
});

test('who looks for staff is asked what they announce, and pays nobody for dropping in', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AIEventGenerate');
  await generate(page, '주말 알바 구해요', '구인');
  // The second button differs from that of the other events: there is a news page to look at and
  // no points to try out.
  for (const name of ['이 카드가 마음에 들어요', '소식 페이지 보기', '미리보기 완료']) await press(page, name);
  // The kiosk's photos show what the shop sells, and nobody looks for staff with a loaf.
  await press(page, '이미지 고치기');
  await addPhoto(page);
  await press(page, '등록 신청으로 돌아가기');
  await press(page, '등록 신청하기');
  // Nobody but them knows when somebody is there to ask.
  await press(page, '운영 시간 고치기');
  await press(page, '24시간');
  await press(page, '등록 신청으로 돌아가기');
  await press(page, '등록 신청하기');
  await page.getByRole('dialog').getByRole('button', { name: '등록 신청하기' }).click();
  await page.getByText('신청이 접수되었습니다.').waitFor();
  const [sent] = await world.calls('registEvent');
  const { community_type, reward_enabled, salePrice } = JSON.parse(String(sent?.body.CSRegistEvent));
  // `undefined` means that the field isn't in the JSON at all, while `null` is a price sent as
  // empty. The strict comparison tells the two apart.
  assert.deepEqual([community_type, reward_enabled, salePrice], ['hiring', undefined, null]);
});

test('an invitation contradicts neither the hour nor the number of guests that its author has named', () => {
  // Hour and number are written as words, 두 시 and 스무 명, so a search for digits alone would miss
  // them. Phrases such as "at a convenient time" or "anyone" would then contradict the invitation.
  const { introduction, features } = textsOfInstruction('토요일 오후 두 시에 모여요, 스무 명만 받아요', '독서 모임');
  assert.doesNotMatch(`${introduction} ${features}`, /편한 시간|누구나/);
});

/** Hears the same sentence whenever it listens. */
const hearing = (sentence: string) => (page: Page) =>
  page.addInitScript((transcript) => {
    // Stands in for the browser's speech recognition. The sentence comes in as an argument,
    // because the script runs inside the page and can't see the variables of the test.
    class Recognizer {
      onresult = (_event: object) => {};
      start() {
        // The delay leaves the page time to set `onresult` even after `start`; the handler is
        // looked up only when the timer fires.
        setTimeout(() => this.onresult({ results: [[{ transcript }]] }), 50);
      }
      stop() {}
    }
    // Both names are set, so it doesn't matter which one the page looks for.
    Object.assign(window, { SpeechRecognition: Recognizer, webkitSpeechRecognition: Recognizer });
  }, sentence);

test('who invites to a gathering says what its texts should tell, and takes them once they have read them', async () => {
  const page = await world.phone({ prepare: hearing('가족이 함께 오기 좋은 모임으로 써 줘') });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd1');
  await page.getByRole('radio', { name: /공지·모임 이벤트/ }).click();
  await button(page, 'AI에게 말로 요청하기').click();
  await button(page, 'AI 작성 요청 음성 입력').click();
  await button(page, '가족이 함께 오기 좋은 모임으로 써 줘').click();
  await button(page, '요청대로 초안 만들기').click();
  await page.getByText(/주문판 제안: .* · 가격 미정 · 상품 검수 필요/).waitFor();
  await button(page, '확인한 문구 적용하기').click();
  await page.getByText('문구 초안을 적용했습니다', { exact: false }).waitFor();
  await button(page, '전체 단계 보기').last().click();
  await button(page, /^8 /).last().click();
  // The `s` flag lets `.*` cross line breaks, and the single dots between the words accept a space
  // or a break. No number of guests was named here, so 누구나 is welcome.
  await page
    .getByText(/가족이.함께.오기.좋은.모임\..*누구나.참여할.수.있고/s)
    .last()
    .waitFor();
});

test('a dish isn’t taken for a new one while the kiosk doesn’t answer', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AIEventGenerate');
  // Only the first load fails. The second press must then find the regular price of 5,500 won and
  // read 5천원 as 5,000.
  await world.answer('merchant/kiosk-menu/load', { status: 500, times: 1 });
  await idea(page).fill('우유식빵 5천원에 드려요');
  await press(page, '✨ AI로 이벤트 생성');
  await page.getByText('메뉴를 불러오지 못했어요').waitFor();
  await press(page, '확인');
  await press(page, '✨ AI로 이벤트 생성');
  await page.getByText('우유식빵 · 5,500원 → 5,000원').waitFor();
});
