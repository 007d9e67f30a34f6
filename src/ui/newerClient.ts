import { confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { tabMemory } from '@/platform/tabMemory';
import { holdsTypedText } from '@/platform/unsavedWork';
import { updates } from '@/platform/updates';
import { navigationRef } from './navigation/rootNavigation';
import { holdsUnsavedWork } from './unsavedWork';

export const NEWER_CLIENT = {
  title: '새 버전이 나왔어요',
  hint: '앱을 새로 열면 계속할 수 있어요.\n저장하지 않은 글은 사라질 수 있어요.',
  open: '새로 열기',
};

const REOPENED = 'quillora_reopened_at';
/** While a new client reaches one server after the other, a page could else go back and forth between them. */
const REOPEN_EVERY_MS = 10 * 60_000;

/** Screens that hold nothing of the member but what stands in their fields. */
const EMPTY_HANDED = ['Home', 'Login'];

/** Whether code is missing because the server has a newer client by now. Without a connection nobody knows. */
export const isClientOutdated = (): Promise<boolean> => updates.isAvailable().catch(() => false);

export async function openNewerClient(): Promise<void> {
  await updates.download();
  await updates.restart();
}

/**
 * Opens the newer client unasked where the member loses nothing by it: they come back to the page that they want. One that
 * `isStillEmpty`, because the missing code is its own, holds nothing yet.
 */
export function reopenIfHarmless(isStillEmpty: boolean): boolean {
  const pages = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const used = isStillEmpty ? pages.slice(0, -1) : pages;
  const isRecent = Date.now() - Number(tabMemory.read(REOPENED)) < REOPEN_EVERY_MS;
  const isHarmless = used.every(({ name }) => EMPTY_HANDED.includes(name)) && !holdsUnsavedWork() && !holdsTypedText();
  if (isRecent || !isHarmless) return false;
  tabMemory.keep(REOPENED, String(Date.now()));
  void openNewerClient();
  return true;
}

async function offerNewerClient(): Promise<void> {
  const { title, hint, open } = NEWER_CLIENT;
  if (await confirm(title, hint, { yes: open, no: '나중에' })) await openNewerClient();
}

/** For a button whose code didn't come. */
export async function tellMissingCode(error: unknown): Promise<void> {
  console.warn('[CODE_MISSING]', messageOf(error));
  if (await isClientOutdated()) await offerNewerClient();
  else await tell('', '불러오지 못했어요.\n인터넷 연결을 확인하고 다시 눌러 주세요.');
}

let wasOffered = false;

/** For what works unseen, and is asked for again and again: who could lose something is asked once, and then left alone. */
export async function replaceOutdatedClient(): Promise<void> {
  if (!(await isClientOutdated()) || reopenIfHarmless(false) || wasOffered) return;
  wasOffered = true;
  await offerNewerClient();
}
