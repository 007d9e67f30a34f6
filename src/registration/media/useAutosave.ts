/*
 * Saves the draft 450 ms after the last change to the images or the title, as long as the screen
 * is in front and has a picture.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { messageOf } from '@/core/values/messageOf';
import { keepDraft } from '../drafts/ownedDraft';
import { useFormField } from '../form/useForm';
import { readEventAddParams } from '../funnel/routeParams';

const PAUSE_MS = 450;

/** Keeps the draft as soon as the advertiser pauses: photos are tedious to pick again. */
export function useAutosave(): void {
  const isInFront = useIsFocused();
  const [images] = useFormField('images');
  const [title] = useFormField('title');

  useEffect(() => {
    if (!isInFront || images.length === 0) return;
    // The route parameters are read when the timer fires, so the draft gets those of that moment.
    const save = () => keepDraft(readEventAddParams(), 'at_EventAdd4');
    const timer = setTimeout(() => {
      save().catch((error) => console.warn('[EVENT_ADD4_AUTOSAVE]', messageOf(error)));
    }, PAUSE_MS);
    // Each change cancels the waiting save and starts anew: changes at 0 and 300 ms lead to one
    // save at 750 ms. Leaving the screen cancels it too.
    return () => clearTimeout(timer);
  }, [isInFront, images, title]);
}
