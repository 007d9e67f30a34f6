import type { Socket } from 'socket.io-client';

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

/** After a lost connection the line's code may be missing as well. */
const TRY_AGAIN_MS = 3000;

/** A connection whose code comes when it is first wanted: nobody needs it to log in. What it is told before waits. */
export function openSocket(
  url: string,
  deviceId: () => Promise<string>,
  extraHeaders?: Record<string, string>,
): SocketClient {
  let line: Socket | undefined;
  let isWanted = false;
  let isComing = false;
  const told: ((line: Socket) => void)[] = [];
  const tell = (say: (line: Socket) => void) => void (line ? say(line) : told.push(say));

  async function fetchLine(): Promise<void> {
    isComing = true;
    try {
      const { openLine } = await import('./socketLine');
      line = openLine(url, deviceId, extraHeaders);
      for (const say of told.splice(0)) say(line);
      if (isWanted) line.connect();
    } catch {
      await new Promise((wake) => setTimeout(wake, TRY_AGAIN_MS));
      isComing = false;
      if (isWanted) connect();
    }
  }

  function connect(): void {
    isWanted = true;
    if (line) line.connect();
    else if (!isComing) void fetchLine();
  }

  return {
    get connected() {
      return line?.connected ?? false;
    },
    get disconnected() {
      return !line?.connected;
    },
    get active() {
      return line?.active ?? isWanted;
    },
    connect,
    disconnect() {
      isWanted = false;
      line?.disconnect();
    },
    emit: (event, payload) => tell((to) => to.emit(event, payload)),
    on: (event, listener) => tell((to) => to.on(event, listener)),
    off: (event) => tell((to) => to.off(event)),
    io: { on: (event, listener) => tell((to) => to.io.on(event, listener)) },
  };
}
