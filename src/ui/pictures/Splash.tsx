import { Image, StyleSheet, View } from 'react-native';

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
  page: { flex: 1, backgroundColor: '#ef4388' },
  picture: { width: '100%', height: '100%' },
});
