import { useAtomValue } from '@/core/atoms/hooks';
import { AgreementBar } from '@/eventForm/components/AgreementBar';
import { electionOwnTextsState, isOwnText, isUnread, noteRead, type OwnText } from './ownTexts';

/** Asks the candidate to agree to what the app wrote in their name; nothing where the words are theirs. */
export function OwnTextAgreement({ field, text }: { field: OwnText; text: string }) {
  useAtomValue(electionOwnTextsState);
  if (!isOwnText(field, text)) return null;
  const isAgreed = !isUnread(field, text);
  return (
    <AgreementBar
      text="AI 초안을 읽고 확인했어요"
      isAgreed={isAgreed}
      onPress={() => noteRead(field, isAgreed ? '' : text)}
    />
  );
}
