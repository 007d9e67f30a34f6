import { DomainGeneralSampleEntry } from './DomainGeneralSampleEntry';
import { QzOwnedEventRecovery } from './QzOwnedEventRecovery';

/** What the owner of a company can begin with, beside the registration of a shop. */
export const CompanyBeginnings = () => (
  <>
    <DomainGeneralSampleEntry />
    <QzOwnedEventRecovery />
  </>
);
