import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { useLoader } from '@/core/loading';
import { confirm, tell } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { editedEventState, hasEditEventChanges } from './editedEvent';
import { deleteEditEvent, loadEditedEvent, submitEditEvent } from './editorCalls';
import { useOnce } from './useOnce';

/** "gone": the event was deleted, and the page only says so. */
export type EditorMode = 'view' | 'edit' | 'delete' | 'gone';

export function useEventEditor(rmId: EventId) {
  const navigation = useNavigation();
  const held = useAtomValue(editedEventState);
  const edited = held?.rmId === rmId ? held : null;
  const [mode, setMode] = useState<EditorMode>('view');
  const { run, isWaiting } = useOnce();

  const loader = useLoader<Awaited<ReturnType<typeof loadEditedEvent>>>(async (found) => {
    if (typeof found === 'object') return writeAtom(editedEventState, found);
    if (found === 'none') await tell('', '등록된 이벤트가 아닙니다.');
    else await tell('불러오기 실패', '이벤트 정보를 불러오지 못했습니다.');
    if (navigation.isFocused()) navigation.leave();
  });
  const load = useEffectEvent(() => void loader.load(String(rmId), () => loadEditedEvent(rmId)));
  useEffect(() => {
    load();
    return () => {
      if (readAtom(editedEventState)?.rmId === rmId) resetAtom(editedEventState);
    };
  }, [rmId]);

  const save = () =>
    run(async (wait) => {
      const question = t('RM_ADEVENTPAGEEDIT_4F869DAD');
      const answers = { yes: t('RM_ADEVENTPAGEEDIT_D7EBE924'), no: t('COMMON_NO') };
      if (!edited || !(await confirm(t('RM_ADEVENTPAGEEDIT_E7D09AC1'), question, answers))) return;
      const outcome = await wait(submitEditEvent(edited));
      if (outcome === 'unread') {
        return tell(
          '이벤트 수정 실패',
          '사진을 읽지 못해 수정을 보내지 않았습니다. 사진을 확인한 뒤 다시 시도해주세요.',
        );
      }
      if (outcome === 'refused') {
        return tell('이벤트 수정 실패', '서버 오류로 이벤트 수정이 실패하였습니다. 다시 시도해주세요.');
      }
      if (outcome === 'unknown') {
        const advice = '고친 내용은 그대로 있으니 연결을 확인하고 다시 시도해주세요.';
        return tell('이벤트 수정 확인 필요', `수정이 저장됐는지 확인하지 못했습니다.\n${advice}`);
      }
      const isStillOpen = readAtom(editedEventState) === edited;
      if (isStillOpen) {
        writeAtom(editedEventState, { ...edited, saved: edited.changed });
        setMode('view');
        // What comes back replaces the form: nobody may be changing it by then.
        await wait(loader.load(String(rmId), () => loadEditedEvent(rmId)));
      }
      await tell('이벤트 수정 완료', '이벤트 수정이 완료되었습니다.');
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
    hasChanges: edited !== null && hasEditEventChanges(edited),
    save: () => void save(),
    remove: () => void remove(),
    revert,
  };
}
