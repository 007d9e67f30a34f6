import '../journeys/clientCore.ts';
import type { Topic } from '@/core/records/chat';
import { newMessage } from './newMessage.ts';
import type { Figure } from './run.ts';

const SMALL = 100;
const LARGE = 100_000;
/** Whole bundles, because a full one is written more slowly than a new one. */
const BATCH = 40;
const ROUNDS = 60;

export default async function measure(): Promise<Figure[]> {
  const { deleteChatList, mergeChatList, selectLastestChatListBundle, selectMaxListId } = await import(
    '@/chat/history/messageStore'
  );
  const fill = async (topic: Topic, count: number) => {
    for (let left = count; left > 0; left -= 20) await mergeChatList(topic, Array.from({ length: 20 }, newMessage));
  };
  const add = async (topic: Topic) => {
    for (let count = 0; count < BATCH; count += 1) await mergeChatList(topic, [newMessage()]);
  };
  const open = async (topic: Topic) => {
    for (let count = 0; count < BATCH; count += 1) {
      await Promise.all([selectLastestChatListBundle(topic), selectMaxListId(topic)]);
    }
  };

  /** The quickest batch says what a room costs; the others also say what else the machine was doing. */
  const compare = async (name: string, work: (topic: Topic) => Promise<void>): Promise<Figure> => {
    const best = { small: Number.POSITIVE_INFINITY, large: Number.POSITIVE_INFINITY };
    for (let round = 0; round < ROUNDS; round += 1) {
      // What earlier rounds added would soon make it a large one.
      await deleteChatList('small');
      await fill('small', SMALL);
      for (const topic of ['small', 'large'] as const) {
        const start = performance.now();
        await work(topic);
        best[topic] = Math.min(best[topic], ((performance.now() - start) / BATCH) * 1000);
      }
    }
    const about = `1.2 times the ${best.small.toFixed(0)} µs of a room of ${SMALL}`;
    return { name, value: best.large, unit: 'µs', limit: { amount: best.small * 1.2, about } };
  };

  await fill('large', LARGE);
  return [
    await compare(`open a room of ${LARGE} messages`, open),
    await compare(`add a message to a room of ${LARGE}`, add),
  ];
}
