import { StyleSheet } from 'react-native';
import type { OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { isComputerFirm } from '@/event/isComputerFirm';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { handOver, type OpenEvent } from './boardSources';
import { IntakeButton } from './IntakeButton';
import { findKnown } from './knownDishes';
import type { SaveDraft } from './saveBoard';

interface EventHandOverProps {
  draft: OrderboardWorkflowDraft;
  /** Something is still being saved or read. */
  isBusy: boolean;
  onPhotoEventDraft: OpenEvent;
  onCompanyDraft: OpenEvent;
  onSaveDraft: SaveDraft;
}

/** Whether the kiosk knows any of the dishes, and may sell it at another price. */
const isOnSale = ({ menus, knownDishes = [] }: OrderboardWorkflowDraft): boolean =>
  menus.some(({ id, name, price = null }) => findKnown(knownDishes, { id, name, unitPrice: price }));

/** Leads from a finished board to its event: a company introduces itself, all others offer what is on the board. */
export function EventHandOver({ draft, isBusy, onSaveDraft, ...open }: EventHandOverProps) {
  if (isComputerFirm(draft.sourceDomain)) {
    return (
      <>
        <IntakeButton
          look="filled"
          text="확인 · 이벤트 초안 작성으로 →"
          disabled={isBusy || !draft.serverDraftId}
          onPress={() => void handOver(open.onCompanyDraft, onSaveDraft)}
        />
        <Text style={styles.note}>이벤트 1단계로 이동합니다. 신청·승인·공개는 아직 아닙니다.</Text>
      </>
    );
  }
  return (
    <>
      <IntakeButton
        look="filled"
        text="이 메뉴판으로 이벤트 만들기 →"
        accessibilityLabel="이 메뉴판으로 이벤트 만들기"
        disabled={isBusy || !draft.serverDraftId}
        onPress={() => void handOver(open.onPhotoEventDraft, onSaveDraft)}
      />
      <Text style={styles.note}>
        {`${isOnSale(draft) ? '이미 파는 메뉴의 가격이 바뀔 때는 먼저 여쭤봐요' : '메뉴와 가격은 그대로 가져가요'}. 기간·참여 방법·비용을 확인한 뒤 신청해요.`}
      </Text>
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  note: { marginTop: -spacing.sm, fontSize: 13, lineHeight: 20, textAlign: 'center', color: colors.secondary },
});
