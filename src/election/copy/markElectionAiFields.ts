import { electionAiCopyMetaState } from '@/core/atoms/electionDraft';
import { writeAtom } from '@/core/atoms/store';

/** Notes which texts of the promotion were written by the app, for the server. */
export const markElectionAiFields = (...fields: string[]): void =>
  writeAtom(electionAiCopyMetaState, (marks) => ({
    ...marks,
    aiGenerated: true,
    aiGeneratedFields: [...new Set([...marks.aiGeneratedFields, ...fields])],
  }));
