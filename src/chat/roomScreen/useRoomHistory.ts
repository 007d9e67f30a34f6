import { useEffect, useRef, useState } from 'react';
import { closeRoomHistory, loadOlderMessages, openRoomHistory } from '@/chat/history/roomHistory';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom } from '@/core/atoms/store';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';

/** Puts a room's messages on screen while its screen stands, and older ones whenever they are asked for. */
export function useRoomHistory(topic: Topic, onOlder: (older: ChatMessage[]) => void) {
  /** The next older bundle; 0 once there is nothing older. */
  const next = useRef(0);
  const isBusy = useRef(false);
  const [isOpen, setIsOpen] = useState(false);
  const [isLoading, setIsLoading] = useState(false);

  useWhileInFront(() => {
    // Still there when the member returns from the room's menu, but not from another room.
    if (readAtom(nowSeeChatRoomState) === topic) return setIsOpen(true);
    next.current = 0;
    void openRoomHistory(topic).then((older) => {
      next.current = older;
      setIsOpen(true);
    });
  });
  useEffect(() => () => closeRoomHistory(topic), [topic]);

  const loadOlder = async () => {
    if (next.current === 0 || isBusy.current) return;
    isBusy.current = true;
    setIsLoading(true);
    const loaded = await loadOlderMessages(topic, next.current);
    next.current = loaded.next;
    onOlder(loaded.older);
    isBusy.current = false;
    setIsLoading(false);
  };
  /** `isOpen`: the newest messages stand there, if there are any. */
  return { isOpen, isLoading, loadOlder };
}
