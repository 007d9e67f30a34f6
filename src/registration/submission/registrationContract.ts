import { readRecord, readText } from '@/core/values/read';
import type { RegistrationForm } from '@/eventForm/formFields';
import {
  buildEventAddSubmissionContract,
  contractInputOf,
  type EventAddSubmissionContract,
} from '@/eventForm/offer/submissionContract';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** What the form says of the offer, and beneath it what its owner has confirmed to the assistant that prepared it. */
export function contractOf(form: RegistrationForm, { hybridDraft }: EventAddRouteParams): EventAddSubmissionContract {
  const input = contractInputOf(form);
  const confirmed = readRecord(hybridDraft, 'ownerConfirmed', 'owner_confirmed');
  return buildEventAddSubmissionContract({
    ...input,
    kioskId: input.kioskId || readText(confirmed, 'kioskId'),
    fieldSources: { ...readRecord(hybridDraft, 'fieldSources'), ...input.fieldSources } as Record<string, string>,
    ownerConfirmedFields: { ...confirmed, ...input.ownerConfirmedFields },
  });
}
