import { sharesKioskMenus } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { followKiosk } from './followKiosk';
import { loadMiniHomeDraft } from './miniHomeDraft';

export interface OwnedKioskMenuDraft {
  draft: MiniHomePayload | null;
  /** "server" for the kiosk's menu as it is now; all others but "forbidden" go with what this phone remembers. */
  source: 'server' | 'not_found' | 'forbidden' | 'cache' | 'blocked_production_target';
}

/** The menu of the merchant's kiosk or, where it can't be had, of the page that this phone keeps. Never fails. */
export async function loadOwnedKioskMenuDraft({
  userId,
  token,
}: {
  userId: MemberId;
  token: string;
}): Promise<OwnedKioskMenuDraft> {
  const myId = Number(userId) || 0;
  const remembered = async (source: OwnedKioskMenuDraft['source']) => ({
    draft: await loadMiniHomeDraft(myId),
    source,
  });
  if (!sharesKioskMenus) return remembered('blocked_production_target');
  if (!token || myId <= 0) return remembered('cache');
  const reply = await callServer('merchant/kiosk-menu/load', { myId });
  if (reply.is === 'refused' && reply.why === 'foreign') return { draft: null, source: 'forbidden' };
  if (reply.is === 'refused' && reply.why === 'none') return remembered('not_found');
  if (reply.is !== 'done') return remembered('cache');
  const { kiosk } = reply.said;
  try {
    await followKiosk(myId, kiosk);
    return { draft: normalizeMiniHomePayload(kiosk), source: 'server' };
  } catch (error) {
    console.log('[MiniHomepage] Load kiosk menu error:', messageOf(error));
    return remembered('cache');
  }
}
