/*
 * Extends an event along one of two paths, after the same checks of the chosen days. Where
 * extendPeriod has something to review, the changed event goes into the shared state and the user
 * goes back to save it from there. Otherwise the server is asked at once, and success leads to the
 * list.
 */
import { useState } from 'react';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { localEventDay } from '@/eventForm/period/eventDays';
import { LoadingModal } from '@/ui/controls/Loading';
import { t } from '@/ui/copy/t';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { editedEventState } from '../editor/editedEvent';
import { extendEvent } from '../editor/editorCalls';
import { SectionPage } from '../editor/SectionPage';
import { PeriodFields } from './PeriodFields';
import { editedPeriodRefusal, extendPeriod } from './periodRules';

/** Gives an event that is over a new period, at once where nothing else of it has to change. */
export default function EventDateExtendScreen({ route }: ScreenProps<'EventDateExtend'>) {
  const rmId = route.params?.rmId;
  const navigation = useNavigation();
  const { run, isWaiting } = useOnce();
  // Read once, and kept only if it is the event that the route names, so that the days of another
  // one can't be sent under this id.
  const [edited] = useState(() => {
    const held = readAtom(editedEventState);
    return held?.rmId === rmId ? held : null;
  });
  const { startDate: start = '', endDate: end = '' } = edited?.changed ?? {};
  const [period, setPeriod] = useState({ start, end });
  const extend = () =>
    run(async (wait) => {
      if (!rmId || !edited) return tell('', '이벤트 정보가 올바르지 않습니다.');
      // Days compare as texts: an end of 2027-01-08 is past on 2027-01-09, while an end on the
      // current day passes.
      const isPast = period.end !== '' && period.end < localEventDay();
      const refusal = editedPeriodRefusal(period) || (isPast ? '종료일시는 오늘 이후로 입력해주세요.' : '');
      if (refusal) return tell('', refusal);
      const { event, review } = extendPeriod(edited, period);
      if (review) {
        await tell('', review);
        writeAtom(editedEventState, event);
        return navigation.goBack();
      }
      const outcome = await wait(extendEvent(rmId, period.start, period.end));
      if (outcome === 'refused') return tell('', '서버 오류');
      // The server may have made the change all the same, so the advice is to look at the list
      // before another try.
      if (outcome === 'unknown') {
        const advice = '이벤트 목록에서 기간을 확인한 뒤 다시 시도해주세요.';
        return tell('', `기간 변경 중 오류가 발생했습니다.\n${advice}`);
      }
      await tell('', '변경 완료');
      navigation.popTo('MyRewardMarketList');
    });
  return (
    <>
      <SectionPage
        title={t('RM_EVENTEDITDATE_JSX_5768C992')}
        heading={t('EVENT_ADD5_PAGE_TITLE_REWARD')}
        entered={period}
        onSave={() => void extend()}
      >
        <PeriodFields period={period} onChange={setPeriod} />
      </SectionPage>
      <LoadingModal isVisible={isWaiting} text="기간을 변경하고 있습니다." />
    </>
  );
}
