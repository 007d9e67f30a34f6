import '../journeys/clientCore.ts';
import type { ChatMessage, Topic } from '@/core/records/chat';
import type { Figure } from './run.ts';

const SMALL = 100;
const LARGE = 100_000;
/** Whole bundles, because a full one is written more slowly than a new one. */
const BATCH = 40;
const ROUNDS = 60;

let lastId = 0;

function newMessage(): ChatMessage {
  lastId += 1;
  return {
    type: 'friChat',
    chatId: `${1_798_793_096_000 + lastId}1002`,
    sendId: 1002,
    chatting: '정자역 5번 출구에서 만나요. 저는 조금 늦을 것 같아요!',
    time: { time: '오후 3:07', date: { year: 2027, month: 3, day: 5 } },
    mirvoInfo: {},
    isOverlapped: false,
    unreadMember: ['1001'],
    order: lastId,
  };
}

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
