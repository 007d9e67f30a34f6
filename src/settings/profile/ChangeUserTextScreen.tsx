import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { nameState, nicknameState, profileMessageState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { toast } from '@/core/notice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { changeUserText } from './profileChanges';

const FIELDS = {
  nickName: {
    title: '사용자명',
    longest: 15,
    first: () => readAtom(nicknameState) || readAtom(nameState),
    placeholder: () => readAtom(nameState),
  },
  stateMessage: {
    title: '상태 메시지',
    longest: 20,
    first: () => readAtom(profileMessageState),
    placeholder: () => '상태 메시지를 입력해주세요.',
  },
};

export default function ChangeUserTextScreen({ route }: ScreenProps<'ChangeUserText'>) {
  const { type } = route.params;
  const { title, longest, first, placeholder } = FIELDS[type];
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const [text, setText] = useState(first);
  const [changeUserInfo, isSaving] = useOnceAtATime(async () => {
    // Without an answer the member has been told already.
    const isSaved = await changeUserText(type, text);
    if (isSaved) navigation.leave();
    else if (isSaved === false) toast('저장하지 못했어요. 잠시 후 다시 시도해 주세요.');
  });
  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <View style={styles.header}>
        <HighlightPressable accessibilityLabel="닫기" opacity={0.5} style={styles.button} onPress={navigation.leave}>
          <Icon name="close" />
        </HighlightPressable>
        <HighlightPressable disabled={isSaving} opacity={0.5} style={styles.button} onPress={changeUserInfo}>
          <Text style={[styles.save, isSaving && styles.saving]}>저장</Text>
        </HighlightPressable>
      </View>
      <View style={styles.form}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <View style={styles.box}>
          <TextInput
            accessibilityLabel={title}
            autoFocus
            maxLength={longest}
            placeholder={placeholder()}
            returnKeyType="done"
            style={styles.field}
            value={text}
            onChangeText={setText}
            onSubmitEditing={changeUserInfo}
          />
          <Text style={styles.counter}>{`${text.length}/${longest}`}</Text>
        </View>
      </View>
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  header: { height: 48, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: spacing.sm },
  button: { minWidth: layout.touchTarget, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  save: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  saving: { opacity: 0.4 },
  form: { ...pageColumn, maxWidth: 480, gap: spacing.sm, marginTop: 96 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    backgroundColor: colors.surface,
  },
  field: { flex: 1, minWidth: 0, minHeight: 46, outlineWidth: 0, fontSize: 16, color: colors.ink },
  counter: { marginLeft: spacing.sm, fontSize: 14, lineHeight: 20, color: colors.muted },
});
