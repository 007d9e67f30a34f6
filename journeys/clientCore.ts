import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { ApiResult } from '@/core/http/answer';
import type { FetchOptions } from '@/core/http/calls';
import type { AnswerOf, ApiPath, BodyOf } from '@/core/wire/payload';
import { DEMO_PASSWORD } from '../sandbox/records/members.ts';

const SOURCES = resolve(import.meta.dirname, '../src');

/**
 * Lets Node load the client's own core, on a phone in memory, so that it can talk to a real server without a screen.
 * A number in the address makes a module that of another phone, and so all that it imports: these chat for real.
 */
registerHooks({
  resolve(name, { parentURL = '', ...context }, next) {
    const parent = parentURL.startsWith('file:') ? fileURLToPath(parentURL) : '';
    const isLocal = name.startsWith('.') && parent.startsWith(SOURCES);
    if (!isLocal && !name.startsWith('@/')) return next(name, { parentURL, ...context });
    const phone = /\?phone=\d+$/.exec(name)?.[0] ?? /\?phone=\d+$/.exec(parentURL)?.[0] ?? '';
    const module = name.replace(phone, '');
    const path = isLocal ? join(dirname(parent), module) : join(SOURCES, module.slice(2));
    const isReal = phone !== '' && path.endsWith('/socketClient');
    const file = [...(isReal ? [] : [`${path}.memory.ts`]), `${path}.ts`].find((candidate) => existsSync(candidate));
    return next(file ? pathToFileURL(file).href + phone : name, { parentURL, ...context });
  },
});

function callServer(address: string): void {
  process.env.EXPO_PUBLIC_ENV_API_BASE_URL = address;
  process.env.EXPO_PUBLIC_ENV_E2E_ISOLATION = 'true';
}

/** Journeys look at whole answers, also of calls whose meaning the client reads by a rule. */
type Ask = <Path extends ApiPath>(
  path: Path,
  body: BodyOf<Path>,
  options?: FetchOptions,
) => Promise<ApiResult<AnswerOf<Path>>>;

async function loadModules(phone: string) {
  const load = <Module>(path: string): Promise<Module> => import(`@/core/${path}${phone}`);
  const calls = await load<typeof import('@/core/http/calls')>('http/calls');
  return {
    ...calls,
    APIfetch: calls.APIfetch as Ask,
    APIfetchNotAuthorization: calls.APIfetchNotAuthorization as Ask,
    ...(await load<typeof import('@/core/http/callServer')>('http/callServer')),
    ...(await load<typeof import('@/core/http/endSession')>('http/endSession')),
    ...(await load<typeof import('@/core/http/request')>('http/request')),
    ...(await load<typeof import('@/core/http/session')>('http/session')),
    ...(await load<typeof import('@/core/http/refresh')>('http/refresh')),
    ...(await load<typeof import('@/core/atoms/session')>('atoms/session')),
    ...(await load<typeof import('@/core/atoms/member')>('atoms/member')),
    ...(await load<typeof import('@/core/atoms/store')>('atoms/store')),
    ...(await load<typeof import('@/core/notice')>('notice')),
    ...(await load<typeof import('@/core/storage/storedSession')>('storage/storedSession')),
  };
}

/** Loads the core that calls the server at this address. */
export async function loadCore(address: string) {
  callServer(address);
  return loadModules('');
}

/** Logs in as the app does, without its screens. */
export async function logInCore(core: Awaited<ReturnType<typeof loadCore>>, phone: string): Promise<void> {
  const reply = await core.callAsGuest('login', { email: phone, phone, password: DEMO_PASSWORD });
  if (reply.is !== 'done') throw new Error(reply.told);
  const { userInfo, ...tokens } = reply.said;
  await core.withStoredSession((_stored, save) => save({ ...tokens, memberId: userInfo.mb_id }));
  core.showTokens(tokens);
  core.writeAtom(core.idState, userInfo.mb_id);
}

let phones = 0;

/** One more phone, whose atoms, chat history and connection are its own. */
export async function loadPhone(address: string) {
  callServer(address);
  phones += 1;
  const phone = `?phone=${phones}`;
  const load = <Module>(path: string): Promise<Module> => import(`@/${path}${phone}`);
  return {
    ...(await loadModules(phone)),
    ...(await load<typeof import('@/core/atoms/chat')>('core/atoms/chat')),
    ...(await load<typeof import('@/core/socket/connection')>('core/socket/connection')),
    ...(await load<typeof import('@/core/socket/emit')>('core/socket/emit')),
    ...(await load<typeof import('@/chat/gifts/giftRewards')>('chat/gifts/giftRewards')),
    ...(await load<typeof import('@/chat/history/messageStore')>('chat/history/messageStore')),
    ...(await load<typeof import('@/chat/history/shownChats')>('chat/history/shownChats')),
    ...(await load<typeof import('@/chat/messages/sendMessage')>('chat/messages/sendMessage')),
    ...(await load<typeof import('@/chat/messages/takeRecord')>('chat/messages/takeRecord')),
  };
}
