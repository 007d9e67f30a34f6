import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { KioskReview } from '@/kiosk/kioskReview';
import { pickMenuBoardImageUri } from '@/menu/menuPhotos';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { menuStyles } from '../menuStyles';
import type { usePhotoReading } from './usePhotoReading';

interface UnreadPhotosProps {
  review: KioskReview;
  photos: readonly string[];
  photoReading: ReturnType<typeof usePhotoReading>;
}

/** Names each photo that gave nothing, and reads it again into the menu that the others have given. */
export function UnreadPhotos({ review, photos, photoReading: { reading, read } }: UnreadPhotosProps) {
  const { unreadPlaces = [] } = review;
  if (unreadPlaces.length === 0) return null;

  return (
    <View role="alert" aria-live="assertive" style={menuStyles.caution}>
      <Text style={menuStyles.cautionText}>
        읽지 못한 사진이 있어요. 다시 읽은 메뉴는 지금 메뉴에 더해지고, 고치신 내용은 그대로 남아요.
      </Text>
      {unreadPlaces.map((place) => (
        <View key={place} style={styles.row}>
          {photos[place] && (
            <Picture
              source={{ uri: photos[place] }}
              accessibilityLabel={`${place + 1}번째 사진`}
              style={styles.photo}
            />
          )}
          <View style={styles.texts}>
            <Text style={pageStyles.optionTitle}>{`${place + 1}번째 사진`}</Text>
            {reading === place ? (
              <Text role="status" style={styles.waiting}>
                다시 읽고 있어요…
              </Text>
            ) : (
              <View style={styles.ways}>
                {photos[place] && (
                  <HighlightPressable
                    accessibilityLabel={`${place + 1}번째 사진 다시 읽기`}
                    disabled={reading !== null}
                    opacity={0.6}
                    style={styles.way}
                    onPress={() => void read(photos[place], place)}
                  >
                    <Text style={menuStyles.linkText}>다시 읽기</Text>
                  </HighlightPressable>
                )}
                <HighlightPressable
                  accessibilityLabel={`${place + 1}번째 사진 다시 올리기`}
                  disabled={reading !== null}
                  opacity={0.6}
                  style={styles.way}
                  onPress={() => void pickMenuBoardImageUri().then((photo) => read(photo, place))}
                >
                  <Text style={menuStyles.linkText}>다시 올리기</Text>
                </HighlightPressable>
              </View>
            )}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  photo: { width: 64, height: 64, borderRadius: 8 },
  texts: { flex: 1 },
  waiting: { minHeight: 44, paddingVertical: 11, fontSize: 14, lineHeight: 22, color: '#92400E' },
  ways: { flexDirection: 'row', gap: 20 },
  way: { minHeight: 44, justifyContent: 'center' },
});
