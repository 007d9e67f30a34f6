import { useEffect, useRef } from 'react';
import { logRmEvent, type RmEventFields } from '@/core/analytics/logRmEvent';
import { logEvent } from '@/core/analytics/usage';

const VIEW_MS = 10_000;
const IMPRESSION_MS = 500;

/** The events whose button has been seen since the app started; each counts once. */
const impressions = new Set<string>();

interface View {
  /** Null where it isn't counted, as for a registration that is only previewed. */
  countedId: unknown;
  entryFrom: string;
  isScrollEnd: boolean;
  /** What is reported of the button while it can be pressed; null before. */
  offer: RmEventFields | null;
}

/** Reports that the page was opened, that it was seen to its end, and that its button stood ready. */
export function useViewReports({ countedId, entryFrom, isScrollEnd, offer }: View): void {
  const openedAt = useRef(0);
  const isSeen = useRef(false);

  useEffect(() => {
    if (countedId === null) return;
    openedAt.current = Date.now();
    logEvent('event_detail_view', { event_id_ref: countedId, load_time_ms: 0, entry_from: entryFrom });
  }, [countedId]);

  useEffect(() => {
    if (countedId === null || !isScrollEnd || isSeen.current) return;
    const report = () => {
      isSeen.current = true;
      logEvent('ad_view_completed', {
        event_id_ref: countedId,
        view_duration_sec: (Date.now() - openedAt.current) / 1000,
        required_duration_sec: VIEW_MS / 1000,
        skipped: false,
        media_type: 'detail',
      });
    };
    const timer = setTimeout(report, Math.max(0, openedAt.current + VIEW_MS - Date.now()));
    return () => clearTimeout(timer);
  }, [countedId, isScrollEnd]);

  const offeredId = offer?.event_id;
  useEffect(() => {
    if (!offer || offeredId == null) return;
    const key = `${offeredId}:inline`;
    const timer = setTimeout(() => {
      if (impressions.has(key)) return;
      impressions.add(key);
      void logRmEvent('rm_event_cta_impression', { ...offer, cta_position: 'inline' });
    }, IMPRESSION_MS);
    return () => clearTimeout(timer);
  }, [offeredId]);
}
