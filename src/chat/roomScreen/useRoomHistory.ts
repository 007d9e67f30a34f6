import { useEffect, useRef, useState } from 'react';
import { closeRoomHistory, loadOlderMessages, openRoomHistory } from '@/chat/history/roomHistory';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom } from '@/core/atoms/store';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { useOnceAtATime } from '@/ui/useOnce';

/** Puts a room's messages on screen while its screen stands, and older ones whenever they are asked for. */
export function useRoomHistory(topic: Topic, onOlder: (older: ChatMessage[]) => void) {
  /** The next older bundle; 0 once there is nothing older. */
  const next = useRef(0);
  const [isOpen, setIsOpen] = useState(false);

  useWhileInFront(() => {
    // Still there when the member returns from the room's menu, but not from another room.
    if (readAtom(nowSeeChatRoomState) === topic) return setIsOpen(true);
    next.current = 0;
    setIsOpen(false);
    void openRoomHistory(topic).then((older) => {
      next.current = older;
      setIsOpen(true);
    });
  });
  useEffect(() => () => closeRoomHistory(topic), [topic]);

  const [load, isLoading] = useOnceAtATime(async () => {
    const loaded = await loadOlderMessages(topic, next.current);
    next.current = loaded.next;
    onOlder(loaded.older);
  });
  const loadOlder = () => {
    if (next.current !== 0) load();
  };
  /** `isOpen`: the newest messages stand there, if there are any. */
  return { isOpen, isLoading, loadOlder };
}
