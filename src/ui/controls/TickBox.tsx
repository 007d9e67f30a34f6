import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { accent, muted } = QUILLORA_TOKENS.colors;

/** The box before the words that a member agrees to. The row that holds both takes the press. */
export const TickBox = ({ isTicked, size = 24 }: { isTicked: boolean; size?: number }) => (
  <Icon name={isTicked ? 'check-box' : 'check-box-outline-blank'} size={size} color={isTicked ? accent : muted} />
);
