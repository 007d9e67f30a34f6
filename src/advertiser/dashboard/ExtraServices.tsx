import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ENABLE_ADVERTISER_CENTER_BIZ_REG_P0, ENABLE_ADVERTISER_CENTER_TAX_OFFER_P1 } from '@/core/config/flags';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { logAdvertiserFunnelEvent } from '../logAdvertiserFunnelEvent';

export function ExtraServices() {
  const navigation = useNavigation();
  const [isDeferred, setIsDeferred] = useState(false);
  const report = (event: string) => logAdvertiserFunnelEvent(event, {});
  const openCompanies = (event: string) => {
    report(event);
    navigation.navigate('AdvertiserManage', { source: 'advertiser_dashboard_certificate' });
  };
  const hasTaxOffer = ENABLE_ADVERTISER_CENTER_TAX_OFFER_P1;
  if (!ENABLE_ADVERTISER_CENTER_BIZ_REG_P0 || (isDeferred && !hasTaxOffer)) return null;
  return (
    <SurfaceCard>
      <Text role="heading" style={styles.heading}>
        부가서비스
      </Text>
      {!isDeferred && (
        <AdvertiserCenterBizRegCard
          onLicenseCapture={() => openCompanies('advertiser_biz_reg_license_tap')}
          onReceiptCapture={() => openCompanies('advertiser_biz_reg_receipt_tap')}
          onDefer={() => {
            report('advertiser_biz_reg_defer');
            setIsDeferred(true);
          }}
        />
      )}
      {hasTaxOffer && <AdvertiserCenterTaxOfferCard onPress={() => report('advertiser_tax_offer_tap')} />}
    </SurfaceCard>
  );
}

interface BizRegCardProps {
  onLicenseCapture: () => void;
  onReceiptCapture: () => void;
  onDefer: () => void;
}

function AdvertiserCenterBizRegCard({ onLicenseCapture, onReceiptCapture, onDefer }: BizRegCardProps) {
  return (
    <View style={styles.card}>
      <Text style={styles.title}>세금계산서 발행 준비</Text>
      <Text style={styles.text}>{'사업자등록증 또는\n사업자번호가 보이는 영수증 사진\n한 장만 등록해주세요.'}</Text>
      <LineButton text="📷 사업자등록증 촬영" onPress={onLicenseCapture} />
      <LineButton text="🧾 영수증 촬영" onPress={onReceiptCapture} />
      <HighlightPressable opacity={0.5} style={styles.link} onPress={onDefer}>
        <Text style={styles.text}>나중에 하기</Text>
      </HighlightPressable>
    </View>
  );
}

function AdvertiserCenterTaxOfferCard({ onPress }: { onPress: () => void }) {
  return (
    <HighlightPressable opacity={0.7} style={styles.card} onPress={onPress}>
      <Text style={styles.title}>💰 놓친 세금 찾기</Text>
      <Text style={styles.text}>{'사장님,\n환급 가능한 세금이 있는지\nAI가 무료로 확인해 드립니다.'}</Text>
      <View style={styles.button}>
        <Text style={styles.buttonText}>무료 진단하기</Text>
      </View>
    </HighlightPressable>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  card: { gap: spacing.sm, padding: spacing.lg, borderRadius: 18, backgroundColor: colors.neutralSurface },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  buttonText: { fontSize: 15, fontWeight: '700', color: colors.ink },
  link: { alignItems: 'center', justifyContent: 'center', minHeight: layout.touchTarget },
});
