import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { readText } from '@/core/values/read';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Splash } from '@/ui/pictures/Splash';
import { loadUserInfo } from './postLoginSteps';

/** Stands between a login and Home for as long as it takes to fetch what the member's screens share. */
export default function LoadScreen({ route }: ScreenProps) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    let isOpen = true;
    const leave = () => {
      if (!isOpen) return;
      const initialTab = readText(route.params, 'initialTab');
      if (readAtom(tokenState)) navigation.reset('Home', initialTab ? { initialTab } : undefined);
      else navigation.reset('Login');
    };
    loadUserInfo().then(leave, leave);
    // Its code arrives while the member waits anyway.
    import('../home/HomeScreen').catch(() => {});
    return () => {
      isOpen = false;
    };
  }, []);

  return (
    <View style={styles.page}>
      <Splash />
      <View role="progressbar" aria-label="퀼로라 시작 준비 중" style={[styles.progress, { bottom: bottom + 48 }]}>
        <ActivityIndicator size="small" color="#FFFFFF" />
        <Text style={styles.text}>시작 준비 중</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  progress: { position: 'absolute', left: 0, right: 0, alignItems: 'center', gap: 10 },
  text: { fontSize: 14, fontWeight: '600', color: '#FFFFFF' },
});
