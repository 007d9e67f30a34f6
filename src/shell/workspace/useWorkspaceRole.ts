import { useEffect } from 'react';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { resolveRehydratedRole, V207_WORKSPACE_STORAGE_KEY, type WorkspaceRole } from './workspace';

/** The workspace chosen last on this device; undefined until it has been read. */
const chosenRoleState = atom<string | null | undefined>({ key: 'chosenRoleState', lasts: 'app', default: undefined });

/** The start does it ahead, so that Home is drawn once. */
export async function restoreChosenRole(): Promise<void> {
  if (readAtom(chosenRoleState) !== undefined) return;
  const stored = await loadText(V207_WORKSPACE_STORAGE_KEY).catch(() => null);
  if (readAtom(chosenRoleState) === undefined) writeAtom(chosenRoleState, stored);
}

/**
 * The workspace that the member is in: the one chosen last, as far as they are an advertiser or not. Nothing for
 * the moment that reading the choice takes.
 */
export function useWorkspaceRole(): [role: WorkspaceRole | undefined, choose: (role: WorkspaceRole) => void] {
  const advertiserEligibility = useAtomValue(isAdvertiserState);
  const [storedRole, setStoredRole] = useAtomState(chosenRoleState);

  useEffect(() => {
    void restoreChosenRole();
  }, []);

  const choose = (role: WorkspaceRole) => {
    setStoredRole(role);
    // The choice holds on this screen even where it can't be kept for the next start.
    saveText(V207_WORKSPACE_STORAGE_KEY, role).catch(() => {});
  };
  return [storedRole === undefined ? undefined : resolveRehydratedRole({ storedRole, advertiserEligibility }), choose];
}
