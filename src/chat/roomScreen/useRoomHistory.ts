import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { closeRoomHistory, loadOlderMessages, openRoomHistory, readNewest } from '@/chat/history/roomHistory';
import { hearOfEmptied } from '@/chat/rooms/forgetRoom';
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
  const [hasFailed, setHasFailed] = useState(false);

  const begin = async (reading: Promise<number>) => {
    next.current = 0;
    setIsOpen(false);
    setHasFailed(false);
    try {
      next.current = await reading;
      setIsOpen(true);
    } catch {
      setHasFailed(true);
    }
  };
  const [load, isLoading] = useOnceAtATime(async () => {
    setHasFailed(false);
    try {
      const loaded = await loadOlderMessages(topic, next.current);
      next.current = loaded.next;
      onOlder(loaded.older);
    } catch {
      setHasFailed(true);
    }
  });
  const loadOlder = () => {
    if (next.current !== 0) load();
  };
  const readAgain = () => (isOpen ? loadOlder() : void begin(readNewest(topic)));

  useWhileInFront(() => {
    // Still there when the member returns from the room's menu, but not from another room.
    if (readAtom(nowSeeChatRoomState) !== topic) void begin(openRoomHistory(topic));
    else if (hasFailed) readAgain();
    else setIsOpen(true);
  });
  useEffect(() => () => closeRoomHistory(topic), [topic]);
  const openAnew = useEffectEvent(() => {
    if (readAtom(nowSeeChatRoomState) === topic) void begin(openRoomHistory(topic));
  });
  useEffect(() => hearOfEmptied(topic, () => openAnew()), [topic]);

  /**
   * `isOpen`: the newest messages stand there, if there are any. `hasFailed`: this device holds messages that it couldn't
   * read just now.
   */
  return { isOpen, hasFailed, isLoading, loadOlder, readAgain };
}
