import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type MaterialIcon, PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

interface TurnOnInvitationProps {
  icon: MaterialIcon;
  title: string;
  text: string;
  button: string;
  onPress: () => void;
}

/** Stands in the place of a setting that is off. */
export function TurnOnInvitation({ icon, title, text, button, onPress }: TurnOnInvitationProps) {
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Icon name={icon} size={48} color={colors.brandPrimary} />
      </View>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      <PrimaryCTA label={button} onPress={onPress} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl, paddingBottom: 96 },
  circle: {
    width: 104,
    height: 104,
    marginBottom: spacing.xl,
    borderRadius: 52,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSurface,
  },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink, textAlign: 'center' },
  text: {
    marginTop: spacing.sm,
    marginBottom: spacing.xl,
    fontSize: 15,
    lineHeight: 23,
    color: colors.secondary,
    textAlign: 'center',
  },
});
