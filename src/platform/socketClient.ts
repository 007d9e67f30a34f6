import { io } from 'socket.io-client';
import { closeWithPage } from './closeWithPage';

/** The part of a Socket.IO connection that the app uses. */
export interface SocketClient {
  readonly connected: boolean;
  readonly disconnected: boolean;
  /** True while it is connected or tries to be. */
  readonly active: boolean;
  connect(): unknown;
  disconnect(): unknown;
  emit(event: string, payload: unknown): unknown;
  /** The server may ask to hear that an event has arrived: the listener then gets `acknowledge`. */
  on(event: string, listener: (payload: unknown, acknowledge?: () => void) => void): unknown;
  /** The line beneath: it answers each "ping" of the server, which sends the next one only then. */
  readonly io: { on(event: 'ping', listener: () => void): unknown };
  /** Without an event, removes every listener. */
  off(event?: string): unknown;
}

/** Not connected yet. The server learns which device this is: only so can it tell another one from a line that this one has lost. */
export function openSocket(
  url: string,
  deviceId: () => Promise<string>,
  extraHeaders?: Record<string, string>,
): SocketClient {
  const socket = io(url, {
    forceNew: true,
    autoConnect: false,
    // A browser can send a header of its own only while polling, so every connection starts that way.
    transports: ['polling', 'websocket'],
    extraHeaders,
    auth: (tell) => void deviceId().then((device) => tell({ device })),
  });
  closeWithPage(url, socket.io);
  return socket;
}
