import type { Manager } from 'socket.io-client';

/** A phone that ends the app closes its lines with it. */
export function closeWithPage(_url: string, _connection: Manager): void {}
