import { StyleSheet, View } from 'react-native';
import { LineButton } from '@/ui/controls/LineButton';
import { RetryButton } from '@/ui/controls/RetryButton';
import { CentredNotice } from '@/ui/information/CentredNotice';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface AwaitedServerProps {
  onRetry: () => void;
  onOtherLogin: () => void;
}

/** For members who are logged in already, where the form would ask them for a password without need. */
export const AwaitedServer = ({ onRetry, onOtherLogin }: AwaitedServerProps) => (
  <View style={styles.page}>
    <CentredNotice
      icon="cloud-off"
      title="서버에 연결하지 못했어요"
      text={'로그인 정보는 그대로 있어요.\n인터넷이 다시 연결되면 자동으로 이어져요.'}
    >
      <RetryButton onPress={onRetry} />
      <LineButton text="다른 계정으로 로그인" onPress={onOtherLogin} />
    </CentredNotice>
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.surface } });
