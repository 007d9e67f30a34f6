import { readText } from '@/core/values/read';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import { electionMetaOf, useElectionBundle } from '../identity/electionBundle';
import { tellRegion } from './candidateForm';

/** Tells a candidate, while they write it, how voters will read where they stand. */
export function RegionNote() {
  const form = useForm();
  const told = tellRegion(form, readText(electionMetaOf(useElectionBundle()), 'region'));
  return told ? <Text style={pageStyles.hint}>{told}</Text> : null;
}
