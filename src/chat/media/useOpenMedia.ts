import { inChatImageListState } from '@/chat/history/shownChats';
import { readAtom } from '@/core/atoms/store';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** Opens the photo or video of a message among all those of its room. */
export function useOpenMedia(): (chatId: string) => void {
  const navigation = useNavigation();
  return (chatId) => {
    const index = readAtom(inChatImageListState).findIndex(({ url }) => url === chatId);
    if (index >= 0) navigation.navigate('InChatImageViewer', { index });
  };
}
