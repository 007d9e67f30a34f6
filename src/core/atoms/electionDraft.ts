import { atom } from './store';

/** Set once a promotion was begun. Nobody reads it yet. */
export const eventRegistrationElectionTabState = atom({
  key: 'eventRegistrationElectionTabState',
  lasts: 'member',
  default: false,
});

/** The election commission's data behind the draft. */
export const electionNecRegistrationBundleState = atom<Record<string, unknown> | null>({
  key: 'electionNecRegistrationBundleState',
  lasts: 'member',
  default: null,
});

export const electionAiCopyMetaState = atom<{ aiGenerated: boolean; aiGeneratedFields: string[] }>({
  key: 'electionAiCopyMetaState',
  lasts: 'member',
  default: { aiGenerated: false, aiGeneratedFields: [] },
});

export const electionUserDeletedPrimaryImageState = atom({
  key: 'electionUserDeletedPrimaryImageState',
  lasts: 'member',
  default: false,
});
