import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { sessionToken } from '@/core/http/session';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Where the web site sends somebody who has signed up there: to the login. */
export default function SignupCompleteScreen() {
  const navigation = useNavigation();

  useEffect(() => {
    // Anybody can make such a link; whoever is logged in stays so.
    if (sessionToken()) navigation.leave();
    else navigation.reset('Login');
  }, [navigation]);

  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color={colors.brandPrimary} />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
});
