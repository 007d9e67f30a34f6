import { readList } from '@/core/values/read';
import { ensureBenefitFive, type RegistrationForm } from '@/eventForm/formFields';
import { pledgeLine } from './aiContext';

type Copies = Pick<RegistrationForm, 'copywrite' | 'benefit'>;

/**
 * The form without what others have published as a candidate's pledges. These are changed in a place of their own: a copy
 * that no step shows would go out beside the new ones.
 */
export function withoutPledges({ copywrite, benefit }: Copies, official: unknown): Copies {
  const pledges = readList(official, 'pledges').map(pledgeLine);
  const isOther = (line: string) => !pledges.includes(line);
  return { copywrite: isOther(copywrite) ? copywrite : '', benefit: ensureBenefitFive(benefit.filter(isOther)) };
}
