import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type MaterialIcon, PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

/** How the pictures of a company become the emoticon that its customers are rewarded with. */
export function MirvoDescBottomModal({ ref, onClose }: { ref: Ref<BottomSheetHandle>; onClose: () => void }) {
  return (
    <BottomSheet ref={ref}>
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          리워드 이모티콘 생성 구조
        </Text>
        <View style={styles.parts}>
          <Part icon="storefront" text="전체 로고" />
          <Text style={styles.sign}>+</Text>
          <Part icon="photo-camera" text="대표 상품" />
          <Text style={styles.sign}>=</Text>
          <Part isResult icon="emoji-emotions" text="움직이는 이모티콘" />
        </View>
        <PrimaryCTA icon="check" label="확인했어요" onPress={onClose} />
      </View>
    </BottomSheet>
  );
}

const Part = ({ icon, text, isResult = false }: { icon: MaterialIcon; text: string; isResult?: boolean }) => (
  <View style={styles.part}>
    <View style={[styles.circle, isResult && styles.result]}>
      <Icon name={icon} size={34} color={isResult ? colors.surface : colors.brandPrimary} />
    </View>
    <Text style={styles.partText}>{text}</Text>
  </View>
);

interface AdSignupCompleteProps {
  ref: Ref<BottomSheetHandle>;
  /** Goes on with the first event. */
  next: () => void;
}

/** The end of the registration. Only its two buttons lead on: the pages beneath are empty by now. */
export function AdSignupCompleteBottomModal({ ref, next }: AdSignupCompleteProps) {
  const navigation = useNavigation();
  return (
    <BottomSheet ref={ref} dismissible={false}>
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          🎉 광고주 등록이 완료되었습니다.
        </Text>
        <Text style={styles.text}>이어서 첫 이벤트 등록을 시작하시겠어요?</Text>
        <PrimaryCTA label="이벤트 등록하기" onPress={next} />
        <PrimaryCTA secondary icon="schedule" label="나중에" onPress={() => navigation.reset('Home')} />
      </View>
    </BottomSheet>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', textAlign: 'center', color: colors.ink },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.secondary },
  parts: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm, paddingVertical: spacing.md },
  part: { width: 84, alignItems: 'center', gap: spacing.sm },
  circle: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.brandSurface,
  },
  result: { borderRadius: 36, backgroundColor: colors.brandPrimary },
  partText: { fontSize: 14, lineHeight: 20, fontWeight: '700', textAlign: 'center', color: colors.ink },
  sign: { lineHeight: 72, fontSize: 22, fontWeight: '800', color: colors.muted },
});
