import { useState } from 'react';
import { flagOf } from '@/core/values/read';
import { type EventHours, isWeekendAlone } from '@/eventForm/hours/eventHours';
import { HoursFields } from '@/eventForm/hours/HoursFields';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';

/** Changes when customers can come. */
export default function EventEditHourScreen() {
  const edited = useEditedEvent();
  return edited && <HoursEditor edited={edited} />;
}

function HoursEditor({ edited: { loaded, changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [hours, setHours] = useState<EventHours>(() => {
    const { openHour, closeHour, isAllday, isHolidayWeekend, weekendOpenHour, weekendCloseHour } = changed;
    return { openHour, closeHour, isAllday, isHolidayWeekend, weekendOpenHour, weekendCloseHour };
  });
  const save = () => {
    changeEditedEvent(hours);
    navigation.goBack();
  };
  const { openHour, closeHour, isHolidayWeekend, weekendOpenHour, weekendCloseHour } = hours;
  // Whatever form the server writes its times in, they go back as they came.
  const weekend = isHolidayWeekend ? [weekendOpenHour, weekendCloseHour] : [];
  const areSet = isWeekendAlone(hours) || [openHour, closeHour, ...weekend].every(Boolean);
  const word = t(flagOf(loaded.isExceptProduct) ? 'RM_EVENTADD6_8D0F5C83' : 'RM_EVENTADD6_F44049FC');
  return (
    <SectionPage
      isPlain
      title={t('RM_EVENTEDITHOUR_JSX_D9B0F908')}
      heading={word + t('RM_EVENTADD6_05F02578')}
      entered={hours}
      isReady={areSet}
      onSave={save}
    >
      <HoursFields hours={hours} onChange={(change) => setHours({ ...hours, ...change })} />
    </SectionPage>
  );
}
