import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { AskOptions } from '@/core/http/callServer';
import { useAskAgain, useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { EventPageModel } from '@/event/eventRecord';
import { type LoadedEventPage, loadEventPage } from '@/event/loadEventPage';
import { collectEventAddPreviewPayloadFromAtoms } from '@/registration/preview/previewData';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { EventPageParams } from './pageParams';
import { usePreviewedEvent } from './usePreviewedEvent';

export interface EventLoad {
  /** Null until there is something to show. */
  event: EventPageModel | null;
  /** What shows is what a list knew, because the event itself could not be loaded. */
  isStale: boolean;
  /** Counts what the member has to read from its beginning: each visit, and an event that a list's words stood in for. */
  reading: number;
  reload: (options?: AskOptions) => void;
  showFavor: (isFavor: boolean) => void;
}

const NOTHING = { event: null, isStale: false, reading: 0 };

/** Loads the event whenever the page comes to the front. A page that has nothing to show says why and closes. */
export function useEventLoad(page: EventPageParams): EventLoad {
  const { rmId, isPreview, isPractice, previewData, listedEvent } = page;
  const navigation = useNavigation<'EventPage'>();
  const isFocused = useIsFocused();
  const previewed = usePreviewedEvent(page);
  const [loaded, setLoaded] = useState<Omit<EventLoad, 'reload' | 'showFavor'>>(NOTHING);
  /** What shows is older than the visit, or there is less of it than the server has. */
  const [isMissing, setMissing] = useState(false);
  const isNewVisit = useRef(true);

  const close = (message: string) => {
    void tell('', message);
    navigation.leave();
  };

  const show = (event: EventPageModel, isStale: boolean) => {
    const isUnread = isNewVisit.current || loaded.isStale;
    isNewVisit.current = false;
    setLoaded({ event, isStale, reading: loaded.reading + (isUnread ? 1 : 0) });
  };
  const loader = useLoader((answer: LoadedEventPage) => {
    setMissing(!answer.event && answer.reason !== 'gone');
    if (answer.event) show(answer.event, false);
    else if (answer.reason === 'gone') close(answer.message);
    // What they had read before still counts.
    else if (loaded.event) isNewVisit.current = false;
    else if (listedEvent) show(listedEvent, true);
    else close(answer.message);
  });

  const load = (options?: AskOptions) => {
    if (isPreview) {
      if (!previewData) close('미리보기 정보를 불러올 수 없습니다.');
      // The advertiser may be back from a step that changed something.
      else if (!isPractice) {
        const newer = collectEventAddPreviewPayloadFromAtoms();
        navigation.setParams({ previewData: newer, electionFixedQuiz: newer.electionFixedQuiz });
      }
      return;
    }
    if (rmId === null) return close('이벤트 번호가 없습니다.');
    // An answer that is on its way may not know yet what has just happened.
    loader.forget();
    void loader.load(String(rmId), () => loadEventPage(rmId, options));
  };

  useEffect(() => {
    if (!isFocused) return;
    isNewVisit.current = true;
    load({ tellsLoss: true });
    // What comes after the member has left would close the wrong page.
    return () => loader.forget();
  }, [isFocused, rmId]);

  const reload = (options?: AskOptions) => {
    // A page that isn't in front loads when it is again.
    if (navigation.isFocused()) load(options);
  };

  useAskAgain(isMissing, () => void (rmId !== null && loader.load(String(rmId), () => loadEventPage(rmId))));

  const showFavor = (isFavor: boolean) =>
    setLoaded((shown) => ({ ...shown, event: shown.event && { ...shown.event, isFavor } }));

  if (isPreview) return { event: previewed, isStale: false, reading: 0, reload: () => {}, showFavor };
  return { ...loaded, reload, showFavor };
}
