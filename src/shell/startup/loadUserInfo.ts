import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { loadRewardStatus } from '@/advertiser/loadRewardStatus';
import { beginHistoryAfter, createTableChatList } from '@/chat/history/messageStore';
import { startReceiving } from '@/chat/messages/takeRecord';
import { loadChatRoomsFromServer, loadFriendListFromServer } from '@/chat/serverLists';
import { isAdvertiserState, isChargeAlramState } from '@/core/atoms/advertiser';
import { isChatRoomListOutdatedState, isLoadCompleteState } from '@/core/atoms/chat';
import { restoreKeptAtoms } from '@/core/atoms/kept';
import { idState, isFriendListOutdatedState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { tell, toast } from '@/core/notice';
import { reconnectAuthSocket, watchMissingConnection } from '@/core/socket/connection';
import { loadChargeReminderDay, loadIsCheckNotAgain } from '@/core/storage/settings';
import { formatCurrentDate } from '@/core/values/dates';
import { messageOf } from '@/core/values/messageOf';
import { wait } from '@/core/wait';
import { runtime } from '@/platform/runtime';
import { askForTracking, isTrackingAllowed } from '@/platform/tracking';
import { isClientOutdated, reopenIfHarmless, replaceOutdatedClient } from '@/ui/newerClient';
import { shouldShowAdSlotRepurchaseModal } from '@/wallet/shouldShowAdSlotRepurchaseModal';
import { fetchEventPage } from './screensAhead';
import { settleBrowsingLocation } from './settleBrowsingLocation';

async function remindOfUsedUpSlots(): Promise<void> {
  const status = await loadRewardStatus();
  if (!status) return;
  const isDue = shouldShowAdSlotRepurchaseModal(status.remainingReward, status);
  if (!isDue || (await loadIsCheckNotAgain()) === true) return;
  // A page that is loaded anew is no new login.
  if ((await loadChargeReminderDay()) !== formatCurrentDate()) writeAtom(isChargeAlramState, true);
}

async function settleAdvertiser(): Promise<void> {
  await checkAdvertiser({ tellsLoss: true, alertContext: 'post_login' });
  if (readAtom(isAdvertiserState) === true) await remindOfUsedUpSlots();
}

async function loadPeople(): Promise<void> {
  const myId = readAtom(idState);
  await loadChatRoomsFromServer(loadFriendListFromServer());
  if (readAtom(idState) !== myId) return;
  const isOutdated = readAtom(isFriendListOutdatedState) || readAtom(isChatRoomListOutdatedState);
  if (isOutdated) toast('친구와 채팅방을 새로 불러오지 못했어요.');
}

/** Home waits longest for these. */
async function fetchEvents(located: Promise<void>): Promise<void> {
  const { askForEventsAhead } = await import('@/market/events/useLiveEvents');
  await askForEventsAhead(located);
}

async function askPermissions(located: Promise<void>): Promise<void> {
  await located;
  if (!(await isTrackingAllowed()) && !(await askForTracking())) void tell('', '추적 권한을 허용해 주세요.');
}

/** No step keeps the member from Home: what it would have brought is missing there, and that screen says so. */
const attempt = (step: string, work: Promise<unknown>) =>
  work.catch((error) => console.warn('[POST_LOGIN] step failed', { step, message: messageOf(error) }));

/** Friends and rooms that take longer come while the member is at Home already. */
const LISTS_LIMIT_MS = 3000;
/**
 * The member may take longer to answer the phone's questions; the answer still counts, at Home. A browser's questions lie
 * beside the page, and many people leave them there.
 */
const QUESTIONS_LIMIT_MS = runtime.native ? 8000 : 1000;
/** The history waits no longer for the events: a member may have opened a chat room by then. */
const HISTORY_LIMIT_MS = 5000;

/** The history's code comes from the server, which may have a newer client by now and none of this page's code. */
async function prepareHistory(): Promise<void> {
  const isReady = await createTableChatList();
  if (!isReady && (await isClientOutdated())) reopenIfHarmless(true);
}

/** Fetches what the member's screens share, and opens the chat connection. `isLinked`: a link leads past Home. */
export async function loadUserInfo(isLinked = false): Promise<void> {
  const records = attempt('records', restoreKeptAtoms());
  const located = settleBrowsingLocation();
  // Where it fails, the screen asks again and tells.
  const events = isLinked ? Promise.resolve() : fetchEvents(located).catch(() => {});
  void events.then(fetchEventPage);
  beginHistoryAfter(Promise.race([events, wait(HISTORY_LIMIT_MS)]));
  // Not awaited: whatever reads the history queues up behind it by itself.
  void prepareHistory();
  await Promise.all([
    attempt('advertiser', settleAdvertiser()),
    records,
    // The records tell when something was last said in each room: that is the rooms' order.
    Promise.race([attempt('people', records.then(loadPeople)), wait(LISTS_LIMIT_MS)]),
    Promise.race([attempt('permissions', askPermissions(located)), wait(QUESTIONS_LIMIT_MS)]),
  ]);
  const token = readAtom(tokenState);
  startReceiving();
  watchMissingConnection(replaceOutdatedClient);
  if (token) reconnectAuthSocket(token);
  writeAtom(isLoadCompleteState, true);
}
