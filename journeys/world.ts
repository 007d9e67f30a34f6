import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { join } from 'node:path';
import { after, afterEach, before } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser, BrowserContext, BrowserContextOptions, Page } from 'playwright-core';
import { advertiserOf, registerAdvertiser } from '../sandbox/records/advertisers.ts';
import { type ApprovedItem, keepMenu as keepKiosk } from '../sandbox/records/approvedMenus.ts';
import { DEMO_ACCOUNTS, DEMO_PASSWORD } from '../sandbox/records/members.ts';
import { kioskOf } from '../sandbox/records/ownedKiosks.ts';
import { startServer } from '../sandbox/server/server.ts';
import { openBrowser } from './browser.ts';
import './clientCore.ts';

/** Only a journey that hangs waits so long: the machine may be doing much else. */
const PATIENCE_MS = 60_000;

export const MEMBER = '01010000001';
export const FRIEND = '01010000002';
export const ADVERTISER = '01010000003';
export const KAKAO_MEMBER = '01010000004';
export { DEMO_PASSWORD };

/** The square in front of Jeongja station, where the demonstration shops stand. */
export const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** What got no answer is asked for again by itself as well: on a busy machine the app may be quicker. */
export const tryAgain = (page: Page) =>
  button(page, '다시 시도')
    .click({ timeout: 2000 })
    .catch(() => {});

/** Home stands as soon as its tabs do. */
export const isAtHome = (page: Page) => page.getByRole('tab', { name: '홈', exact: true }).waitFor();

/** For members who followed a link: it opens above Home. */
export async function logInOnTheWay(page: Page, phone = MEMBER): Promise<void> {
  const number = page.getByLabel('휴대폰 번호', { exact: true });
  await number.fill(phone);
  // No member types so soon that the number this phone remembers appears in the midst of theirs.
  if ((await number.inputValue()).replaceAll('-', '') !== phone) await number.fill(phone);
  await page.getByLabel('비밀번호', { exact: true }).fill(DEMO_PASSWORD);
  await button(page, '로그인').click();
}

export async function logIn(page: Page, phone = MEMBER): Promise<void> {
  await logInOnTheWay(page, phone);
  await isAtHome(page);
}

/** Gives the phone a quick Korean voice. Without any the browser takes as long as a reader would. */
export const talkFast = (page: Page) =>
  page.addInitScript(() => {
    const voice = { lang: 'ko-KR', name: '유나', voiceURI: 'yuna' };
    const speak = (utterance: SpeechSynthesisUtterance) =>
      setTimeout(() => {
        utterance.onstart?.({} as SpeechSynthesisEvent);
        utterance.onend?.({} as SpeechSynthesisEvent);
      }, 500);
    const speechSynthesis = { getVoices: () => [voice], speak, cancel() {} };
    Object.defineProperty(window, 'speechSynthesis', { value: speechSynthesis });
    window.SpeechSynthesisUtterance = class {} as typeof SpeechSynthesisUtterance;
  });

/** A photo of the bakery's menu board; another one for each number, which a part of its own holds behind the picture. */
export const menuPhoto = (number: number) => ({
  name: `${number}.png`,
  mimeType: 'image/png',
  buffer: Buffer.concat([
    readFileSync('sandbox/pictures/boards/bakery.png'),
    Buffer.from(`\0\0\0\x01page${number}.sum`),
  ]),
});

/** An owner makes sure that the phone keeps their menu as it stands. */
export async function keepMenu(page: Page): Promise<void> {
  await button(page, /^(임시저장|자동 저장됨)$/)
    .filter({ visible: true })
    .click();
  await page.getByText('임시 저장 완료').waitFor();
  await button(page, '확인').click();
}

/** An owner tries an order on their finished board, approves it, and their event begins. */
export async function approveBoard(page: Page): Promise<void> {
  await page.getByText('완성 판매판 보기').waitFor();
  await button(page, /장바구니 담기$/)
    .first()
    .click();
  await button(page, '금액·조건 확인').click();
  await button(page, '결제 조건 확인 완료 · 결제되지 않아요').click();
  await button(page, '판매판 승인 · 이벤트 등록 시작 →').click();
}

interface Finish {
  /** Typed where the service has none to propose. */
  introduction?: string;
  /** What opens the preview of the page. */
  preview?: string;
  /** The button of the hours; empty for a closed day, which has none. */
  hours?: string;
}

/** Puts a photo of its own into the step that asks for pictures, and agrees to it. */
export async function addPhoto(page: Page): Promise<void> {
  await button(page, '＋ 사진·GIF 추가').last().click();
  const chosen = page.waitForEvent('filechooser');
  await button(page, '휴대폰·컴퓨터의 사진 올리기').last().click();
  await (await chosen).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() });
  await page.getByRole('checkbox').last().click();
}

/** Once a shop has said what its event offers: the other steps by thumb, a look at the preview, and the application. */
export async function finishRegistration(
  page: Page,
  { introduction = '', preview = '+40P 적립 체험하기', hours = '09–18시' }: Finish = {},
): Promise<void> {
  const press = (name: string | RegExp) => button(page, name).last().click();
  await addPhoto(page);
  await press('다음 · 기간 설정');
  await press('7일 기간 선택');
  await press('다음 · 운영 시간');
  if (hours) await press(hours);
  await press('다음 · 7단계');
  for (const step of [7, 8]) {
    // Until its draft is kept, the step before still asks the same.
    await page.waitForURL(new RegExp(`/EventAdd${step}`));
    if (introduction && step === 8) {
      await page.getByText('고객에게 자세히 알려주세요').waitFor();
      await press('직접 수정');
      await page.getByLabel('이벤트 소개 문구 수정').fill(introduction);
    }
    await page.getByText('내용이 맞아요', { exact: true }).filter({ visible: true }).last().click();
    await press(`다음 · ${step + 1}단계`);
  }
  await press('이 카드가 마음에 들어요');
  await press(preview);
  await press('미리보기 완료');
  await press('등록 신청하기');
  await page.getByText('신청이 접수되었습니다.').waitFor();
}

/** For what no page shows: something the server has heard, or one of its members holds. */
export async function untilTrue(ask: () => Promise<boolean>): Promise<void> {
  for (const end = Date.now() + PATIENCE_MS; Date.now() < end; ) {
    if (await ask()) return;
    await wait(100);
  }
  throw new Error(`never true: ${ask}`);
}

/**
 * Reads a page down to its end, and presses the button that waits there for whoever has seen it all. The end moves away
 * as long as something above it is still on its way.
 */
export async function pressAtEnd(page: Page, name: string | RegExp): Promise<void> {
  const end = button(page, name).last();
  await page.mouse.move(195, 400);
  await untilTrue(async () => {
    await page.mouse.wheel(0, 20_000);
    return end.isVisible();
  });
  await end.click();
}

/** Lets the time of an event's story pass as fast as its pictures come. The page needs a clock of its own for that. */
export async function watchStory(page: Page): Promise<void> {
  const story = page.getByTestId('event-advertisement-player');
  await story.waitFor();
  while (await story.isVisible()) {
    // Pictures that nobody sees may never be asked for.
    await page.waitForFunction(() => [...document.images].every((image) => image.complete || !image.checkVisibility()));
    await page.clock.runFor(500);
  }
}

/** Holds a finger still once the map has followed it. Else the map glides on, by as much as the machine was quick. */
export const restFinger = (page: Page) =>
  page.evaluate(() => new Promise((rested) => requestAnimationFrame(() => setTimeout(rested, 200))));

/**
 * Back as the browser's own button does it, from wherever the history is heading. Playwright's names an entry instead, and
 * comes to nothing where the app is on its way there.
 */
async function pressBack(page: Page): Promise<null> {
  const moved = page.waitForEvent('framenavigated');
  await page.evaluate(() => history.back());
  await moved;
  return null;
}

/**
 * Leaves a page, also by a reload. That comes to nothing where the app is just moving in its history, without any request:
 * whoever sees it presses again.
 */
async function leavePage<Answer>(page: Page, leave: () => Promise<Answer>): Promise<Answer> {
  const asked = page.waitForRequest((request) => request.isNavigationRequest()).catch(() => {});
  const moved = page.waitForEvent('framenavigated').catch(() => {});
  const left = leave();
  await Promise.race([moved, left.catch(() => {})]);
  const isLost = await Promise.race([asked.then(() => false), wait(1000, true)]);
  return isLost ? leavePage(page, leave) : left;
}

/** Two presses belong together, however busy the machine is: time stands still for the page until both are done. */
export async function inOneMoment(page: Page, press: () => Promise<unknown>): Promise<void> {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
  await press();
  await page.clock.runFor(1000);
  await page.clock.resume();
}

/** The server does what it is asked next, and its answer gets lost. */
export const loseAnswer = (page: Page, path: string) =>
  page.route(
    `**/${path}`,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

/** The app gives up on an answer after ten seconds, which a busy machine may need for what has to come before it. */
export const waitLong = (page: Page) =>
  page.evaluate(() => {
    AbortController.prototype.abort = () => {};
  });

/** Opens a page that nothing in the app leads to yet, as one of its screens would. */
export async function openRoute(page: Page, name: string, params: Record<string, unknown> = {}): Promise<void> {
  await page.getByRole('button').first().waitFor();
  await page.evaluate(([name, params]) => globalThis.openAppRoute(name, params), [name, params] as const);
}

declare global {
  /** The local client's door: see src/shell/entry.ts. */
  var openAppRoute: (name: string, params: Record<string, unknown>) => void;
}

/** Members who have been here before aren't met by the start guide. */
async function putGuideAway(context: BrowserContext): Promise<void> {
  const { guideEntry } = await import('@/participation/startGuide/reward40');
  const keys = DEMO_ACCOUNTS.map(({ id }) => guideEntry(id));
  await context.addInitScript((entries) => {
    for (const key of entries) localStorage.setItem(key, 'dismissed');
  }, keys);
}

/** The files of the client's code that hold certain words. There have to be some: else a journey would try nothing. */
export function clientFilesWith(words: RegExp): { name: string; code: string }[] {
  const folder = join(process.env.QUILLORA_CLIENT ?? 'build/web', '_expo/static/js/web');
  const found = readdirSync(folder)
    .filter((name) => name.endsWith('.js'))
    .map((name) => ({ name, code: readFileSync(join(folder, name), 'utf8') }))
    .filter(({ code }) => words.test(code));
  assert.ok(found.length > 0, `no file of the client holds ${words}`);
  return found;
}

const RENEWED = /(UI_RENEWAL_V1\W+)true/;

/** The same client, built for the older interface. */
export async function withOlderInterface(page: Page): Promise<void> {
  for (const { name, code } of clientFilesWith(RENEWED)) {
    const body = code.replace(RENEWED, '$1false');
    await page.route(`**/${name}`, (route) => route.fulfill({ body, contentType: 'text/javascript' }));
  }
}

/** No page of a journey lives long enough to earn back what the browser's optimising compilers cost. */
const QUICK_CODE = '--js-flags=--liftoff-only,--no-opt,--no-maglev';

interface PhoneOptions extends BrowserContextOptions {
  /** What the page opens first. */
  path?: string;
  /** Done to the page before it opens anything. */
  prepare?: (page: Page) => Promise<unknown>;
  isNewcomer?: boolean;
}

/** One server and one browser for a file of journeys; every journey gets a fresh member phone. */
export function openWorld() {
  let server: Awaited<ReturnType<typeof startServer>>;
  let browser: Promise<Browser> | undefined;
  const contexts: BrowserContext[] = [];

  before(async () => {
    server = await startServer({ port: 0, client: process.env.QUILLORA_CLIENT ?? 'build/web', control: true });
  });
  // A page that nobody looks at any more goes on drawing, and slows down those that come after it.
  afterEach(async () => {
    const leave = async (context: BrowserContext) => {
      // What the app still asks for would fail on its way through a journey's own hands.
      const asking = [context, ...context.pages()];
      await Promise.all(asking.map((place) => place.unrouteAll({ behavior: 'ignoreErrors' })));
      await context.close();
    };
    await Promise.all(contexts.splice(0).map(leave));
  });
  after(async () => {
    await (await browser)?.close();
    await server?.close();
  });

  const call = async (path: string, body?: unknown) => {
    const response = await fetch(`${server.url}/sandbox/${path}`, {
      method: body === undefined ? 'GET' : 'POST',
      headers: { 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return response.json();
  };

  return {
    url: () => server.url,
    /** A new phone-sized page with its own storage. */
    async phone({ path = '/', prepare, isNewcomer = false, ...options }: PhoneOptions = {}): Promise<Page> {
      browser ??= openBrowser([QUICK_CODE]);
      const context = await (await browser).newContext({
        viewport: { width: 390, height: 844 },
        locale: 'ko-KR',
        timezoneId: 'Asia/Seoul',
        geolocation: JEONGJA,
        permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
        ...options,
      });
      contexts.push(context);
      context.setDefaultTimeout(PATIENCE_MS);
      if (!isNewcomer) await putGuideAway(context);
      context.on('page', (page) => {
        const [reload, goto] = [page.reload.bind(page), page.goto.bind(page)];
        page.goBack = () => pressBack(page);
        page.reload = (options) => leavePage(page, () => reload(options));
        page.goto = (url, options) => leavePage(page, () => goto(url, options));
      });
      const page = await context.newPage();
      await prepare?.(page);
      await page.goto(server.url + path);
      return page;
    },
    reset: () => call('reset', {}),
    answer: (
      path: string,
      answer: { times?: number; status?: number; body?: unknown; delayMs?: number; drop?: 'before' | 'after' },
    ) => call('answer', { path, ...answer }),
    /** From now on the computer firm is the advertiser's. */
    ownComputerFirm() {
      const shop = { name: 'DI zav', homepageUrl: 'https://pc.quillora.example' };
      registerAdvertiser(server.sandbox.db, 1003, shop);
    },
    /** Another phone of the advertiser's changes what their kiosk sells. */
    changeKiosk(change: (sold: ApprovedItem[]) => ApprovedItem[]) {
      const { db } = server.sandbox;
      const sold = kioskOf(db, 1003, server.url)?.menuItems ?? [];
      keepKiosk(db, 1003, change(sold.map((item) => ({ imageUri: null, description: '', ...item }))));
    },
    /** From now on a shop can have so many more members rewarded. */
    leaveRewards(ownerId: number, left: number) {
      const { db } = server.sandbox;
      const used = Number(advertiserOf(db, ownerId)?.used_reward);
      db.prepare('UPDATE advertiser SET total_reward = ? WHERE mb_id = ?').run(used + left, ownerId);
    },
    /** Keeps the next answer back, for as long as the journey wants: `isAsked` tells when the server has the question. */
    hold(path: string, answer: { status?: number; body?: unknown } = {}) {
      const moment = () => Promise.withResolvers<void>();
      const [asked, released, sent] = [moment(), moment(), moment()];
      const hold = (reply: ServerResponse) => {
        asked.resolve();
        reply.once('finish', sent.resolve);
        return released.promise;
      };
      server.sandbox.control.force(path, { ...answer, times: 1, hold });
      return {
        isAsked: asked.promise,
        release: released.resolve,
        /** Ends when who asked has heard the answer, and a page has drawn whatever it makes of it. */
        async deliver(page?: Page) {
          const heard = page?.waitForResponse(`**/${path}`);
          released.resolve();
          await sent.promise;
          // What the server says later is heard later.
          await call('calls');
          await (await heard)?.finished();
          await page?.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
        },
      };
    },
    calls: (
      path: string,
    ): Promise<{ path: string; at: number; body: Record<string, unknown>; authorized: boolean }[]> =>
      call(`calls?path=${encodeURIComponent(path)}`),
    /** How many were written. One that went out while the phone still connected may be sent twice. */
    async sentMessages(): Promise<number> {
      const sent: { body: Record<string, unknown> }[] = await call('calls?path=socket:SendChat');
      return new Set(sent.map(({ body }) => body.chatId)).size;
    },
    expire: (phone: string, token: 'access' | 'refresh') => call('expire', { phone, token }),
    /** Tells a member's phones something, as soon as one of them is there to hear it. */
    send: (phone: string, record: Record<string, unknown>) =>
      untilTrue(async () => (await call('send', { phone, record })).ok === true),
    /** What no phone of the member has yet said to have, the oldest first. */
    waiting: (phone: string): Promise<Record<string, unknown>[]> => call(`waiting?phone=${phone}`),
    /** Ends the review of every event that waits for it. */
    approve: (): Promise<{ approved: number }> => call('approve', {}),
    /** Breaks every chat connection; the phones make new ones by themselves. */
    cut: () => call('cut', {}),
    member: (phone: string) => call(`member?phone=${phone}`),
    /** What the push service would have brought to a member's phone, the latest last. */
    pushes: (phone: string): Promise<Record<string, unknown>[]> => call(`pushes?phone=${phone}`),
    /** What the service has on record of money, the latest last. */
    records() {
      const { db } = server.sandbox;
      return {
        payouts: db
          .prepare('SELECT mb_id, bank, number, point FROM withdrawal ORDER BY id')
          .all()
          .map((row) => ({ ...row })),
        payments: db.prepare('SELECT * FROM payment').all(),
      };
    },
    /** Whom the push service reaches, and at which address. */
    pushTokens: () =>
      server.sandbox.db
        .prepare('SELECT * FROM push_token')
        .all()
        .map((row) => ({ ...row })),
  };
}
