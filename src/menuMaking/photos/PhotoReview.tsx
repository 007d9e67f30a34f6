/*
 * Lays out the picked photos of one menu as a numbered grid under a count, followed by a card that
 * offers to add more. It keeps no state: the URIs, the loading flag and the add handler come from
 * its parent, so a longer list simply draws more tiles.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

interface PhotoReviewProps {
  /**
   * The order counts: the first photo wears the badge, and the place gives the spoken number, so
   * index 2 is read out as the third. URIs must differ, since they serve as React keys.
   */
  imageUris: readonly string[];
  /**
   * Disables the add button alone; the photos stay in view meanwhile.
   */
  loading: boolean;
  /**
   * The intake screen answers this with a `gallery_multi` pick, which adds to the photos shown
   * here.
   */
  onAdd: () => void;
}

/** Shows all photos of one menu before they are read. */
export function PhotoReview({ imageUris, loading, onAdd }: PhotoReviewProps) {
  return (
    <>
      <View>
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          분석할 사진을 확인해 주세요
        </Text>
        <Text style={pageStyles.cardSubtitle}>이 사진에서 메뉴·상품명과 가격을 읽어 키오스크 초안을 만들어요.</Text>
      </View>
      <Text style={[pageStyles.badge, styles.count]}>{`${imageUris.length}장 선택`}</Text>
      <View style={styles.grid}>
        {imageUris.map((uri, place) => (
          <View key={uri} style={styles.tile}>
            <Picture
              source={{ uri }}
              accessibilityLabel={`${place + 1}번째 사진`}
              contentFit="contain"
              style={styles.photo}
            />
            {place === 0 && <Text style={styles.first}>대표 사진</Text>}
          </View>
        ))}
      </View>
      <Text style={styles.enough}>✓ 이 사진만으로 바로 분석할 수 있어요.</Text>
      <View style={pageStyles.card}>
        <Text style={pageStyles.optionTitle}>
          다른 사진도 있나요? <Text style={styles.optional}>(선택)</Text>
        </Text>
        <Text style={pageStyles.optionText}>
          같은 메뉴판의 뒷면, 다른 페이지 또는 별도 가격표가 있을 때만 추가해 주세요.
        </Text>
        <LineButton isAccent text="＋ 같은 자료 사진 더 추가" disabled={loading} style={styles.add} onPress={onAdd} />
      </View>
      <Text style={pageStyles.hint}>분석 결과는 공개되지 않으며, 완성 전에 직접 확인할 수 있어요.</Text>
    </>
  );
}

/**
 * Two tiles fit in a row: each starts at 40%, so a third would need 120% and wraps. They then grow
 * to share the row, while the cap of 49% keeps a lone last tile from filling it. In a row 300 wide
 * with a gap of 8, each of two tiles grows from 120 to 146.
 */
const styles = StyleSheet.create({
  count: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '49%',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
    overflow: 'hidden',
  },
  photo: { width: '100%', aspectRatio: 1 },
  first: {
    position: 'absolute',
    top: 8,
    left: 8,
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 22,
    fontWeight: '700',
    color: '#FFFFFF',
    backgroundColor: EVENT_ADD_UI.primaryText,
  },
  enough: { fontSize: 14, lineHeight: 21, fontWeight: '600', color: EVENT_ADD_UI.text },
  optional: { fontSize: 14, fontWeight: '400', color: EVENT_ADD_UI.muted },
  add: { marginTop: 12 },
});
