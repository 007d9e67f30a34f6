import type { RegistrationForm } from '@/eventForm/formFields';
import type { StepRoute } from './stepOrder';

/** Answers why something won't do yet, as a sentence to the advertiser; empty once it does. */
export type PartRule = (form: RegistrationForm) => string;

/** A part of a registration: which step asks for it, and what makes it valid. Without a rule anything is. */
export interface RegistrationPart {
  id: string;
  label: string;
  screen: StepRoute;
  description?: string;
  /** Asked by the step before it leads on, and by whatever sends the registration. */
  refusal?: PartRule;
  /** Asked only by what sends the registration: the step puts it right when it is left, or a later one decides on it. */
  leftOpen?: PartRule;
}
