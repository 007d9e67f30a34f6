import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { sheetStyles } from '../styles/sheetStyles';
import { openPreview } from './openPreview';
import { PreviewedCard } from './PreviewedCard';

interface PreviewBottomModalProps {
  /** The sheet whose content this is. */
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
  /** Registers without a look. */
  onClickRegistButton: () => void;
}

/** Offers a look at the card, and from there at the event page, to whoever is about to register. */
export function PreviewBottomModal({ bottomSheetModalRef, onClickRegistButton }: PreviewBottomModalProps) {
  const navigation = useNavigation();
  const [isLooking, setIsLooking] = useState(false);
  const close = () => bottomSheetModalRef.current?.dismiss();
  if (!isLooking) {
    return (
      <View style={sheetStyles.content}>
        <Text style={sheetStyles.title}>✋ 잠깐! 미리 보실래요?</Text>
        <Text style={[sheetStyles.desc, styles.text]}>사용자들이 보는 화면을 미리 확인하실 수 있어요!</Text>
        <EventAddBalancedFooterActions
          backText="아니오"
          onBack={onClickRegistButton}
          nextText="네!"
          onNext={() => setIsLooking(true)}
          isNextActive
        />
      </View>
    );
  }
  return (
    <View style={sheetStyles.content}>
      <Text style={sheetStyles.title}>미리보기로 확인해 주세요</Text>
      <Text style={sheetStyles.desc}>보상마켓 인벤토리와 동일한 카드입니다. 확인 후 등록 신청이 접수됩니다.</Text>
      <View style={styles.card}>
        <PreviewedCard />
      </View>
      <EventAddBalancedFooterActions
        backText="내용 수정"
        onBack={close}
        nextText="+40P 적립하기"
        onNext={() => {
          close();
          openPreview(navigation, { eventAdd9CardApproved: false });
        }}
        isNextActive
      />
    </View>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 20 }, card: { marginVertical: 16 } });
