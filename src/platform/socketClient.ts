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

/**
 * A connection whose code comes when it is first wanted: nobody needs it to log in. What it is told before waits. After a
 * lost connection or a newer client's arrival the code may be missing: `askAgain` says when it is worth another try, until
 * it is released.
 */
export function openSocket(
  url: string,
  deviceId: () => Promise<string>,
  extraHeaders: Record<string, string> | undefined,
  askAgain: (ask: () => void) => () => void,
): SocketClient {
  let line: Socket | undefined;
  let isWanted = false;
  let isComing = false;
  let stopAsking = () => {};
  const told: ((line: Socket) => void)[] = [];
  const tell = (say: (line: Socket) => void) => void (line ? say(line) : told.push(say));

  async function fetchLine(): Promise<void> {
    isComing = true;
    stopAsking();
    try {
      const { openLine } = await import('./socketLine');
      line = openLine(url, deviceId, extraHeaders);
      for (const say of told.splice(0)) say(line);
      if (isWanted) line.connect();
    } catch {
      isComing = false;
      if (isWanted) stopAsking = askAgain(connect);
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
      stopAsking();
      line?.disconnect();
    },
    emit: (event, payload) => tell((to) => to.emit(event, payload)),
    on: (event, listener) => tell((to) => to.on(event, listener)),
    off: (event) => tell((to) => to.off(event)),
    io: { on: (event, listener) => tell((to) => to.io.on(event, listener)) },
  };
}
