import { io } from 'socket.io-client';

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
  /** Without an event, removes every listener. */
  off(event?: string): unknown;
}

export function openSocket(url: string, extraHeaders?: Record<string, string>): SocketClient {
  // A browser can send a header of its own only while polling, so every connection starts that way.
  return io(url, { forceNew: true, transports: ['polling', 'websocket'], extraHeaders });
}
