import { type ComponentType, type FunctionComponent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RetryButton } from './controls/RetryButton';
import { Text } from './controls/Text';
import { QUILLORA_TOKENS } from './theme/tokens';

/**
 * A component whose code comes when it is first shown. React's own `lazy` holds back for 300 ms
 * what has long arrived, and takes the whole app down when the code doesn't come.
 */
export function lazy<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Meanwhile?: ComponentType,
): FunctionComponent<Props> {
  let loaded: ComponentType<Props> | null = null;

  return function Lazy(props: Props) {
    const [Part, setPart] = useState(() => loaded);
    const [hasFailed, setFailed] = useState(false);

    useLayoutEffect(() => {
      if (Part || hasFailed) return;
      load().then(
        (module) => {
          loaded = module.default;
          setPart(() => module.default);
        },
        () => setFailed(true),
      );
    }, [Part, hasFailed]);

    if (Part) return <Part {...props} />;
    if (hasFailed) return <MissingCode onRetry={() => setFailed(false)} />;
    return Meanwhile ? <Meanwhile /> : null;
  };
}

function MissingCode({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>화면을 불러오지 못했어요.{'\n'}인터넷 연결을 확인해 주세요.</Text>
      <RetryButton onPress={onRetry} />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, backgroundColor: colors.surface },
  text: { fontSize: 16, lineHeight: 25, color: colors.secondary, textAlign: 'center' },
});
