import type { ComponentProps } from 'react';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FriendRow } from './FriendRow';

interface FriendChoiceProps extends Pick<ComponentProps<typeof FriendRow>, 'friend' | 'name' | 'onPress'> {
  isChosen: boolean;
}

/** A friend among several who can be chosen. */
export const FriendChoice = ({ isChosen, ...row }: FriendChoiceProps) => (
  <FriendRow {...row} isChecked={isChosen}>
    <Icon
      name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
      color={isChosen ? colors.brandPrimary : colors.disabledText}
    />
  </FriendRow>
);

const { colors } = QUILLORA_TOKENS;
