import type { Page } from 'playwright-core';
import { newMessage } from './newMessage.ts';

const BATCH = 2000;

declare global {
  /** The one in which the app keeps its messages. */
  var messageWorker: Worker;
}

/** Done to a page before it opens the app, whose own worker then fills the room. */
export const watchForWorker = (page: Page) =>
  page.addInitScript(() => {
    const send = Worker.prototype.postMessage;
    Worker.prototype.postMessage = function (this: Worker, question: { name?: string; values?: unknown }, ...rest) {
      if (question?.name && question.values) globalThis.messageWorker = this;
      return send.call(this, question, ...(rest as unknown as []));
    };
  });

/** Writes a long conversation into a member's history; one message in `every` holds the word. */
export async function fillRoom(page: Page, owner: number, topic: string, count: number, word: string, every: number) {
  await page.waitForFunction(() => globalThis.messageWorker);
  for (let written = 0; written < count; written += BATCH) {
    const chats = Array.from({ length: BATCH }, (_, place) => {
      const chat = newMessage();
      return place % every === 0 ? { ...chat, chatting: `${word} ${chat.chatting}` } : chat;
    });
    const values = [String(owner), [[topic, chats.reverse()]]];
    await page.evaluate(
      (given) =>
        new Promise<void>((done, failed) => {
          const id = -Math.random();
          const hear = ({ data }: MessageEvent<{ id: number; failure?: string }>) => {
            if (data.id !== id) return;
            globalThis.messageWorker.removeEventListener('message', hear);
            if (data.failure === undefined) done();
            else failed(new Error(data.failure));
          };
          globalThis.messageWorker.addEventListener('message', hear);
          globalThis.messageWorker.postMessage({ id, name: 'merge', values: given });
        }),
      values,
    );
  }
}
