/*
 * Edits the first and the last day of an event as a draft and hands both over together on saving.
 * The editor is mounted only when there is an event, so the draft can start from its current days.
 */
import { useState } from 'react';
import { tell } from '@/core/notice';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';
import { PeriodFields } from './PeriodFields';
import { editedPeriodRefusal } from './periodRules';

/** Changes when an event begins and ends; the editor saves it with the rest. */
export default function EventEditDateScreen() {
  const edited = useEditedEvent();
  return edited && <PeriodEditor edited={edited} />;
}

function PeriodEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [period, setPeriod] = useState({ start: changed.startDate, end: changed.endDate });
  const save = () => {
    // Refuses a missing day or an end before the start; equal days make a period of one day. On a
    // refusal the page stays open with the draft as it is.
    const refusal = editedPeriodRefusal(period);
    if (refusal) return void tell('', refusal);
    changeEditedEvent({ startDate: period.start, endDate: period.end });
    navigation.goBack();
  };
  return (
    <SectionPage
      title={t('RM_EVENTEDITDATE_JSX_5768C992')}
      heading={t('EVENT_ADD5_PAGE_TITLE_REWARD')}
      entered={period}
      onSave={save}
    >
      <PeriodFields period={period} onChange={setPeriod} />
    </SectionPage>
  );
}
