import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';

interface ProfileTextProps {
  text: string;
  isName?: boolean;
  /** What a press changes, and how; without it the text can only be read. */
  edit?: { label: string; onPress: () => void };
  isUnderlined?: boolean;
}

/** The nickname or the state message on a profile. */
export function ProfileText({ text, isName = false, edit, isUnderlined = false }: ProfileTextProps) {
  const content = (
    <>
      <Text numberOfLines={2} style={isName ? styles.name : styles.message}>
        {text}
      </Text>
      {edit && (
        <View style={styles.pencil}>
          <Icon name="edit" size={20} color="#fff" />
        </View>
      )}
    </>
  );
  const row = [styles.row, isUnderlined && styles.underlined];
  if (!edit) return <View style={row}>{content}</View>;
  return (
    <HighlightPressable accessibilityLabel={edit.label} opacity={0.6} style={row} onPress={edit.onPress}>
      {content}
    </HighlightPressable>
  );
}

/** Photos may be as bright as the letters on them. */
const shadow = { textShadowColor: 'rgba(0,0,0,0.45)', textShadowRadius: 4, textShadowOffset: { width: 0, height: 1 } };

const text = { textAlign: 'center', color: '#fff', ...shadow } as const;

const styles = StyleSheet.create({
  row: { width: 288, minHeight: 44, justifyContent: 'center', paddingHorizontal: 32 },
  underlined: { borderBottomWidth: 1, borderBottomColor: 'rgba(255,255,255,0.4)' },
  name: { ...text, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  message: { ...text, fontSize: 14, lineHeight: 20 },
  pencil: { position: 'absolute', right: 0 },
});
