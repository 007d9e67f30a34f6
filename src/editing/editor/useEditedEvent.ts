import { useEffect } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { type EditedEvent, editedEventState } from './editedEvent';

/** The event whose part a page changes. After a reload there is none, and the page makes way for the editor. */
export function useEditedEvent(): EditedEvent | null {
  const navigation = useNavigation();
  const edited = useAtomValue(editedEventState);
  const isLost = edited === null;
  useEffect(() => {
    if (isLost && navigation.isFocused()) navigation.leave();
  }, [isLost, navigation]);
  return edited;
}
