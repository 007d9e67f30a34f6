import type { ReactNode } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { AgreementBar } from '@/eventForm/components/AgreementBar';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { electionOwnTextsState, isOwnText, isUnread, noteRead, type OwnText } from './ownTexts';

interface OwnTextAgreementProps {
  field: OwnText;
  text: string;
  /** Where the candidate reads it. */
  children: ReactNode;
}

/** Leads to what the app wrote in the candidate's name, and asks whether that is what they say. */
export function OwnTextAgreement({ field, text, children }: OwnTextAgreementProps) {
  const known = useAtomValue(electionOwnTextsState);
  const isAgreed = !isUnread(field, text, known);
  return (
    <NextToFill isNext={!isAgreed}>
      {children}
      {isOwnText(field, text, known) && (
        <AgreementBar
          text="AI 초안을 읽고 확인했어요"
          isAgreed={isAgreed}
          onPress={() => noteRead(field, isAgreed ? '' : text)}
        />
      )}
    </NextToFill>
  );
}
