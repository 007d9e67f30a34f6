import { useState } from 'react';
import { readFlag } from '@/core/values/read';
import { ensureBenefitFive } from '@/eventForm/formFields';
import { type GeneralEvent, GeneralEventFields } from '@/eventForm/offer/GeneralEventFields';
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

function CommonEditor({ edited: { changed, loaded } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [form, setForm] = useState<GeneralEvent>(() => ({ ...changed, benefit: ensureBenefitFive(changed.benefit) }));
  const isForCandidate = readFlag(loaded, 'election_mode');
  const { name, target, method, host, organizer, benefit } = form;
  const save = () => {
    const [a, b, c, d, e] = [name, target, method, host, organizer].map((text) => text.trim());
    changeEditedEvent({ name: a, target: b, method: c, host: d, organizer: e, benefit: ensureBenefitFive(benefit) });
    navigation.goBack();
  };
  return (
    <SectionPage
      isPlain
      title={isForCandidate ? '행사 안내 변경' : t('RM_EVENTEDITCOMMON_JSX_1A7BA562')}
      heading={isForCandidate ? '유권자가 어떻게 참여하나요?' : t('EVENT_ADD3_PAGE_TITLE_REWARD')}
      entered={form}
      isReady={[name, target, method, host].every((text) => text.trim() !== '')}
      onSave={save}
    >
      {!isForCandidate && <EventKindCard kind="general" />}
      <GeneralEventFields
        form={form}
        missing={null}
        isForCandidate={isForCandidate}
        onChange={(values) => setForm({ ...form, ...values })}
      />
    </SectionPage>
  );
}
