/*
 * Edits the general details of an event in a local copy and writes them to the edited event only
 * on save, before going back. The same form serves candidates, with other titles and looser
 * demands.
 */
import { useState } from 'react';
import { ensureBenefitFive } from '@/eventForm/formFields';
import { type GeneralEvent, GeneralEventFields } from '@/eventForm/offer/GeneralEventFields';
import { findUnsaid } from '@/eventForm/offer/offerChecks';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';
import { EventKindCard } from './EventKindCard';

/** Changes what an event without a product is, for whom and by whom. */
export default function EventEditCommonScreen() {
  // While there is no edited event nothing is drawn, so CommonEditor can fill its form from
  // `changed` on its first render.
  const edited = useEditedEvent();
  return edited && <CommonEditor edited={edited} />;
}

function CommonEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  // Runs once; later changes to `changed` don't overwrite what is being typed.
  const [form, setForm] = useState<GeneralEvent>(() => ({ ...changed, benefit: ensureBenefitFive(changed.benefit) }));
  const isForCandidate = changed.election_mode;
  const { name, target, method, host, organizer, benefit } = form;
  // A candidate's policies go by their own name. Only a meeting has another one.
  const isGathering = !isForCandidate || !['', changed.businessName].includes(name.trim());
  // With a `businessName` of "A", a candidate's name of "" or " A " demands nothing and makes the
  // fields optional; any other name is checked by `findUnsaid`.
  const missing = isGathering ? findUnsaid(form, isForCandidate) : null;
  const save = () => {
    // The letters follow the order of the array, so a field added here needs its place in both
    // lists.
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
      refusal={missing?.message}
      onSave={save}
    >
      {!isForCandidate && <EventKindCard kind="general" />}
      <GeneralEventFields
        form={form}
        missing={missing}
        isOptional={!isGathering}
        isForCandidate={isForCandidate}
        onChange={(values) => setForm({ ...form, ...values })}
      />
    </SectionPage>
  );
}
