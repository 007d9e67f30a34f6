import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsInFront } from '@/core/useIsInFront';
import { type ClipHandle, ClipPlayer } from '@/platform/clipPlayer';
import { Text } from '@/ui/controls/Text';

interface RoomVideoProps {
  address: string;
  width: number;
  height: number;
  /** Its page is the one that the member sees; only there it has a player. */
  isShown: boolean;
  /** The member has asked for this one, and not just turned to its page. */
  autoPlay: boolean;
}

export function RoomVideo({ address, width, height, isShown, autoPlay }: RoomVideoProps) {
  const player = useRef<ClipHandle>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const isFocused = useIsFocused();
  const isInFront = useIsInFront();
  const isCovered = !isFocused || !isInFront;

  useEffect(() => {
    if (isCovered) player.current?.pause();
  }, [isCovered]);

  return (
    <View style={[styles.page, { width, height }]}>
      {hasFailed && <Text style={styles.failed}>동영상을 재생할 수 없어요.</Text>}
      {isShown && !hasFailed && (
        <View style={styles.player}>
          <ClipPlayer ref={player} clip={address} autoPlay={autoPlay} onError={() => setHasFailed(true)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  player: { width: '100%', height: '100%' },
  failed: { color: '#fff' },
});
