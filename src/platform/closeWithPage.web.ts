import type { Manager } from 'socket.io-client';

/**
 * A web socket ends with its page. One that was just taking over from polling doesn't: between two requests nothing
 * breaks, and the server would take the member for connected until a ping stays unanswered.
 */
export function closeWithPage(url: string, connection: Manager): void {
  addEventListener('pagehide', () => {
    // There is none before the first connection.
    const engine: Manager['engine'] | undefined = connection.engine;
    if (!engine?.id || engine.transport.name !== 'polling') return;
    const session = new URL(`/socket.io/?EIO=4&transport=polling&sid=${engine.id}`, url);
    // The protocol's packet that closes a connection.
    navigator.sendBeacon(session, '1');
  });
}
