import type { AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { loadContext, persistMessage } from './campaign';
import type { Conversation } from './talk';

/** The conversation as it stands. The server keeps its messages, and a later visit begins with them. */
export function createTranscript(opening: Conversation) {
  let now = opening;
  let show = (_now: Conversation) => {};
  /** Messages are stored in the order in which they were given, once the former ones are known. */
  let stored: Promise<unknown> = Promise.resolve();

  const change = (changes: Partial<Conversation>) => {
    now = { ...now, ...changes };
    show(now);
  };

  async function bringFormer(): Promise<void> {
    const [greeting] = now.messages;
    const former = greeting ? await loadContext(greeting) : [];
    if (former.length > 0) change({ messages: [...former, ...now.messages.slice(1)] });
  }

  return {
    now: () => now,
    change,
    add(message: AgentMessage): void {
      change({ messages: [...now.messages, message] });
      stored = stored.then(() => persistMessage(message));
    },
    /** Puts what was said in former visits in the place of the greeting. */
    recall(): void {
      stored = bringFormer();
    },
    untilStored: () => stored,
    /** Tells of each change, until the answer is called. */
    follow(onChange: (now: Conversation) => void): () => void {
      show = onChange;
      onChange(now);
      return () => {
        show = () => {};
      };
    },
  };
}
