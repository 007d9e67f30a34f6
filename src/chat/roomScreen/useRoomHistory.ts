import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { closeRoomHistory, loadOlderMessages, openRoomHistory, readNewest } from '@/chat/history/roomHistory';
import { whyUnread } from '@/chat/history/unkept';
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
  const [failure, setFailure] = useState('');

  const begin = async (reading: Promise<number>) => {
    next.current = 0;
    setIsOpen(false);
    setFailure('');
    try {
      next.current = await reading;
      setIsOpen(true);
    } catch (error) {
      setFailure(whyUnread(error));
    }
  };
  const [load, isLoading] = useOnceAtATime(async () => {
    setFailure('');
    try {
      const loaded = await loadOlderMessages(topic, next.current);
      next.current = loaded.next;
      onOlder(loaded.older);
    } catch (error) {
      setFailure(whyUnread(error));
    }
  });
  const loadOlder = () => {
    if (next.current !== 0) load();
  };
  const readAgain = () => (isOpen ? loadOlder() : void begin(readNewest(topic)));

  useWhileInFront(() => {
    // Still there when the member returns from the room's menu, but not from another room.
    if (readAtom(nowSeeChatRoomState) !== topic) void begin(openRoomHistory(topic));
    else if (failure) readAgain();
    else setIsOpen(true);
  });
  useEffect(() => () => closeRoomHistory(topic), [topic]);
  const openAnew = useEffectEvent(() => {
    if (readAtom(nowSeeChatRoomState) === topic) void begin(openRoomHistory(topic));
  });
  useEffect(() => hearOfEmptied(topic, () => openAnew()), [topic]);

  /**
   * `isOpen`: the newest messages stand there, if there are any. `failure`: why this device can't read those that it
   * holds; empty where it can.
   */
  return { isOpen, failure, isLoading, loadOlder, readAgain };
}
