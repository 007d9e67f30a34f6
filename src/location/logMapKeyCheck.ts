import { MAP_STYLE_URL } from '@/core/config/map';

const KEY = /[?&](?:key|api_?key|access_token)=([^&]+)/i;

/** Why a map shows no streets: whether this build names a map service, and which key it brings. */
export function logMapKeyCheck(): void {
  const key = KEY.exec(MAP_STYLE_URL)?.[1] ?? '';
  // The end of a key tells two apart; of a short one it would give too much away.
  console.log('[MAP_API_KEY_CHECK]', {
    hasStyle: MAP_STYLE_URL !== '',
    keyTail: key.length > 20 ? key.slice(-4) : null,
  });
}
