import { StyleSheet, View } from 'react-native';
import type { Company } from '@/core/config/company';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export function CompanyFooter({ company }: { company: Company }) {
  const lines = [
    company.name,
    `대표자: ${company.representative}`,
    `사업자 등록번호: ${company.registrationNumber}`,
    `사업장 주소: ${company.address}`,
    `판매업신고: ${company.salesRegistration}`,
    `유선 전화번호: ${company.phone}`,
  ];
  return (
    <View style={styles.footer}>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  footer: { gap: 2, paddingHorizontal: layout.gutter, paddingVertical: spacing.xl, backgroundColor: colors.background },
  line: { fontSize: 13, lineHeight: 20, color: colors.secondary },
});
