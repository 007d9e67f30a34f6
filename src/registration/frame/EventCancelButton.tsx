import { CancelCross } from '@/ui/workflow/CancelCross';
import { giveUpRegistration } from '../funnel/giveUpRegistration';

/** `onPress` leads away once the advertiser has confirmed it. */
export const EventCancelButton = ({ onPress }: { onPress: () => void }) => (
  <CancelCross label="이벤트 등록 취소" onPress={() => void giveUpRegistration(onPress)} />
);
