import { io, type Socket } from 'socket.io-client';
import { closeWithPage } from './closeWithPage';

/** Not connected yet. The server learns which device this is: only so can it tell another one from a line that this one has lost. */
export function openLine(url: string, deviceId: () => Promise<string>, extraHeaders?: Record<string, string>): Socket {
  const line = io(url, {
    forceNew: true,
    autoConnect: false,
    // A browser can send a header of its own only while polling, so every connection starts that way.
    transports: ['polling', 'websocket'],
    extraHeaders,
    auth: (tell) => void deviceId().then((device) => tell({ device })),
  });
  closeWithPage(url, line.io);
  return line;
}
