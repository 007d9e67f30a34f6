/*
 * Plays a socket connection in memory: `emit` only records, and `receive` calls the listeners as
 * if the server had sent something. `openSocket` lists each new connection in `openedSockets`,
 * where it can be found and driven; it stays unconnected until `connect` is called.
 */
import type { SocketClient } from './socketClient';

export class MemorySocket implements SocketClient {
  connected = false;
  emitted: [event: string, payload: unknown][] = [];
  readonly headers?: Record<string, string>;
  /**
   * Listeners here share the map with the socket's own, so `receive('ping')` reaches them and
   * `off()` removes them too.
   */
  readonly io = { on: (event: 'ping', listener: () => void) => this.on(event, listener) };
  private listeners = new Map<string, ((payload: unknown) => void)[]>();

  constructor(headers?: Record<string, string>) {
    this.headers = headers;
  }
  get disconnected() {
    return !this.connected;
  }
  /**
   * There is no state of trying to connect here, so this equals `connected`.
   */
  get active() {
    return this.connected;
  }
  connect() {
    this.connected = true;
    this.receive('connect');
  }
  /**
   * Plays no event: listeners for "disconnect" hear of it only through `receive('disconnect')`.
   */
  disconnect() {
    this.connected = false;
  }
  emit(event: string, payload: unknown) {
    this.emitted.push([event, payload]);
  }
  on(event: string, listener: (payload: unknown) => void) {
    // Makes a new array instead of pushing, so a listener added while `receive` is running isn't
    // called for that same event.
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
  }
  off(event?: string) {
    if (event) this.listeners.delete(event);
    else this.listeners.clear();
  }
  /** Plays an event of the server. */
  receive(event: string, payload?: unknown) {
    for (const listener of this.listeners.get(event) ?? []) listener(payload);
  }
}

/** Every connection opened so far; the last one is in use. */
export const openedSockets: MemorySocket[] = [];

export function openSocket(_url: string, _deviceId: unknown, headers?: Record<string, string>): SocketClient {
  const socket = new MemorySocket(headers);
  openedSockets.push(socket);
  return socket;
}
