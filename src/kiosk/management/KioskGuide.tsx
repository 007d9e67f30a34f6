/*
 * Folds away a fixed explanation of how material becomes a draft that the merchant confirms, with
 * one more paragraph for those for whom `managesKiosks` is false. It holds no state and calls
 * nothing.
 */
import { StyleSheet, View } from 'react-native';
import { managesKiosks } from '@/core/config/abilities';
import { Fold } from '@/ui/controls/Fold';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { managementStyles } from './managementStyles';

/** How a board comes about, and what that commits the merchant to. */
export const KioskGuide = () => (
  <Fold title="자료 → 초안 → 내 확인">
    <View style={styles.texts}>
      <Text style={managementStyles.text}>
        자료를 주시면 연결된 자동 분석으로 초안을 준비해요. 이름·가격·사진을 보고 고쳐 주세요.
      </Text>
      <Text style={managementStyles.text}>
        확인 전에는 신청·공개·결제하지 않아요. 비용과 혜택 조건도 확인한 뒤 결정하세요.
      </Text>
      <Text style={managementStyles.text}>비용 확인 필요 · 수익이나 포인트 지급은 조건 확인이 필요해요.</Text>
      {!managesKiosks && (
        <Text aria-live="polite" style={managementStyles.text}>
          메뉴판 사진이나 홈페이지로 초안을 준비해요. 내용을 확인한 뒤 승인하면 서버에 보관합니다. PDF 분석은 별도
          연결이 필요해요.
        </Text>
      )}
    </View>
  </Fold>
);

/**
 * Stands below the component that uses it, which works because `styles` is read only on rendering,
 * after the module has run through.
 */
const styles = StyleSheet.create({ texts: { gap: QUILLORA_TOKENS.spacing.sm } });
