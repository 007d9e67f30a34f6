import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { color, width } from '@/ui/theme/legacy';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface FileUploadProps {
  onPress: () => void;
  title?: string;
  desc?: string;
  marginTop?: number;
}

export function FileUpload({ onPress, title = '파일 업로드', desc, marginTop = 0 }: FileUploadProps) {
  return (
    <View style={{ marginTop }}>
      <HighlightPressable style={styles.button} opacity={0.5} hitSlop={8} accessibilityLabel={title} onPress={onPress}>
        <Icon name="add" size={width * 16} color={color.defaultTextColor} />
        <Text style={styles.title}>{title}</Text>
      </HighlightPressable>
      {!!desc && (
        // The button is lower than a thumb is wide: touches on the line below it still count.
        <View pointerEvents="none">
          <Text style={styles.desc}>{desc}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    width: width * 312,
    maxWidth: '100%',
    alignSelf: 'center',
    height: width * 32,
    borderRadius: width * 4,
    borderWidth: 1,
    borderColor: color.notBackgroundButtonBorderColor,
    backgroundColor: color.defaultButtonBackgroundColor,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { marginLeft: width * 8, fontSize: width * 12, fontWeight: '500', color: color.defaultTextColor },
  desc: { marginTop: width * 2, fontSize: width * 14, fontWeight: '500', color: color.subTextColor },
});
