/*
 * Draws a button with a plus icon and, beneath it, an optional description. It picks and uploads
 * nothing itself: what a press does is up to the caller's `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface FileUploadProps {
  onPress: () => void;
  title?: string;
  desc?: string;
  marginTop?: number;
}

/**
 * The description lies outside the pressable, so a press on it does nothing. `!!` turns an empty
 * `desc` into false, which React skips, where a bare string would end up in a `View` outside any
 * text.
 */
export function FileUpload({ onPress, title = '파일 업로드', desc, marginTop = 0 }: FileUploadProps) {
  return (
    <View style={{ marginTop }}>
      <HighlightPressable style={styles.button} opacity={0.5} accessibilityLabel={title} onPress={onPress}>
        <Icon name="add" size={20} />
        <Text style={styles.title}>{title}</Text>
      </HighlightPressable>
      {!!desc && <Text style={styles.desc}>{desc}</Text>}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  title: { fontSize: 15, fontWeight: '700', color: colors.ink },
  desc: { marginTop: 4, fontSize: 14, color: colors.secondary },
});
