/*
 * Draws the row in which a message is written: the button for the further panel, the field with
 * the emoticon button in the same box, and the send button. It holds no state of its own. Mode,
 * text and `canSend` come in as props and decide icons, labels and placeholder; presses and typing
 * go out through the callbacks, and the row changes when the parent renders it again.
 */
import type { Ref } from 'react';
import { Platform, StyleSheet, type TextInputInstance, View } from 'react-native';
import { chatContentsType } from '@/core/constants/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { MessageField } from '@/ui/controls/MessageField';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { ComposerMode } from './useComposerMode';

/** What is typed or pasted beyond it stays out. */
export const LONGEST_TEXT = 256;

/** The way to a panel leads through the field, and whoever enters that closes the panel. */
const PASSED_BY_TAB = Platform.OS === 'web' ? ({ tabIndex: -1 } as const) : {};

interface ChatInputProps {
  /**
   * Must reach the MessageField itself: the parent moves the focus in and out through it.
   */
  ref: Ref<TextInputInstance>;
  mode: ComposerMode;
  text: string;
  /**
   * True with an empty text too when a gift is waiting, so it can't be worked out from `text`
   * here. It is checked twice, as the field's own `onSend` doesn't pass through the disabled
   * button.
   */
  canSend: boolean;
  onChangeText: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
  onPressEmoticon: () => void;
  onPressMore: () => void;
  onSend: () => void;
}

/**
 * `onChangeText`, `onFocus` and `onBlur` stay in `field` and are spread onto the MessageField. A
 * new prop that isn't taken out by name lands there too, and the attributes written after the
 * spread win over it.
 */
export function ChatInput({
  ref,
  mode,
  text,
  canSend,
  onPressEmoticon,
  onPressMore,
  onSend,
  ...field
}: ChatInputProps) {
  const isChoosingGift = mode === chatContentsType.emoticon;
  const isMoreOpen = mode === chatContentsType.more;
  // False spreads to nothing, so the field leaves the tab order only on the web and only while one
  // of the two panels is open.
  const isPanelOpen = isChoosingGift || isMoreOpen;
  return (
    <View style={styles.row}>
      <HighlightPressable
        accessibilityLabel={isMoreOpen ? '더 보기 닫기' : '더 보기'}
        aria-expanded={isMoreOpen}
        highlightColor={colors.disabledSurface}
        style={styles.button}
        onPress={onPressMore}
      >
        <Icon name={isMoreOpen ? 'close' : 'add'} size={26} color={colors.secondary} />
      </HighlightPressable>
      <View style={styles.box}>
        <MessageField
          {...field}
          {...(isPanelOpen && PASSED_BY_TAB)}
          ref={ref}
          placeholder={isChoosingGift ? '미르보를 선택하세요.' : '채팅을 입력하세요.'}
          maxLength={LONGEST_TEXT}
          value={text}
          style={styles.input}
          onSend={() => canSend && onSend()}
        />
        <HighlightPressable
          accessibilityLabel={isChoosingGift ? '이모티콘 닫기' : '이모티콘'}
          aria-expanded={isChoosingGift}
          highlightColor={colors.disabledSurface}
          style={styles.button}
          onPress={onPressEmoticon}
        >
          <Icon
            name={isChoosingGift ? 'keyboard' : 'sentiment-satisfied-alt'}
            color={isChoosingGift ? colors.ink : colors.muted}
          />
        </HighlightPressable>
      </View>
      <HighlightPressable
        style={[styles.send, !canSend && styles.idle]}
        opacity={0.7}
        disabled={!canSend}
        onPress={onSend}
      >
        <Text style={[styles.sendText, !canSend && styles.idleText]}>전송</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * Has to stand above `styles`, which reads it while the module loads; the component reads both
 * only when it renders.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * One line of text fills the smallest field exactly: 9 + 22 + 9 = 40, the height of the buttons.
 * At 128 there is room for five lines, (128 - 18) / 22, and `flex-end` keeps the buttons at the
 * last one.
 */
const styles = StyleSheet.create({
  row: {
    ...listColumn,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    paddingVertical: 8,
    paddingLeft: 4,
    paddingRight: 10,
  },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  box: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    marginRight: 4,
    borderRadius: 20,
    backgroundColor: colors.disabledSurface,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    maxHeight: 128,
    paddingVertical: 9,
    paddingLeft: 16,
    paddingRight: 0,
    fontSize: 16,
    lineHeight: 22,
    color: colors.ink,
    outlineWidth: 0,
  },
  send: {
    height: 40,
    minWidth: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.accent,
  },
  idle: { backgroundColor: colors.disabledSurface },
  sendText: { fontSize: 15, lineHeight: 21, fontWeight: '700', color: '#fff' },
  idleText: { color: colors.secondary },
});
