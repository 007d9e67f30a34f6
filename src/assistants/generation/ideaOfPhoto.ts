import { messageOf } from '@/core/values/messageOf';
import { readWon, wonText } from '@/core/values/money';
import { readText } from '@/core/values/read';
import { analyzeMenuBoardImage } from '@/menu/analyzeMenuBoard';

/** What a photo says of the one thing that it offers, as a price tag does; empty for a menu or an unclear one. */
export async function ideaOfPhoto(uri: string): Promise<string> {
  try {
    const { menuItems, rawText } = await analyzeMenuBoardImage({ uri });
    const [item, ...others] = menuItems;
    if (!item || others.length > 0) return '';
    const price = readWon(item, 'price');
    const tag = [readText(item, 'name'), price && wonText(price)].filter(Boolean).join(' ');
    return rawText.replace(/\s+/g, ' ').trim() || tag;
  } catch (error) {
    console.warn('[AI_EVENT_PHOTO]', messageOf(error));
    return '';
  }
}
