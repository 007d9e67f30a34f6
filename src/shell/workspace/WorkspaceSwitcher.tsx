/*
 * Offers two options, consumer and advertiser, and reports the pressed one through `onSelect`. The
 * parent owns the role and the state of the authorization check; this code just shows them. While
 * the check runs the advertiser option is disabled, and a text tells of a running or failed check.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { V207_ROLE_STATES, type WorkspaceRole } from './workspace';

interface WorkspaceSwitcherProps {
  role: WorkspaceRole;
  /**
   * Changes just the spoken hint; a member without the right can still press the option and reach
   * `onSelect`.
   */
  advertiserAuthorized: boolean;
  /** Whether the member is an advertiser is still being asked. */
  hydrating: boolean;
  /**
   * Its message takes precedence over the one for a running check, and it disables no option by
   * itself.
   */
  hydrationFailed: boolean;
  onSelect: (workspace: 'consumer' | 'advertiser') => void;
}

export function WorkspaceSwitcher(props: WorkspaceSwitcherProps) {
  const { role, advertiserAuthorized, hydrating, hydrationFailed, onSelect } = props;
  // While the check runs the consumer side is marked; after that any role other than `consumer`,
  // so the preview as well, marks the advertiser side.
  const asMember = hydrating || role === V207_ROLE_STATES.CONSUMER;
  return (
    <View accessibilityRole="tablist" accessibilityLabel="사용자 모드" style={styles.frame}>
      <Option label="사용자" selected={asMember} onPress={() => onSelect('consumer')} />
      <Option
        label="광고주"
        hint={advertiserAuthorized ? '광고주 작업 화면 열기' : '광고주 시작 화면 열기'}
        selected={!asMember}
        disabled={hydrating}
        onPress={() => onSelect('advertiser')}
      />
      {hydrationFailed ? (
        <Text accessibilityRole="alert" style={styles.status}>
          광고주 권한을 확인하지 못했어요. 사용자 화면은 이용할 수 있어요.
        </Text>
      ) : (
        hydrating && <Text style={styles.status}>광고주 권한 확인 중</Text>
      )}
    </View>
  );
}

interface OptionProps {
  label: string;
  hint?: string;
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function Option({ label, hint, selected, disabled, onPress }: OptionProps) {
  return (
    <HighlightPressable
      accessibilityRole="tab"
      accessibilityLabel={`${label} 모드`}
      accessibilityHint={hint}
      aria-selected={selected}
      disabled={disabled}
      opacity={0.7}
      style={[styles.option, selected && styles.selected]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={[styles.label, selected && styles.selectedLabel]}>
        {label}
      </Text>
    </HighlightPressable>
  );
}

/**
 * Must stay before `styles`, which reads both as the module loads.
 */
const { colors, spacing } = QUILLORA_TOKENS;

/**
 * An option of 42 with 4 of padding and 1 of border above and below makes the frame's 52.
 */
const styles = StyleSheet.create({
  // A long status wraps onto a line of its own below the options.
  frame: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 4,
    minHeight: 52,
    maxWidth: 480,
    width: '100%',
    padding: 4,
    borderWidth: 1,
    borderColor: '#E7EAF0',
    borderRadius: 16,
    backgroundColor: '#F1F3F7',
  },
  option: {
    flexGrow: 1,
    flexBasis: 60,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 42,
    borderRadius: 12,
  },
  selected: { backgroundColor: colors.surface, boxShadow: `0 2px 8px ${colors.shadow}` },
  label: { fontSize: 15, fontWeight: '700', color: colors.secondary },
  selectedLabel: { color: colors.ink },
  status: { paddingHorizontal: spacing.sm, paddingVertical: 6, fontSize: 12, lineHeight: 17, color: colors.muted },
});
