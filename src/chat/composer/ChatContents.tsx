import { View } from 'react-native';
import { EmoticonView } from '@/chat/gifts/EmoticonView';
import { useAtomValue } from '@/core/atoms/hooks';
import { lastKeyboardHeightState } from '@/core/atoms/settings';
import { chatContentsType } from '@/core/constants/chat';
import type { MirvoInfo, Topic } from '@/core/records/chat';
import { MoreView } from './MoreView';
import type { ComposerMode } from './useComposerMode';

interface ChatContentsProps {
  mode: ComposerMode;
  topic: Topic;
  setMirvoPreView: (gift: MirvoInfo | null) => void;
}

/** For panels that open before any keyboard has been up, and in browsers, which don't tell its height. */
const LEAST_HEIGHT = 260;

/** What stands in the keyboard's place, as high as the keyboard. */
export function ChatContents({ mode, topic, setMirvoPreView }: ChatContentsProps) {
  const keyboardHeight = useAtomValue(lastKeyboardHeightState);
  const height = Math.max(keyboardHeight, LEAST_HEIGHT);
  switch (mode) {
    case chatContentsType.keyboard:
      return <View style={{ height: keyboardHeight }} />;
    case chatContentsType.emoticon:
      return <EmoticonView setMirvoPreView={setMirvoPreView} keyboardHeight={height} />;
    case chatContentsType.more:
      return <MoreView topic={topic} keyboardHeight={height} />;
    default:
      return null;
  }
}
