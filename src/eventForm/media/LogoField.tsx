/*
 * Shows the logo of the registration beside a button that leads to another one. A press runs
 * `chooseLogo`, which writes the new address into the form itself; the component reads the `logo`
 * field back from there, so the two share that field and pass nothing to each other.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { useOnceAtATime } from '@/ui/useOnce';
import { EVENT_ADD_UI } from '../styles/palette';
import { useFormField } from '../useForm';
import { chooseLogo } from './uploadLogo';

/** The shop's logo, with a way to another one. */
export function LogoField() {
  // Only the value is taken, as the field is written by `takeLogo`. An empty or missing logo gives
  // the dashed box with the plus, and the button then offers to register one instead of changing
  // it.
  const [logo] = useFormField('logo');
  // `chooseLogo` covers the question, the picking, the preparing and the sending, so the button
  // stays closed for all of these.
  const [choose, isBusy] = useOnceAtATime(chooseLogo);
  return (
    <View style={styles.row}>
      {logo ? (
        <Picture accessibilityLabel="브랜드 로고" source={{ uri: logo }} contentFit="cover" style={styles.logo} />
      ) : (
        <View style={[styles.logo, styles.none]}>
          <Text style={styles.plus}>＋</Text>
        </View>
      )}
      <HighlightPressable style={styles.button} opacity={0.8} disabled={isBusy} onPress={choose}>
        <Text style={styles.buttonText}>
          {isBusy ? '로고를 올리고 있어요…' : logo ? '로고 바꾸기' : '로고 등록하기'}
        </Text>
      </HighlightPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  logo: { width: 72, height: 72, borderWidth: 2, borderColor: EVENT_ADD_UI.border, borderRadius: 36 },
  none: { alignItems: 'center', justifyContent: 'center', borderStyle: 'dashed' },
  plus: { fontSize: 30, lineHeight: 38, color: EVENT_ADD_UI.muted },
  button: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  buttonText: { fontSize: 15, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
