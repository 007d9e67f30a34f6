import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tick } from '@/advertiser/shopSignup/Tick';
import { signupStyles } from '@/auth/signup/styles';
import { TermsReader } from '@/auth/signup/TermsReader';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Terms } from '@/ui/terms/terms';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CompanyFrame } from './CompanyFrame';

/** What a company agrees to before it advertises. */
export default function AcceptTermsScreen() {
  const navigation = useNavigation();
  const [isAccepted, setIsAccepted] = useState(false);
  const [isReading, setIsReading] = useState(false);
  return (
    <CompanyFrame
      stage={1}
      footer={{
        onBack: navigation.leave,
        onNext: () => navigation.navigate('AdvertiserRegist1'),
        isNextActive: isAccepted,
      }}
    >
      <Text role="heading" style={signupStyles.title}>
        약관 동의
      </Text>
      <View>
        <View style={styles.all}>
          <Tick isOn={isAccepted} text="모두 동의" onToggle={setIsAccepted} />
        </View>
        <View style={styles.row}>
          <View style={styles.tick}>
            <Tick isOn={isAccepted} text="[필수] 광고 약관 동의" onToggle={setIsAccepted} />
          </View>
          <HighlightPressable
            accessibilityLabel="광고 약관 보기"
            opacity={0.5}
            style={styles.read}
            onPress={() => setIsReading(true)}
          >
            <Text style={styles.readText}>보기</Text>
          </HighlightPressable>
        </View>
      </View>
      {isReading && (
        <TermsReader
          document={Terms.AdvertiserTerms}
          onAgree={() => setIsAccepted(true)}
          onClose={() => setIsReading(false)}
        />
      )}
    </CompanyFrame>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  all: { marginBottom: spacing.sm, padding: spacing.md, borderRadius: 14, backgroundColor: colors.background },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.md },
  tick: { flex: 1 },
  read: { width: layout.touchTarget, height: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  readText: { fontSize: 14, fontWeight: '600', textDecorationLine: 'underline', color: colors.secondary },
});
