import { useEffect, useState } from 'react';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { resolveRehydratedRole, V207_WORKSPACE_STORAGE_KEY, type WorkspaceRole } from '@/ui/workspaceKit/workspace';

/**
 * The workspace that the member is in: the one chosen last, as far as they are an advertiser or not. Nothing for
 * the moment that reading the choice takes.
 */
export function useWorkspaceRole(): [role: WorkspaceRole | undefined, choose: (role: WorkspaceRole) => void] {
  const advertiserEligibility = useAtomValue(isAdvertiserState);
  const [storedRole, setStoredRole] = useState<string | null>();

  useEffect(() => {
    const keep = (stored: string | null) => setStoredRole((chosen) => (chosen === undefined ? stored : chosen));
    loadText(V207_WORKSPACE_STORAGE_KEY).then(keep, () => keep(null));
  }, []);

  const choose = (role: WorkspaceRole) => {
    setStoredRole(role);
    // The choice holds on this screen even where it can't be kept for the next start.
    saveText(V207_WORKSPACE_STORAGE_KEY, role).catch(() => {});
  };
  return [storedRole === undefined ? undefined : resolveRehydratedRole({ storedRole, advertiserEligibility }), choose];
}
