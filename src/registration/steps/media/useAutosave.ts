import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { messageOf } from '@/core/values/messageOf';
import { readEventAddParams } from '@/eventForm/routeParams';
import { useFormField } from '@/eventForm/useForm';
import { getKeptForm, keepOwnDraft } from '../../drafts/ownedDraft';

/** Keeps photos as soon as they are there: they are tedious to pick again, and a reload waits for no save. */
export function useAutosave(): void {
  const isInFront = useIsFocused();
  const [images] = useFormField('images');

  useEffect(() => {
    if (!isInFront || images.length === 0 || getKeptForm()?.images === images) return;
    keepOwnDraft(readEventAddParams(), 'at_EventAdd4').catch((error) =>
      console.warn('[EVENT_ADD4_AUTOSAVE]', messageOf(error)),
    );
  }, [isInFront, images]);
}
