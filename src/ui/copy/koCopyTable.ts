import { advertiserRegistration } from './ko/advertiserRegistration';
import { assistants } from './ko/assistants';
import { businessDetails } from './ko/businessDetails';
import { common } from './ko/common';
import { electionStart } from './ko/electionStart';
import { electionStrategy } from './ko/electionStrategy';
import { elections } from './ko/elections';
import { eventEditor } from './ko/eventEditor';
import { eventPage } from './ko/eventPage';
import { funnel } from './ko/funnel';
import { location } from './ko/location';
import { miniHomepage } from './ko/miniHomepage';
import { registrationSteps } from './ko/registrationSteps';

/**
 * Some rows are more than labels: they are spoken aloud, sent to the server or searched for in what a member says.
 * Look where a key is used before rewording its text.
 */
export const KO_COPY_TABLE = {
  ...common,
  ...funnel,
  ...electionStart,
  ...registrationSteps,
  ...electionStrategy,
  ...businessDetails,
  ...eventEditor,
  ...eventPage,
  ...advertiserRegistration,
  ...assistants,
  ...elections,
  ...location,
  ...miniHomepage,
} as const;
