import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { DisconnectSocket } from '@/core/socket/connection';
import { wait } from '@/core/wait';
import { guideEntry } from '@/participation/startGuide/reward40';
import { entries } from '@/platform/keyValue.memory';
import { phone } from '@/platform/location.memory';
import { mouth, speech } from '@/platform/speech.memory';
import { App } from '@/shell/App';
import { DEMO_ACCOUNTS, DEMO_PASSWORD, memberByPhone, pointsOf } from '../sandbox/records/members.ts';
import type { Sandbox } from '../sandbox/server/sandbox.ts';
import { type HostView, shownViews } from './hostViews';

/** The local server's data: what a member was really paid, and what it answers next. */
export const { sandbox, keepScreen } = globalThis as unknown as {
  sandbox: Sandbox;
  keepScreen?: (views: HostView[]) => void;
};

export const MEMBER = '01010000001';

// The whole app loads when it is first opened, and the machine may be doing much else.
configure({ asyncUtilTimeout: 60_000 });
afterAll(async () => {
  DisconnectSocket();
  // It says goodbye to the server before it is gone.
  await wait(300);
});

type Role = 'button' | 'tab' | 'checkbox' | 'radio' | 'link';
type Shown = ReturnType<typeof screen.getByText>;

/** What a failed road shows: all texts, and in brackets the names of what can be touched. */
function textsOf(part: unknown): string[] {
  if (typeof part === 'string') return [part];
  if (Array.isArray(part)) return part.flatMap(textsOf);
  const { props, children } = (part ?? {}) as { props?: { accessibilityLabel?: string }; children?: unknown[] };
  const name = props?.accessibilityLabel;
  return [...(name ? [`[${name}]`] : []), ...(children ?? []).flatMap(textsOf)];
}

/** Waits for something to be shown; of several alike the last one lies on top. */
async function find(what: string | RegExp, look: () => Shown[]): Promise<Shown> {
  try {
    return await waitFor(() => look().at(-1) as Shown);
  } catch {
    const shown = textsOf(screen.toJSON()).slice(-150).join(' | ');
    throw new Error(`"${what}" doesn't come, or stays disabled. What is shown last: ${shown}`);
  }
}

/** Of several alike the last one lies on top. As a member would, it waits until that can be pressed. */
function pressable(role: Role, name: string | RegExp): Shown[] {
  const parts = screen.getAllByRole(role, { name });
  expect(parts.at(-1)).toBeEnabled();
  return parts;
}

export const sees = (text: string | RegExp) => find(text, () => screen.getAllByText(text));

/** Every press has a place of its own: where the last one has just been, it would be the second tap of a double tap. */
let pressedAt = 0;

export async function press(name: string | RegExp, role: Role = 'button', taps = 1): Promise<void> {
  const part = await find(name, () => pressable(role, name));
  keepScreen?.(shownViews());
  pressedAt += 100;
  for (let tap = 0; tap < taps; tap += 1) await fireEvent.press(part, { nativeEvent: { pageY: pressedAt } });
}

export async function write(label: string, text: string): Promise<void> {
  await fireEvent.changeText(await find(label, () => screen.getAllByLabelText(label)), text);
}

/**
 * Brings up a keyboard that covers 300 of the screen's 740, and answers how it goes away. As on a phone, its height leaves
 * out the 48 of the bar beneath it.
 */
export async function raiseKeyboard(): Promise<() => Promise<void>> {
  const endCoordinates = { screenX: 0, screenY: 440, width: 360, height: 252 };
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }));
  return () => act(async () => DeviceEventEmitter.emit('keyboardDidHide', null));
}

/** Nothing is measured here: a road says with the event 'layout' how large a part is. */
export const measured = (width: number, height: number) => ({
  nativeEvent: { layout: { x: 0, y: 0, width, height } },
  persist() {},
});

/** The page on top is told that it was scrolled to its end. */
export async function scrollToEnd(): Promise<void> {
  const isPage = ({ type, props }: Shown) => type === 'RCTScrollView' && !props.horizontal;
  const page = await find('a page', () => screen.container.queryAll(isPage));
  await fireEvent(page, 'layout', measured(360, 600));
  await fireEvent(page, 'contentSizeChange', 360, 2000);
  await fireEvent.scroll(page, { nativeEvent: { contentOffset: { y: 1400 } } });
}

export function pointsOfMember(number: string): number {
  const member = memberByPhone(sandbox.db, number);
  return member ? pointsOf(sandbox.db, member.mb_id) : 0;
}

/** Opens the app on a phone in front of Jeongja station. */
export async function startApp(): Promise<void> {
  for (const { id } of DEMO_ACCOUNTS) entries.set(guideEntry(id), 'dismissed');
  const here = { latitude: 37.3661, longitude: 127.1086 };
  phone.fixes = { Low: here, Balanced: here, High: here, Highest: here };
  mouth.voices = [{ identifier: 'yuna', name: '유나', language: 'ko-KR', quality: 'Enhanced' }];
  speech.speak = (_text, { onStart, onDone }) => {
    onStart?.();
    setTimeout(() => onDone?.(), 50);
  };
  await render(<App />);
}

export const isAtHome = () => find('홈', () => screen.getAllByRole('tab', { name: '홈' }));

/** The same for a member who has been here before, and logs in. */
export async function openApp(member = MEMBER): Promise<void> {
  await startApp();
  await write('휴대폰 번호', member);
  await write('비밀번호', DEMO_PASSWORD);
  await press('로그인');
  await isAtHome();
}

/** The member types in a shop and becomes its advertiser. */
export async function openShop(): Promise<void> {
  await press('홈', 'tab');
  await press('광고주로 시작하기');
  await press('명함 없이 광고주 등록 시작');
  await press(/^상호명/);
  await write('상호 수정', '하늘분식');
  await press('저장');
  await press(/^사업장 주소/);
  await write('주소 수정', '경기도 성남시 분당구 정자로 5');
  await press('저장');
  await press(/약정을 확인했습니다/, 'checkbox');
  await press('다음');
  await sees('광고주 등록을 완료하였습니다');
}

/** What has just come up takes no press: it may be the second one for what was there before. */
export const rest = () => wait(700);

/** An owner tries an order on their finished board, approves it, and their event begins. */
export async function approveBoard(): Promise<void> {
  await sees('완성 판매판 보기');
  await rest();
  await press(/장바구니 담기$/);
  await sees('금액·조건 확인');
  await rest();
  await press('금액·조건 확인');
  await sees('결제 조건 확인 완료 · 결제되지 않아요');
  await rest();
  await press('결제 조건 확인 완료 · 결제되지 않아요');
  await press(/^판매판 승인/);
}

/** Lets the clock run so many times as fast for whatever is watched for its time. */
export function runClock(speed: number): void {
  const start = Date.now();
  const began = performance.now();
  jest.spyOn(Date, 'now').mockImplementation(() => start + (performance.now() - began) * speed);
}
