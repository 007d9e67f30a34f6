import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Says of a field that it still holds what the search found. */
export const FoundMark = () => (
  <View role="img" accessibilityLabel="검증 완료" style={styles.mark}>
    <Icon name="check-circle" size={22} color={QUILLORA_TOKENS.colors.successDark} />
  </View>
);

const styles = StyleSheet.create({ mark: { paddingRight: 10 } });
