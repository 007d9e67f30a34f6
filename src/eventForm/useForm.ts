import { useEffect, useState, useSyncExternalStore } from 'react';
import { useAtomState } from '@/core/atoms/hooks';
import { type Atom, subscribe, type Updater } from '@/core/atoms/store';
import {
  type FormFieldName,
  formFields,
  isSameForm,
  type OfferField,
  type RegistrationForm,
  readForm,
} from './formFields';

/** One field of the registration with its setter: `const [title, setTitle] = useFormField('title')`. */
export const useFormField = <Name extends FormFieldName>(
  name: Name,
): [RegistrationForm[Name], (next: Name extends OfferField ? never : Updater<RegistrationForm[Name]>) => void] =>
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

const PAUSE_MS = 150;

/** The whole form as it was when the advertiser last paused: what is drawn from it never holds up a typed letter. */
export function useSettledForm(): RegistrationForm {
  const [form, setForm] = useState(currentForm);
  useEffect(() => {
    let pause: ReturnType<typeof setTimeout> | undefined;
    let pending = form;
    const follow = () => {
      const now = currentForm();
      if (now === pending) return;
      pending = now;
      clearTimeout(pause);
      pause = setTimeout(() => setForm(now), PAUSE_MS);
    };
    follow();
    const stop = subscribe(follow);
    return () => {
      clearTimeout(pause);
      stop();
    };
  }, []);
  return form;
}
