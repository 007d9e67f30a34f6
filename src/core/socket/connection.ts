import { tokenState } from '@/core/atoms/session';
import { isSetGlobalNoticeState } from '@/core/atoms/settings';
import { readAtom, subscribe } from '@/core/atoms/store';
import { CHAT_URL } from '@/core/config/services';
import { APIfetchRefresh, RefreshRejectedError } from '@/core/http/refresh';
import { currentSession, expireSession } from '@/core/http/session';
import { askOnceBack } from '@/core/reconnection';
import { loadDeviceUuid } from '@/core/storage/deviceUuid';
import type { ClientEvents, SockCSLogin } from '@/core/wire/socket';
import { openSocket, type SocketClient } from '@/platform/socketClient';
import { deliver } from './deliver';

/** The access token that the connection shows; none before a login and after a logout. */
let token: string | undefined;
/** The member who is logged in; the server is told again whenever the connection comes back. */
let login: SockCSLogin | undefined;
let tellPing = () => {};
let tellMissing = () => {};
/** The first one waits for `ConnectSocket`: most logins replace it before anybody has asked the server anything. */
let socket = open();

function open(): SocketClient {
  // Read at each connect, because by then a refresh may have replaced the token.
  let shown = token;
  const header = {
    get authorization() {
      shown = token;
      return `bearer ${token}`;
    },
  };
  const opened = openSocket(CHAT_URL, loadDeviceUuid, token ? header : undefined, (ask) => {
    tellMissing();
    return askOnceBack(ask, true);
  });
  let isSecondTry = false;
  opened.on('RecvData', deliver);
  opened.io.on('ping', () => tellPing());
  opened.on('connect', () => {
    isSecondTry = false;
    if (login) greet(opened, login);
  });
  opened.on('connect_error', () => {
    // Lost connections are tried again by themselves. Where they aren't, the server has refused the token.
    if (opened.active || !token || isSecondTry) return;
    isSecondTry = true;
    // A refresh may have replaced the refused one while the answer was on its way.
    if (token === shown) void changeToken();
    else opened.connect();
  });
  return opened;
}

/** Says as well whether the member wants notifications: a change may have got lost with an earlier connection. */
function greet(to: SocketClient, record: SockCSLogin): void {
  to.emit('Login', record);
  to.emit('setGlobalNotication', { noty: Number(readAtom(isSetGlobalNoticeState)) });
}

function replaceSocket(newToken: string | undefined): SocketClient {
  socket.disconnect();
  token = newToken;
  login = undefined;
  socket = open();
  socket.connect();
  return socket;
}

export const reconnectAuthSocket = (accessToken: string): SocketClient => replaceSocket(accessToken);

export const reconnectNonAuthSocket = (): SocketClient => replaceSocket(undefined);

let newestToken = readAtom(tokenState);

/** The connection lives as long as its login, and shows the token that a refresh brought. */
function followLogin(): void {
  const previous = newestToken;
  newestToken = readAtom(tokenState);
  if (newestToken === previous || newestToken === token || !token) return;
  if (!newestToken) {
    reconnectNonAuthSocket();
    return;
  }
  token = newestToken;
  // What was closed on purpose stays closed.
  if (!socket.active) return;
  socket.disconnect();
  socket.connect();
}

subscribe(followLogin);

/** The server asks from time to time whether this device is still there. */
export function watchPings(listener: () => void): void {
  tellPing = listener;
}

/** Hears of each time when the connection's code didn't come. */
export function watchMissingConnection(listener: () => void): void {
  tellMissing = listener;
}

export const getSocket = (): SocketClient => socket;

/** A connection that is on its way already must not be asked for twice. */
export function ConnectSocket(): void {
  if (!socket.active) socket.connect();
}

export function DisconnectSocket(): void {
  socket.disconnect();
}

export const IsDisconnectedSocket = (): boolean => socket.disconnected;

export const isSocketConnected = (): boolean => socket.connected;

export function logOutSocketOff(): void {
  socket.off('RecvData');
}

export function allSocketOff(): void {
  socket.off();
}

/** Tells the server at once, or as soon as the connection stands. */
export function emit<Event extends keyof ClientEvents>(event: Event, record: ClientEvents[Event]): void {
  socket.emit(event, record);
}

export function emitLogin(record: SockCSLogin): void {
  login = record;
  if (socket.connected) greet(socket, record);
}

/** Renews the access token; the connection follows it. */
export async function changeToken(): Promise<boolean> {
  const session = currentSession();
  if (!session.token) return false;
  try {
    const { accessToken } = await APIfetchRefresh(session.token);
    if (!token) reconnectAuthSocket(accessToken);
    else ConnectSocket();
    return true;
  } catch (error) {
    if (!(error instanceof RefreshRejectedError)) {
      console.log('[SOCKET_REFRESH] transport failed; session preserved');
    } else if (error.why !== 'ended') {
      console.log('[SOCKET_REFRESH] unavailable');
    } else {
      expireSession(session);
    }
    return false;
  }
}
