import { useState } from 'react';
import { ensureBenefitFive } from '@/registration/form/formFields';
import { type GeneralEvent, GeneralEventFields } from '@/registration/offer/GeneralEventFields';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';
import { EventKindCard } from './EventKindCard';

/** Changes what an event without a product is, for whom and by whom. */
export default function EventEditCommonScreen() {
  const edited = useEditedEvent();
  return edited && <CommonEditor edited={edited} />;
}

function CommonEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [form, setForm] = useState<GeneralEvent>(() => ({ ...changed, benefit: ensureBenefitFive(changed.benefit) }));
  const { name, target, method, host, organizer, benefit } = form;
  const save = () => {
    const [a, b, c, d, e] = [name, target, method, host, organizer].map((text) => text.trim());
    changeEditedEvent({ name: a, target: b, method: c, host: d, organizer: e, benefit: ensureBenefitFive(benefit) });
    navigation.goBack();
  };
  return (
    <SectionPage
      isPlain
      title={t('RM_EVENTEDITCOMMON_JSX_1A7BA562')}
      heading={t('EVENT_ADD3_PAGE_TITLE_REWARD')}
      entered={form}
      isReady={[name, target, method, host].every((text) => text.trim() !== '')}
      onSave={save}
    >
      <EventKindCard kind="general" />
      <GeneralEventFields form={form} missing={null} onChange={(values) => setForm({ ...form, ...values })} />
    </SectionPage>
  );
}
