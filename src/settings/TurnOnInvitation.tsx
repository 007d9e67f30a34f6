import { CentredNotice } from '@/ui/information/CentredNotice';
import { type MaterialIcon, PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

interface TurnOnInvitationProps {
  icon: MaterialIcon;
  title: string;
  text: string;
  button: string;
  onPress: () => void;
}

/** Stands in the place of a setting that is off. */
export const TurnOnInvitation = ({ button, onPress, ...notice }: TurnOnInvitationProps) => (
  <CentredNotice {...notice}>
    <PrimaryCTA label={button} onPress={onPress} />
  </CentredNotice>
);
