import { Image, StyleSheet, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** The app's first picture, whole and centred in a window of any shape. */
export function Splash({ onLoad }: { onLoad?: () => void }) {
  return (
    <View style={styles.page}>
      <Image
        source={require('@/assets/splash.webp')}
        resizeMode="contain"
        style={styles.picture}
        alt=""
        onLoad={onLoad}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.logo },
  picture: { width: '100%', height: '100%' },
});
