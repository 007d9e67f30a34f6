import type { AgentCampaign, AgentMessage } from '@/core/wire/rest/advertiserAgent';
import type { RegistrationForm } from '@/eventForm/formFields';
import type { CopyKey } from '@/ui/copy/t';
import type { Capture } from './capture';
import type { AgentV2VDraft } from './eventSentence';

/** A conversation as its screen shows it. */
export interface Conversation {
  /** The oldest first. */
  messages: AgentMessage[];
  /** What customers will read of the offer as it was understood; empty before it was told. */
  offer: string;
  /** What can be answered to the last of them with a press. */
  answers: readonly string[];
  /** The prompt that was given last; -1 before the first. */
  promptIndex: number;
  collectionStage: 'idle' | 'ask_location' | 'ask_category' | 'done';
  hasConsent: boolean;
  isListening: boolean;
  /** Whether the registration holds something that was said here. */
  isTold: boolean;
  /** Somebody who stands for election, and registers elsewhere. */
  isCandidate: boolean;
  /** Nothing of the last sentence was understood. */
  isLost: boolean;
  campaign: AgentCampaign | null;
  /** How far the member is who describes an event in one sentence; null for everybody who is led through all questions. */
  oneSentence: { stage: 'consent' | 'collect' | 'confirm' | 'complete'; draft: AgentV2VDraft | null } | null;
  /** What the microphone has heard last, for the member who says it all in one sentence. */
  caption: string;
}

/** What the agent does with an answer. */
export interface Talk {
  now: () => Conversation;
  change: (changes: Partial<Conversation>) => void;
  say: (text: CopyKey) => void;
  /** The same with words of its own. `answers` are offered as buttons. */
  tell: (text: string, answers?: readonly string[]) => void;
  /** What the next sentence adds to. */
  known: () => RegistrationForm;
  /** Leaves the event that was told so far as a draft: another one follows. */
  startAnew: () => void;
  /** Writes down what was said; false where it was nothing. */
  take: (capture: Capture) => boolean;
  /** Opens the microphone. */
  consent: () => void;
}
