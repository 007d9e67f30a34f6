/*
 * Runs a real conversation for tests, with the server's calls and the speech output replaced by
 * fakes. `beginAnew` has to come before `open`, which enters the conversation at once and so
 * starts its loading. From then on each change lands in `held`, where tests wait for it and read
 * it.
 */
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { noticesState } from '@/core/notice';
import { wait } from '@/core/wait';
import type { AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { resetForm } from '@/eventForm/formFields';
import { mouth, speech } from '@/platform/speech.memory';
import { createConversation } from './conversation';
import type { AdvertiserAgentRouteParams } from './routeParams';
import type { Conversation } from './talk';

/** A conversation as a test holds it, with what the server keeps of it. */
export const held = {
  now: {} as Conversation,
  kept: [] as AgentMessage[],
  sent: [] as [path: string, body: Record<string, unknown>][],
  leave: () => {},
  // Does nothing at first, so that the first `open` can call it like any later one.
  unfollow: () => {},
};

export const lastText = () => held.now.messages.at(-1)?.text;

export async function until(isSo: () => boolean): Promise<void> {
  // Looks up to 200 times, 10 ms apart, so it gives up after some two seconds and shows the
  // messages so far.
  for (let patience = 200; !isSo(); patience -= 1) {
    if (patience === 0) throw new Error(`still ${JSON.stringify(held.now.messages)}`);
    await wait(10);
  }
}

export function open(params: AdvertiserAgentRouteParams = {}) {
  const agent = createConversation(params);
  // A former visit may still have something to say.
  held.unfollow();
  // Follows before entering, so that what the opening changes is seen too. `now` is replaced each
  // time: read it afresh from `held`.
  held.unfollow = agent.follow((next) => {
    held.now = next;
  });
  held.leave = agent.enter();
  return agent;
}

/** Nobody has said anything yet. The calls are a mock of the test's own. */
export function beginAnew(): void {
  resetForm();
  writeAtom(noticesState, []);
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
  held.sent = [];
  held.kept = [];
  mouth.spoken = [];
  speech.speak = (text, utterance) => {
    mouth.spoken.push({ text, ...utterance });
    // Speech ends in a later task, never inside `speak` itself.
    setTimeout(() => utterance.onDone?.());
  };
  (APIfetch as jest.Mock).mockImplementation(async (path: string, body: Record<string, unknown>) => {
    await wait(1);
    held.sent.push([path, body]);
    // `kept` is read when the call is answered, so a test may fill it after `beginAnew`.
    return { ok: true, status: 200, data: body.action === 'get' ? { context: held.kept } : {} };
  });
}

/** Answers the question that comes up. */
export async function answer(choice: string) {
  await until(() => readAtom(noticesState).length > 0);
  const [notice] = readAtom(noticesState);
  notice?.answer(notice.buttons.findIndex(({ text }) => text === choice));
  // Gives the code that waited for the answer a moment to go on.
  await wait(1);
}

export const ASKS_FOR_PLACE = '안녕하세요! 광고를 등록할 가게 위치를 말씀해 주세요.';
export const TAKEN = '인식된 정보를 입력에 반영했습니다.';
