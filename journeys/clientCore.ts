import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const SOURCES = resolve(import.meta.dirname, '../src');

/** Lets Node load the client's own core, on a phone in memory, so that it can talk to a real server without a screen. */
registerHooks({
  resolve(name, context, next) {
    const parent = context.parentURL?.startsWith('file:') ? fileURLToPath(context.parentURL) : '';
    const isLocal = name.startsWith('.') && parent.startsWith(SOURCES);
    if (!isLocal && !name.startsWith('@/')) return next(name, context);
    const path = isLocal ? join(dirname(parent), name) : join(SOURCES, name.slice(2));
    const file = [`${path}.memory.ts`, `${path}.ts`].find((candidate) => existsSync(candidate));
    return next(file ? pathToFileURL(file).href : name, context);
  },
});

/** Loads the core that calls the server at this address. */
export async function loadCore(address: string) {
  process.env.EXPO_PUBLIC_ENV_API_BASE_URL = address;
  process.env.EXPO_PUBLIC_ENV_E2E_ISOLATION = 'true';
  return {
    ...(await import('@/core/http/calls')),
    ...(await import('@/core/http/endSession')),
    ...(await import('@/core/http/request')),
    ...(await import('@/core/http/tokenPair')),
    ...(await import('@/core/atoms/session')),
    ...(await import('@/core/atoms/member')),
    ...(await import('@/core/atoms/store')),
    ...(await import('@/core/notice')),
    ...(await import('@/core/storage/tokens')),
  };
}
