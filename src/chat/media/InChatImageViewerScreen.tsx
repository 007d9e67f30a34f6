/*
 * Shows the room's media full screen in a horizontal list that turns page by page, with the sender
 * above and the position below. The scroll offset decides the current index, and the header,
 * footer, arrows and video pages follow from it. Swipes and arrow presses both end in that same
 * scroll handler. A zoomed photo reports back and locks the list, so that a finger moves the photo
 * and not the page.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, FlatList, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inChatImageListState } from '@/chat/history/shownChats';
import { memberNickName } from '@/chat/rooms/roomMembers';
import { chatRoomListState, nowSeeChatRoomState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, nicknameState } from '@/core/atoms/member';
import { getDate } from '@/core/chat/timeline';
import type { InChatImageEntry } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { WhiteCancelButton } from '@/ui/controls/IconButtons';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { photoAddress, videoAddress } from './mediaAddress';
import { RoomVideo } from './RoomVideo';
import { downloadImage } from './savePhoto';
import { ZoomablePhoto } from './ZoomablePhoto';

/** The open room's photos and videos, one to a page. */
export default function InChatImageViewerScreen({ route }: ScreenProps<'InChatImageViewer'>) {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const photos = useAtomValue(inChatImageListState);
  const pages = useRef<FlatList<InChatImageEntry>>(null);
  // The route gives only the first page; from then on onScroll sets it. With pages 400 wide, an
  // offset of 620 is 1.55 pages and rounds to index 2, so the footer changes once more than half
  // of the next page is in view.
  const [index, setIndex] = useState(route.params.index);
  // Zero until onLayout has measured the space. The list waits for a width because its offsets are
  // multiplied by it and the index is divided by it. The width is also the list's key: after a
  // rotation the list is built anew at the current index, as the old offset would point between
  // pages.
  const [body, setBody] = useState({ width: 0, height: 0 });
  const [isZoomed, setIsZoomed] = useState(false);
  // Undefined when the list is empty or shorter than the index, so the header and footer check it
  // before they use it.
  const photo = photos[index];
  // Only scrolls: the index follows through onScroll, as after a swipe. The arrows are drawn only
  // where a neighbour exists, so the page stays within the list.
  const turnTo = (page: number) => pages.current?.scrollToIndex({ index: page, animated: true });

  // The data stays the same while pages turn, so extraData hands the new index to the rows;
  // without it isShown would go stale and a video page wouldn't gain or lose its player.
  // SaveButton is keyed by url, so the spinner of one photo's download isn't carried over to the
  // next photo. Videos get no such button, since downloadImage accepts image types only.
  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <StatusBar barStyle="light-content" />
      <View style={styles.header}>
        <WhiteCancelButton onPress={navigation.goBack} />
        <View style={styles.about}>{photo && <Sender photo={photo} />}</View>
        {photo && !photo.isVideo && <SaveButton key={photo.url} photo={photo} />}
      </View>
      <View style={styles.body} onLayout={({ nativeEvent }) => setBody(nativeEvent.layout)}>
        {body.width > 0 && (
          <FlatList
            key={body.width}
            ref={pages}
            horizontal
            pagingEnabled
            scrollEnabled={!isZoomed}
            showsHorizontalScrollIndicator={false}
            data={photos}
            keyExtractor={({ url }) => url}
            initialScrollIndex={index}
            initialNumToRender={1}
            windowSize={3}
            getItemLayout={(_, page) => ({ length: body.width, offset: body.width * page, index: page })}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / body.width))}
            extraData={index}
            renderItem={({ item, index: page }) =>
              item.isVideo ? (
                <RoomVideo
                  address={videoAddress(item.url)}
                  {...body}
                  isShown={page === index}
                  autoPlay={page === route.params.index}
                />
              ) : (
                <ZoomablePhoto address={photoAddress(item.url)} {...body} onZoom={setIsZoomed} />
              )
            }
          />
        )}
        {Platform.OS === 'web' && (
          <>
            {index > 0 && <Turn name="chevron-left" label="이전 사진" onPress={() => turnTo(index - 1)} />}
            {index < photos.length - 1 && (
              <Turn name="chevron-right" label="다음 사진" onPress={() => turnTo(index + 1)} />
            )}
          </>
        )}
      </View>
      <Text style={styles.footer}>{photo ? `${index + 1} / ${photos.length}` : '사진이 없어요.'}</Text>
    </View>
  );
}

/**
 * Without an open topic the lookup uses an empty key, and with no room list it yields undefined,
 * so memberNickName may be called without a room.
 */
function Sender({ photo: { id, time } }: { photo: InChatImageEntry }) {
  const myId = useAtomValue(idState);
  const myNickname = useAtomValue(nicknameState);
  const topic = useAtomValue(nowSeeChatRoomState);
  const rooms = useAtomValue(chatRoomListState);
  return (
    <>
      <Text numberOfLines={1} style={styles.name}>
        {memberNickName(rooms?.[topic ?? ''], id, myId, myNickname)}
      </Text>
      <Text style={styles.date}>{`${getDate(time.date)} ${time.time}`}</Text>
    </>
  );
}

/**
 * Shows no result of its own, because downloadImage itself tells the member whether the photo was
 * kept.
 */
function SaveButton({ photo }: { photo: InChatImageEntry }) {
  const [save, isSaving] = useOnceAtATime(() => downloadImage(photo.url));
  return (
    <HighlightPressable accessibilityLabel="다운로드" opacity={0.6} style={styles.save} onPress={save}>
      {isSaving ? <ActivityIndicator color="#fff" /> : <Text style={styles.saveText}>다운로드</Text>}
    </HighlightPressable>
  );
}

/**
 * The name picks both the icon and the edge: chevron-left sits on the left, the other on the
 * right.
 */
interface TurnProps {
  name: 'chevron-left' | 'chevron-right';
  label: string;
  onPress: () => void;
}

/** A mouse can't swipe. */
const Turn = ({ name, label, onPress }: TurnProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    opacity={0.6}
    style={[styles.turn, name === 'chevron-left' ? styles.back : styles.on]}
    onPress={onPress}
  >
    <Icon name={name} size={32} color="#fff" />
  </HighlightPressable>
);

/**
 * The arrows' marginTop of -22 is half their height of 44, which centres them on the 50% line. The
 * minWidth of 0 lets a long nickname shrink to one line and not push the save button out.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  header: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  about: { flex: 1, minWidth: 0 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: '#fff' },
  date: { fontSize: 12, lineHeight: 18, color: '#C9CCD6' },
  save: { minWidth: 72, height: 44, alignItems: 'center', justifyContent: 'center' },
  saveText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: '#fff' },
  body: { flex: 1, overflow: 'hidden' },
  turn: {
    position: 'absolute',
    top: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  back: { left: 8 },
  on: { right: 8 },
  footer: { paddingVertical: 10, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#fff' },
});
