import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, isAtHome, logIn, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const isAtStep = (page: Page, step: number) => page.getByText(`${step}단계 진행 중`).last().waitFor();
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();

declare global {
  /** What the phone was told to say, in its order. */
  var said: string[];
}

/** Gives the browser a Korean voice, and notes what it says. */
const listen = (page: Page) =>
  page.addInitScript(() => {
    const voice = { lang: 'ko-KR', name: '유나', voiceURI: 'yuna' };
    globalThis.said = [];
    const speak = ({ text }: SpeechSynthesisUtterance) => globalThis.said.push(text);
    const cancel = () => globalThis.said.push('');
    Object.defineProperty(window, 'speechSynthesis', { value: { getVoices: () => [voice], speak, cancel } });
    window.SpeechSynthesisUtterance = class {
      text: string;
      constructor(text: string) {
        this.text = text;
      }
    } as unknown as typeof SpeechSynthesisUtterance;
  });

const lastWords = (page: Page, words: string) => page.waitForFunction((said) => globalThis.said.at(-1) === said, words);

async function startRegistration(): Promise<Page> {
  const page = await world.phone({ prepare: listen });
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await press(page, '새 이벤트 등록');
  await isAtStep(page, 1);
  return page;
}

test('the steps lead on and back by one order, wherever the advertiser jumps in', async () => {
  const page = await startRegistration();
  await press(page, '전체 단계 보기');
  await press(page, '5 기간 단계로 이동');
  await isAtStep(page, 5);
  await press(page, '이전');
  await isAtStep(page, 4);
  await press(page, '전체 단계 보기');
  await press(page, '1 유형 단계로 이동');
  await isAtStep(page, 1);
  await press(page, '이전');
  await isAtHome(page);
});

test('in a window as low as at 200 % the bars leave it to the form, and scroll along', async () => {
  const page = await startRegistration();
  const inSight = () =>
    button(page, '다음')
      .last()
      .evaluate((way) => way.getBoundingClientRect().bottom <= innerHeight);
  assert.equal(await inSight(), true);
  await page.setViewportSize({ width: 360, height: 400 });
  await untilTrue(async () => !(await inSight()));
  await press(page, '다음');
  await isAtStep(page, 2);
});

test('neither a reload nor the browser’s own Back loses what was typed', async () => {
  const page = await startRegistration();
  const title = page.getByLabel('이벤트 제목', { exact: true });
  await press(page, '전체 단계 보기');
  await press(page, '2 이벤트명 단계로 이동');
  await title.fill('소금빵 하나 더');
  await page.goBack();
  await isAtStep(page, 1);
  await page.goForward();
  await isAtStep(page, 2);
  await page.reload();
  await isAtStep(page, 2);
  assert.equal(await title.inputValue(), '소금빵 하나 더');
  await page.goBack();
  await isAtStep(page, 1);
  await page.goForward();
  await isAtStep(page, 2);
  assert.equal(await title.inputValue(), '소금빵 하나 더');
  await press(page, '이전');
  await isAtStep(page, 1);
  await press(page, '이전');
  await isAtHome(page);
});

test('two tabs write two registrations, and each finds its own after a reload, to the last word', async () => {
  const first = await startRegistration();
  const title = (page: Page) => page.getByLabel('이벤트 제목', { exact: true });
  const openTitle = async (page: Page) => {
    await press(page, '전체 단계 보기');
    await press(page, '2 이벤트명 단계로 이동');
    await isAtStep(page, 2);
  };
  await openTitle(first);
  await title(first).fill('넷째 글');
  await first.reload();
  await isAtStep(first, 2);
  assert.equal(await title(first).inputValue(), '넷째 글');

  const second = await first.context().newPage();
  await second.goto(`${world.url()}/Home`);
  await second.getByRole('tab', { name: '보상마켓' }).click();
  await press(second, '새 이벤트 등록');
  await second.getByText('임시 저장된 글을 가져오시겠습니까?').waitFor();
  await second.goBack();
  await isAtHome(second);
  await press(second, '새 이벤트 등록');
  await press(second, '아니요');
  await second.getByText('임시 저장된 글을 삭제하시겠습니까?').waitFor();
  await press(second, '아니요');
  await isAtStep(second, 1);
  await openTitle(second);
  await title(second).fill('다섯째 글');
  await press(second, '이전');
  await isAtStep(second, 1);

  await first.reload();
  await isAtStep(first, 2);
  assert.equal(await title(first).inputValue(), '넷째 글');
});

test('two tabs that go on with one draft show one registration, whichever of them is written in', async () => {
  const first = await startRegistration();
  const title = (page: Page) => page.getByLabel('이벤트 제목', { exact: true });
  await press(first, '전체 단계 보기');
  await press(first, '2 이벤트명 단계로 이동');
  await title(first).fill('소금빵 하나 더');
  await press(first, '이전');
  await isAtStep(first, 1);
  await press(first, '전체 단계 보기');
  await press(first, '2 이벤트명 단계로 이동');

  const second = await first.context().newPage();
  await second.goto(`${world.url()}/Home`);
  await second.getByRole('tab', { name: '보상마켓' }).click();
  await press(second, '새 이벤트 등록');
  await press(second, '네');
  await isAtStep(second, 1);
  await press(second, '전체 단계 보기');
  await press(second, /^3 /);
  await second.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
  await press(second, /^소금빵 · /);
  await second.getByRole('radio', { name: /^우유식빵 · / }).click();
  await second.getByLabel('할인율', { exact: true }).fill('');
  await second.keyboard.type('7,5', { delay: 50 });
  await press(second, '임시저장');
  await press(second, '네');
  await second.getByText('현재까지 입력한 내용이 저장됐어요.').waitFor();
  await second.close();

  await title(first).fill('소금빵 하나 더!');
  await press(first, '전체 단계 보기');
  await press(first, /^3 /);
  await isAtStep(first, 3);
  await first.reload();
  await isAtStep(first, 3);
  await first.getByText('소금빵 하나 더!').last().waitFor();
  assert.equal(await first.getByLabel('할인율', { exact: true }).inputValue(), '7.5');
});

test('what was expressly saved is there again after the registration was given up, without what came later', async () => {
  const page = await startRegistration();
  await press(page, '전체 단계 보기');
  await press(page, '2 이벤트명 단계로 이동');
  const title = page.getByLabel('이벤트 제목', { exact: true });
  await title.fill('남길 글');
  await press(page, '임시저장');
  await page.getByText('임시 저장하시겠습니까?', { exact: true }).waitFor();
  for (const name of ['네', '확인']) await press(page, name);
  await title.fill('망친 글');
  await press(page, '임시저장');
  await page.getByText(/^이 글을 이전에 임시 저장한 내용은 사라집니다/).waitFor();
  await press(page, '아니요');
  await press(page, '전체 단계 보기');
  await press(page, /^3 /);
  await isAtStep(page, 3);
  await button(page, '이벤트 등록 취소').filter({ visible: true }).click();
  await press(page, '등록 취소');
  await isAtHome(page);
  await press(page, '새 이벤트 등록');
  await press(page, '네');
  // The card above the buttons waits until its owner has said what such a title sells.
  await page.locator('[value="남길 글"]').last().waitFor();
  assert.equal(await page.locator('[value="망친 글"]').count(), 0);
});

test('giving up a registration has to be confirmed, and leads back to the market', async () => {
  const page = await startRegistration();
  await press(page, '전체 단계 보기');
  await press(page, '2 이벤트명 단계로 이동');
  await page.getByLabel('이벤트 제목', { exact: true }).fill('버릴 글');
  await press(page, '이벤트 등록 취소');
  await press(page, '계속 작성하기');
  await press(page, '이벤트 등록 취소');
  await press(page, '등록 취소');
  await isAtHome(page);
  await page.getByRole('tab', { name: '보상마켓', selected: true }).waitFor();
  await press(page, '새 이벤트 등록');
  await isAtStep(page, 1);
  assert.equal(await page.getByText('임시 저장된 글을 가져오시겠습니까?').count(), 0);
});

test('a guide reads the step out until the advertiser has had enough, also after a reload', async () => {
  const page = await startRegistration();
  const words = '5단계예요. 이벤트 시작일과 종료일을 정하고 날짜를 확인해 주세요.';
  await openRoute(page, 'EventAdd5');
  await lastWords(page, words);
  await page.getByRole('switch', { name: '자동 음성 끄기' }).last().click();
  await lastWords(page, '');
  await press(page, '5단계 안내 다시 듣기');
  await lastWords(page, words);

  await page.reload();
  await page
    .getByText(/^\d단계 진행 중/)
    .last()
    .waitFor();
  await openRoute(page, 'EventAdd5');
  await page.getByRole('switch', { name: '자동 음성 켜기' }).last().waitFor();
  assert.deepEqual(await page.evaluate(() => globalThis.said), []);
});
