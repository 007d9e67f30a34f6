/*
 * Shows the election's countdown in a chip, worked out at mounting and again each minute, so a
 * screen left open keeps up.
 */
import { useEffect, useState } from 'react';
import { countdownLabel } from '@/event/candidates/electionCalendar';
import { StatusChip } from '@/ui/workspaceKit/cards';

const MINUTE_MS = 60_000;

/** How many days voters still have. */
export function DCountdownBadge() {
  const [label, setLabel] = useState(() => countdownLabel(Date.now()));
  useEffect(() => {
    const timer = setInterval(() => setLabel(countdownLabel(Date.now())), MINUTE_MS);
    // Otherwise the timer would outlive the badge.
    return () => clearInterval(timer);
  }, []);
  return <StatusChip label={label} tone="brand" />;
}
