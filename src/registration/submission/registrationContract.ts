import { type Row, readRecord, readText } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { getEventAddSubmissionErrorMessage } from '../form/contractError';
import { generalSubject, menuSubject } from '../form/eventSubject';
import type { RegistrationForm } from '../form/formFields';
import {
  buildEventAddSubmissionContract,
  type ContractInput,
  contractInputOf,
  type EventAddSubmissionContract,
} from '../form/submissionContract';
import { RegistrationRefusal } from './refusal';
import { sanitizedRegistrationLog } from './registrationLog';

const isGeneral = (confirmed: Row) => readText(confirmed, 'mode') !== '' && confirmed.mode !== 'kiosk';

function subjectOf(confirmed: Row) {
  if (isGeneral(confirmed)) return generalSubject(readText(confirmed, 'subject'));
  const menuId = readText(confirmed, 'menuId');
  return menuId ? menuSubject(menuId) : null;
}

/** Whatever the form leaves open, the advertiser may have confirmed in the draft that an assistant wrote. */
function withDraft(input: ContractInput, draft: Row | undefined): ContractInput {
  const confirmed = readRecord(draft, 'ownerConfirmed', 'owner_confirmed');
  const fieldSources = { ...readRecord(draft, 'fieldSources'), ...input.fieldSources } as Record<string, string>;
  if (!confirmed) return { ...input, fieldSources };
  const price = isGeneral(confirmed) ? null : (confirmed.price as string | number | null);
  return {
    ...input,
    fieldSources,
    canonicalSubject: input.canonicalSubject ?? subjectOf(confirmed),
    kioskId: input.kioskId || readText(confirmed, 'kioskId'),
    clientKioskDisplayedPrice: input.clientKioskDisplayedPrice ?? price,
    ownerConfirmedFields: { ...confirmed, ...input.ownerConfirmedFields },
  };
}

export function contractOf(form: RegistrationForm, { hybridDraft }: EventAddRouteParams): EventAddSubmissionContract {
  try {
    return buildEventAddSubmissionContract(withDraft(contractInputOf(form), hybridDraft));
  } catch (error) {
    sanitizedRegistrationLog('[EVENT_REGISTER][M2_CONTRACT_BLOCK]', error);
    throw new RegistrationRefusal(getEventAddSubmissionErrorMessage(error), { field: 'product' });
  }
}
