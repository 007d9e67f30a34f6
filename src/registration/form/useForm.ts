import { useSyncExternalStore } from 'react';
import { useAtomState } from '@/core/atoms/hooks';
import { type Atom, subscribe, type Updater } from '@/core/atoms/store';
import { type FormFieldName, formFields, isSameForm, type RegistrationForm, readForm } from './formFields';

/** One field of the registration with its setter: `const [title, setTitle] = useFormField('title')`. */
export const useFormField = <Name extends FormFieldName>(
  name: Name,
): [RegistrationForm[Name], (next: Updater<RegistrationForm[Name]>) => void] =>
  useAtomState(formFields[name].atom as Atom<RegistrationForm[Name]>);

let latest = readForm();

/** The same record until one of its fields changes. */
function currentForm(): RegistrationForm {
  const form = readForm();
  if (!isSameForm(form, latest)) latest = form;
  return latest;
}

/** The whole form, for what shows all of it. */
export const useForm = (): RegistrationForm => useSyncExternalStore(subscribe, currentForm, currentForm);
