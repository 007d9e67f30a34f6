import { ask } from '@/core/notice';
import type { MenuTask } from './menuTask';

/** What a menu is to other photos: they come to it, or another one begins with them. Null when its owner leaves it. */
export async function askForPhotoUse({ source }: MenuTask, dishCount: number): Promise<'further' | 'anew' | null> {
  // The shop's own menu takes them in by itself.
  if (dishCount === 0 || source.kind === 'kiosk' || source.kind === 'signup') return 'anew';
  const question = `지금 메뉴 ${dishCount}개에 사진의 메뉴를 더할 수도, 사진으로 새 메뉴를 만들 수도 있어요.`;
  const choice = await ask('이 메뉴에 더할까요?', question, [
    { text: '이 메뉴에 더하기' },
    { text: '새 메뉴 만들기' },
    { text: '취소', style: 'cancel' },
  ]);
  return choice === 0 ? 'further' : choice === 1 ? 'anew' : null;
}
