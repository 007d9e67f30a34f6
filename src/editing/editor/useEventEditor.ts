import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { MAX_UPLOADABLE_IMAGE } from '@/core/constants/limits';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { addedPictures } from '../pictures/editedPictures';
import { checkBeforeSaving, reviewNotice } from './checkBeforeSaving';
import {
  changesLeft,
  changesOver,
  type EditedEvent,
  editedEventState,
  hasEditEventChanges,
  havePicturesMoved,
  withKeptChanges,
} from './editedEvent';
import { deleteEditEvent, fetchEditEvent, submitEditEvent } from './editorCalls';
import { useLeaveWithChanges } from './useLeaveWithChanges';

/** "gone": the event was deleted, and the page only says so. */
export type EditorMode = 'view' | 'edit' | 'delete' | 'gone';

const KEPT = '고친 내용은 그대로 있으니 연결을 확인하고 다시 시도해주세요.';

/** Why a change wasn't saved, or nobody knows whether it was. */
const FAILURES = {
  none: ['이벤트 수정 실패', '등록된 이벤트가 아닙니다.'],
  unsent: ['이벤트 수정 실패', `서버에 연결하지 못해 수정을 보내지 않았습니다.\n${KEPT}`],
  unread: ['이벤트 수정 실패', '사진을 읽지 못해 수정을 보내지 않았습니다. 사진을 확인한 뒤 다시 시도해주세요.'],
  refused: ['이벤트 수정 실패', '서버 오류로 이벤트 수정이 실패하였습니다. 다시 시도해주세요.'],
  unknown: ['이벤트 수정 확인 필요', `수정이 저장됐는지 확인하지 못했습니다.\n${KEPT}`],
  moved: ['사진 확인 필요', '그사이 다른 곳에서 이 이벤트의 사진이 바뀌었습니다. 사진을 다시 확인한 뒤 저장해주세요.'],
} satisfies Record<string, [title: string, text: string]>;

/** Told to an advertiser who went on changing the event while its save was out. */
const SAVED_IN_PART =
  '앞서 보낸 수정만 저장되었습니다.\n그 뒤에 고친 내용은 ‘이벤트 수정완료’를 다시 눌러 저장해주세요.';

const tellFailure = (failure: keyof typeof FAILURES) => {
  const [title, text] = FAILURES[failure];
  return tell(title, text);
};

/** Takes over what the server has by now; what was changed here since the save went out stays a change. */
function noteSaved(sent: EditedEvent, former: EditedEvent): EditedEvent | null {
  const held = readAtom(editedEventState);
  // Null too where the event was left and opened again.
  if (held?.loaded !== former.loaded) return null;
  const { agreed } = held;
  const present = { ...sent, agreed, saved: sent.changed, sent: { saved: sent.changed, changed: sent.changed } };
  const noted = changesOver(present, { saved: former.changed, changed: held.changed });
  writeAtom(editedEventState, noted);
  return noted;
}

/** The next save finds out whether the server has done this one. */
function noteUnanswered({ saved, changed }: EditedEvent, { loaded }: EditedEvent): void {
  const held = readAtom(editedEventState);
  if (held?.loaded === loaded) writeAtom(editedEventState, { ...held, sent: { saved, changed } });
}

/**
 * The server has numbered the pictures anew. An advertiser who has begun to change the event again keeps what they see:
 * the page of a part may be open, and would save the former numbers.
 */
async function refresh(noted: EditedEvent, isOnTop: () => boolean): Promise<void> {
  const found = await fetchEditEvent(noted.rmId);
  if (typeof found === 'object' && readAtom(editedEventState) === noted && isOnTop())
    writeAtom(editedEventState, found);
}

export function useEventEditor(rmId: EventId) {
  const navigation = useNavigation();
  const held = useAtomValue(editedEventState);
  const edited = held?.rmId === rmId ? held : null;
  const hasChanges = edited !== null && hasEditEventChanges(edited);
  const leave = useLeaveWithChanges(hasChanges);
  const [mode, setMode] = useState<EditorMode>('view');
  const { run, isWaiting, stopWaiting } = useOnce();

  const loader = useLoader<Awaited<ReturnType<typeof fetchEditEvent>>>(async (found) => {
    if (typeof found === 'object') {
      const kept = hasChanges ? edited : null;
      if (kept) setMode('edit');
      return writeAtom(editedEventState, kept ? withKeptChanges(found, kept) : found);
    }
    if (found === 'none') await tell('', '등록된 이벤트가 아닙니다.');
    else await tell('불러오기 실패', '이벤트 정보를 불러오지 못했습니다.');
    if (navigation.isFocused()) navigation.leave();
  });
  const load = useEffectEvent(() => void loader.load(String(rmId), () => fetchEditEvent(rmId)));
  useEffect(() => {
    load();
    return () => {
      // Nobody has left the page whose session has ended.
      if (readAtom(idState) && readAtom(editedEventState)?.rmId === rmId) resetAtom(editedEventState);
    };
  }, [rmId]);

  const save = () =>
    run(async (wait) => {
      if (!edited) return;
      const verdict = await checkBeforeSaving(edited);
      if (verdict === 'stay') return;
      if (verdict !== 'save') return navigation.navigate(verdict);

      const present = await wait(fetchEditEvent(rmId));
      if (typeof present === 'string') return tellFailure(present === 'none' ? 'none' : 'unsent');
      const left = changesLeft(present, edited);
      const sent = changesOver(present, left);
      if (havePicturesMoved(present, left)) {
        const pictures = [...present.saved.pictures, ...addedPictures(left.changed.pictures)];
        const changed = { ...sent.changed, pictures: pictures.slice(0, MAX_UPLOADABLE_IMAGE) };
        writeAtom(editedEventState, { ...sent, changed, agreed: readAtom(editedEventState)?.agreed });
        return tellFailure('moved');
      }
      const outcome = hasEditEventChanges(sent) ? await wait(submitEditEvent(sent)) : 'done';
      if (outcome === 'unknown') noteUnanswered(sent, edited);
      if (outcome !== 'done') return tellFailure(outcome);
      const noted = noteSaved(sent, edited);
      if (noted && hasEditEventChanges(noted)) return tell('이벤트 수정 완료', SAVED_IN_PART);
      if (noted) {
        setMode('view');
        void refresh(noted, navigation.isFocused);
      }
      await tell('이벤트 수정 완료', `이벤트 수정이 완료되었습니다.\n${reviewNotice(edited.changed)}`);
    });

  const remove = () =>
    run(async (wait) => {
      const outcome = await wait(deleteEditEvent(rmId));
      if (outcome === 'done') return setMode('gone');
      if (outcome === 'refused') return tell('서버 오류', '잠시 후 다시 시도해주세요.');
      await tell('삭제 확인 필요', '이벤트가 삭제됐는지 확인하지 못했습니다. 이벤트 목록에서 확인해주세요.');
    });

  const revert = () => {
    if (edited) writeAtom(editedEventState, { ...edited, changed: edited.saved });
    setMode('view');
  };

  return {
    edited,
    mode,
    setMode,
    isWaiting,
    stopWaiting,
    hasChanges,
    leave,
    save: () => void save(),
    remove: () => void remove(),
    revert,
  };
}
