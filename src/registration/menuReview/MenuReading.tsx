/*
 * Shows the two cards that stand in for the menu until there is one: progress through the photos,
 * and the explanation when reading gave nothing. Neither card keeps state; numbers, texts and
 * callbacks arrive as props, and each press goes to a callback of the caller. An optional callback
 * is also the switch for its own buttons, so the caller decides which ways on exist by passing a
 * function or leaving it out.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { AssetType } from '@/menu/parseSalesAsset';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { OptionButton } from '../components/OptionButton';
import { startStyles } from '../kioskStart/startStyles';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';

/** Stands while the photos are read, one after the other. */
export function MenuReading({ done, total }: { done: number; total: number }) {
  // The count and the bar need more than one photo, which also keeps a `total` of 0 from being
  // divided by. The text names the photo in work, the bar the photos that are finished: with
  // `done` 1 of 3 they show "2/3" and 33%. Once `done` reaches 3, `Math.min` holds the text at
  // "3/3" beside a full bar.
  return (
    <View style={[pageStyles.card, styles.reading]}>
      <ActivityIndicator size="large" color={EVENT_ADD_UI.primary} />
      <Text role="heading" style={pageStyles.cardTitle}>
        AI가 메뉴를 읽고 있어요
      </Text>
      <Text style={pageStyles.cardSubtitle}>메뉴명과 가격을 자동으로 정리 중입니다.</Text>
      {total > 1 && (
        <>
          <Text style={pageStyles.hint}>{`이미지 ${Math.min(done + 1, total)}/${total} 분석 중`}</Text>
          <View style={styles.track}>
            <View style={[styles.bar, { width: `${Math.round((done / total) * 100)}%` }]} />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Shown in this order. The first of each pair is what `onReadAs` receives, the second is just its
 * label.
 */
const ASSET_TYPES: [AssetType, string][] = [
  ['menu', '메뉴판'],
  ['incentive_package', '인센티브 패키지'],
];

interface MenuUnreadProps {
  title: string;
  body: string;
  /**
   * Left out of the card when absent or an empty string.
   */
  photo?: string;
  /** Absent where there is nothing that another reading could change. */
  onReadAgain?: () => void;
  /**
   * The one callback that is required, so the card has a way on even when the others are all
   * absent.
   */
  onOtherPhotos: () => void;
  /** What the photos were read as. */
  assetType: AssetType;
  /** Reads them as what their owner says they show. */
  onReadAs?: (assetType: AssetType) => void;
  /** Absent while the shop's menu may exist, but couldn't be had. */
  onType?: () => void;
}

/** Says why there is no menu, and the ways on. */
export function MenuUnread(props: MenuUnreadProps) {
  const { title, body, photo, assetType, onReadAgain, onReadAs, onOtherPhotos, onType } = props;
  return (
    <View style={[pageStyles.card, styles.unread]}>
      {!!photo && (
        <Picture source={{ uri: photo }} contentFit="contain" accessibilityLabel="메뉴판 사진" style={styles.photo} />
      )}
      <Text role="heading" style={pageStyles.cardTitle}>
        {title}
      </Text>
      <Text style={pageStyles.cardSubtitle}>{body}</Text>
      {onReadAs && (
        <View>
          <Text style={pageStyles.fieldLabel}>사진에 무엇이 있나요?</Text>
          <View style={styles.types}>
            {ASSET_TYPES.map(([type, label]) => (
              <OptionButton key={type} text={label} isChosen={type === assetType} onPress={() => onReadAs(type)} />
            ))}
          </View>
        </View>
      )}
      {onReadAgain && (
        <HighlightPressable style={startStyles.filled} opacity={0.9} onPress={onReadAgain}>
          <Text style={startStyles.filledText}>다시 분석</Text>
        </HighlightPressable>
      )}
      {onType && (
        <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={onType}>
          <Text style={startStyles.outlinedText}>메뉴 직접 추가</Text>
        </HighlightPressable>
      )}
      <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={onOtherPhotos}>
        <Text style={startStyles.outlinedText}>다른 사진 선택</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * The bar has no rounded corners of its own: `overflow: 'hidden'` on the track clips it to the
 * track's.
 */
const styles = StyleSheet.create({
  reading: { alignItems: 'center', gap: 8, paddingVertical: 40 },
  track: { width: '100%', height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: '#FCE7F3' },
  bar: { height: '100%', backgroundColor: EVENT_ADD_UI.primary },
  unread: { gap: 12 },
  types: { flexDirection: 'row', gap: 8 },
  photo: { width: '100%', height: 200 },
});
