/*
 * Shows one logo in a square frame, with a text in its place until it has loaded, and a caption
 * and a remove button where they apply. Which logo that is gets worked out on each render from the
 * chosen address and the list of those that failed. Picture reports back through onLoad and
 * onError, and these two states drive the fallback, the waiting text and the caption.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getPartyThumbnail } from '@/event/candidates/partyBrand';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

interface ElectionLogoPreviewProps {
  /** What the candidate has chosen; empty for the logo of their party. */
  advertiserLogo: string;
  /**
   * Picks the fallback logo, and stands in the frame as text when that logo fails too.
   */
  partyName: string;
  /** Without one, only the party's own logo is said to be right. */
  caption?: string;
  /**
   * Without it there is no remove button.
   */
  onRemoveLogo?: () => void;
}

/** The logo under which a promotion goes out. The party's shows where the chosen one doesn't load. */
export function ElectionLogoPreviewContainer(props: ElectionLogoPreviewProps) {
  const { partyName, onRemoveLogo } = props;
  // A list of addresses and not a flag, so that a newly chosen logo gets its own try after another
  // one has failed.
  const [failedLogos, setFailedLogos] = useState<string[]>([]);
  // Holds the address that loaded. When the logo changes, the comparison below fails by itself and
  // the waiting text returns without a reset.
  const [shownLogo, setShownLogo] = useState('');
  // A value of nothing but spaces counts as no choice.
  const chosen = props.advertiserLogo.trim();
  const isOwn = chosen !== '' && !failedLogos.includes(chosen);
  // If the chosen "a.png" fails, it joins failedLogos, isOwn turns false and the party's thumbnail
  // becomes the source. If that one fails as well, the frame shows the party's name.
  const logo = isOwn ? chosen : getPartyThumbnail(partyName);
  const isShown = shownLogo === logo;
  // An empty caption from the caller is respected and shows nothing. The default sentence waits
  // until the party's logo has really loaded.
  const caption = props.caption ?? (isShown && !isOwn ? `✨ ${partyName} 공식 로고 정합 확인 완료` : '');
  return (
    <View style={styles.box}>
      <View>
        <View style={styles.frame}>
          {!isShown && (
            <Text style={styles.waiting}>{failedLogos.includes(logo) ? partyName : '이미지 불러오는 중...'}</Text>
          )}
          <Picture
            source={logo}
            accessibilityLabel={isOwn ? '후보 로고' : `${partyName} 로고`}
            contentFit="contain"
            style={StyleSheet.absoluteFill}
            onLoad={() => setShownLogo(logo)}
            onError={() => setFailedLogos([...failedLogos, logo])}
          />
        </View>
        {onRemoveLogo && (
          <HighlightPressable accessibilityLabel="로고 삭제" opacity={0.6} style={styles.remove} onPress={onRemoveLogo}>
            <Text style={styles.cross}>×</Text>
          </HighlightPressable>
        )}
      </View>
      {caption !== '' && <Text style={styles.caption}>{caption}</Text>}
    </View>
  );
}

const SIZE = 120;

/**
 * The remove button is a sibling of the frame, since the frame clips what overflows it. At 44 wide
 * and 20 outside, its centre lies 2 inside the frame's corner.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 8, marginTop: 16, zIndex: 1 },
  frame: {
    width: SIZE,
    height: SIZE,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.primary,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  waiting: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: EVENT_ADD_UI.muted },
  // As large as a thumb, around a small sign.
  remove: {
    position: 'absolute',
    top: -20,
    right: -20,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: {
    width: 24,
    height: 24,
    overflow: 'hidden',
    borderRadius: 12,
    fontSize: 16,
    lineHeight: 23,
    fontWeight: '700',
    textAlign: 'center',
    color: EVENT_ADD_UI.cardBg,
    backgroundColor: EVENT_ADD_UI.text,
  },
  caption: { fontSize: 12, lineHeight: 17, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
