/*
 * Draws a found login id with a sentence on how to log in with it and, if known, the date of
 * joining. It holds no state and shows the values as they are given.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FoundIdProps {
  /**
   * Shown unchanged, so the caller has to mask it first.
   */
  masked: string;
  /**
   * Chooses the sentence below the id: an email account is told to log in with the phone number
   * just verified, any other that its number is the id.
   */
  isEmail?: boolean;
  /**
   * Already formatted for display. When undefined, the heading goes along with the value.
   */
  date?: string;
}

/** What was found, on a card of its own. */
export function FoundId({ masked, isEmail = false, date }: FoundIdProps) {
  return (
    <View style={styles.card}>
      <Text style={styles.label}>아이디</Text>
      <Text selectable style={styles.id}>
        {masked}
      </Text>
      <Text style={styles.text}>
        {isEmail
          ? '이메일로 가입한 계정이에요. 이제 방금 인증한 휴대전화번호로 로그인해 주세요.'
          : '가입 때 인증한 휴대전화번호가 로그인 아이디입니다.'}
      </Text>
      {date && (
        <>
          <Text style={[styles.label, styles.dateLabel]}>가입일</Text>
          <Text style={styles.date}>{date}</Text>
        </>
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { padding: 20, borderWidth: 1, borderColor: colors.border, borderRadius: 14 },
  label: { fontSize: 13, fontWeight: '600', color: colors.muted },
  id: { marginTop: 4, fontSize: 20, lineHeight: 30, fontWeight: '700', color: colors.ink },
  text: { marginTop: 8, fontSize: 14, lineHeight: 21, color: colors.secondary },
  dateLabel: { marginTop: 16 },
  date: { marginTop: 4, fontSize: 16, lineHeight: 24, color: colors.ink },
});
