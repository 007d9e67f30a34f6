import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { confirm } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';

export const NOT_SAVED = ['임시 저장', '작성 중인 내용을 저장하지 못했습니다. 잠시 후 다시 시도해 주세요.'] as const;

const goesUnsavedState = atom({ key: 'registrationGoesUnsavedState', lasts: 'session', default: false });

/**
 * Saves before the advertiser moves on. Where that fails they are told and may go on without a draft: in a browser that
 * blocks its storage they could never register otherwise. They aren't asked again until a save has worked.
 */
export async function saveBeforeMove(save: () => Promise<unknown>, title: string, message: string): Promise<boolean> {
  try {
    await save();
    writeAtom(goesUnsavedState, false);
    return true;
  } catch (error) {
    console.warn('[EVENT_DRAFT]', messageOf(error));
    if (readAtom(goesUnsavedState)) return true;
    const goesOn = await confirm(title, message, { yes: '저장 없이 계속', no: '확인' });
    writeAtom(goesUnsavedState, goesOn);
    return goesOn;
  }
}
