import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type PictureName, StoryPicture } from '../pictures/StoryPicture';

/** All pages of the campaign are laid out on this canvas, which is then fitted into the window. */
const CANVAS = { width: 1080, height: 2400 };

interface FullScreenPictureProps {
  picture: PictureName;
  title: string;
  text: string;
  /** Lies over the picture's lower part. */
  children?: ReactNode;
  /** What a tap anywhere does. */
  onPress: () => void;
}

export function FullScreenPicture({ picture, title, text, children, onPress }: FullScreenPictureProps) {
  const window = useWindowDimensions();
  const scale = Math.min(window.width / CANVAS.width, window.height / CANVAS.height);
  const frame = { width: Math.round(CANVAS.width * scale), height: Math.round(CANVAS.height * scale) };
  return (
    <Pressable accessibilityRole="button" style={styles.page} onPress={onPress}>
      <View style={[styles.frame, frame, { paddingTop: 400 * scale }]}>
        <Text style={[styles.title, { fontSize: 92 * scale, lineHeight: 128 * scale }]}>{title}</Text>
        <Text style={[styles.text, { marginTop: 40 * scale, fontSize: 50 * scale, lineHeight: 76 * scale }]}>
          {text}
        </Text>
        <View style={{ width: 960 * scale, height: 720 * scale, marginTop: 100 * scale }}>
          <StoryPicture name={picture} />
        </View>
        {children}
        <Text style={[styles.hint, { bottom: 150 * scale, fontSize: 42 * scale }]}>화면을 누르면 계속돼요</Text>
      </View>
    </Pressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: colors.surface },
  frame: { alignItems: 'center' },
  title: { textAlign: 'center', fontWeight: '900', color: colors.ink },
  text: { textAlign: 'center', color: colors.secondary },
  hint: { position: 'absolute', fontWeight: '600', color: colors.muted },
});
