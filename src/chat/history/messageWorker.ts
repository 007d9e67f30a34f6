/*
 * Worker entry that serves the message table's operations to the store.
 */
import { serveStore } from '@/platform/databaseWorker.web';
import { messageTable } from './messageTable';

serveStore(messageTable);
