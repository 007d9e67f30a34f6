import {
  buildMessageDraft,
  type InviteTone,
  LONGEST_DETAILS,
  type MessageDraftOptions,
  type MessagePurpose,
} from '../messageDraft';

export interface Draft extends Required<MessageDraftOptions> {
  purpose: MessagePurpose;
  tone: InviteTone;
  /** The message as the member wrote or loaded it; null for the one that is made of the rest. */
  written: string | null;
}

export const EMPTY_DRAFT: Draft = { purpose: 'invite', tone: 'friendly', details: '', link: '', written: '' };

/** The message, empty while something for it is missing. It follows what it is made of, until the member rewrites it. */
export function textOfDraft({ written, ...options }: Draft): string {
  if (written !== null) return written;
  try {
    return buildMessageDraft(options);
  } catch {
    return '';
  }
}

/** What the composer opens with: a message that was begun stays. */
export function openDraft(draft: Draft, purpose: MessagePurpose, inviteText: string): Draft {
  if (textOfDraft(draft)) return draft;
  const details = purpose === 'invite' ? inviteText.trim().slice(0, LONGEST_DETAILS) : draft.details;
  return { ...draft, purpose, details, tone: 'friendly', written: null };
}
