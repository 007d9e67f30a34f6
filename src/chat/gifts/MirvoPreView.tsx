/*
 * Lays the moving picture of one gift over the bottom of its parent, with a star and a close
 * button above it. The star writes to the shared list of favourites, and the subscription to that
 * list redraws it. Closing is left to the caller, who holds the gift.
 */
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { WhiteCancelButton } from '@/ui/controls/IconButtons';
import { Picture } from '@/ui/controls/Picture';
import { Icon } from '@/ui/icons/Icon';
import { setFavorPreViewMirvo } from './favourites';
import { isFavorEmoticon, movingPictureOf } from './gift';
import { favorEmoticonListState } from './ownEmoticons';

interface MirvoPreViewProps {
  /**
   * The gift's id, which both the list of favourites and the picture's address are built on.
   */
  adMirvo: string;
  closePreViewMirvo: () => void;
}

/** The gift that the next press of the send button sends, over the foot of the messages. */
export function MirvoPreView({ adMirvo, closePreViewMirvo }: MirvoPreViewProps) {
  // Derived from the atom instead of kept here, so the star, its colour and its label can't differ
  // from the stored list.
  const isFavourite = isFavorEmoticon(useAtomValue(favorEmoticonListState), adMirvo);
  return (
    <View style={styles.cover}>
      <View style={styles.row}>
        <HighlightPressable
          accessibilityLabel={isFavourite ? '즐겨찾기 해제' : '즐겨찾기 추가'}
          hitSlop={4}
          opacity={0.6}
          onPress={() => setFavorPreViewMirvo(adMirvo)}
        >
          <Icon name={isFavourite ? 'star' : 'star-border'} size={40} color={isFavourite ? '#FFD43B' : '#fff'} />
        </HighlightPressable>
        <WhiteCancelButton onPress={closePreViewMirvo} />
      </View>
      <Picture cachePolicy="disk" source={movingPictureOf(adMirvo)} style={styles.gift} />
    </View>
  );
}

/**
 * The cover has no top, so its height follows from the row, the picture of 200 and the padding of
 * 12.
 */
const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    paddingBottom: 12,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  row: {
    width: '100%',
    maxWidth: 480,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingHorizontal: 16,
  },
  gift: { width: 200, height: 200 },
});
