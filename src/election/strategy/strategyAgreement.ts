import { useAtomValue } from '@/core/atoms/hooks';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { useForm } from '@/eventForm/useForm';
import { t } from '@/ui/copy/t';
import { electionOwnTextsState } from '../copy/ownTexts';
import { pledgeIn } from '../copy/pledgeInForm';

/** What the candidate agrees to: anything else has to be agreed to again. */
const strategyIn = (form: RegistrationForm) =>
  `${form.isExceptProduct === true ? 'rally' : 'policy'}|${pledgeIn(form)}`;

export const useIsStrategyAgreed = (): boolean =>
  useAtomValue(electionOwnTextsState).agreedStrategy === strategyIn(useForm());

export function agreeToStrategy(isAgreed: boolean): void {
  const agreedStrategy = isAgreed ? strategyIn(readForm()) : undefined;
  writeAtom(electionOwnTextsState, (known) => ({ ...known, agreedStrategy }));
}

/** Also whoever has jumped past the step says yes to it before the promotion goes out. */
export const strategyRefusal = (form: RegistrationForm): string =>
  readAtom(electionOwnTextsState).agreedStrategy === strategyIn(form) ? '' : t('RM_EVENTADD3_AUTO_CONFIRM_REQUIRED');
