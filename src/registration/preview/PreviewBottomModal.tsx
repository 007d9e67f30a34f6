/*
 * Holds a conversation of two stages inside one sheet. The first stage asks whether to look:
 * declining calls the caller's register handler, accepting turns isLooking on and the same
 * component draws the card. From the card the candidate either closes the sheet to go on editing
 * or closes it and moves to the event page through openPreview.
 */
import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { openPreview } from './openPreview';
import { PreviewedCard } from './PreviewedCard';
import { EVENTADD9_NEXT_PREVIEW, PREVIEW_SHEET_DESC, PREVIEW_SHEET_TITLE } from './reviewTexts';

interface PreviewBottomModalProps {
  /** The sheet whose content this is. */
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
  /** Registers without a look. */
  onClickRegistButton: () => void;
}

/** Offers a look at the card, and from there at the whole page, to a candidate who is about to register. */
export function PreviewBottomModal({ bottomSheetModalRef, onClickRegistButton }: PreviewBottomModalProps) {
  const navigation = useNavigation();
  // No handler turns this off again, so as long as the component stays mounted it shows the card
  // and not the question.
  const [isLooking, setIsLooking] = useState(false);
  // The ref is null while no sheet is attached; closing then does nothing.
  const close = () => bottomSheetModalRef.current?.dismiss();
  if (!isLooking) {
    return (
      <View style={sheetStyles.content}>
        <Text style={sheetStyles.title}>✋ 잠깐! 미리 보실래요?</Text>
        <Text style={[sheetStyles.desc, styles.text]}>사용자들이 보는 화면을 미리 확인하실 수 있어요!</Text>
        <EventAddBalancedFooterActions
          backText="아니요"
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
      <Text style={sheetStyles.title}>{PREVIEW_SHEET_TITLE}</Text>
      <Text style={sheetStyles.desc}>{PREVIEW_SHEET_DESC}</Text>
      <View style={styles.card}>
        <PreviewedCard />
      </View>
      <EventAddBalancedFooterActions
        backText="내용 수정"
        onBack={close}
        nextText={EVENTADD9_NEXT_PREVIEW}
        onNext={() => {
          // The sheet is closed first, so it is dismissed even when openPreview returns early
          // because the screen has lost focus. Without params there is no eventAddStage 11 either,
          // so from here the way leads to EventPage and not to the company kiosk.
          close();
          openPreview(navigation);
        }}
        isNextActive
      />
    </View>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 20 }, card: { marginVertical: 16 } });
