import { emit } from '../socket/connection';
import type { SockCSDeletePushToken } from '../wire/socket';

export const DeletePushTokenSocketEmit = (record: SockCSDeletePushToken): void => emit('DeletePushToken', record);
