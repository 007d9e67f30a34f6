/*
 * Loads the candidates registered in a province and puts the chosen one into the registration. A
 * reply that isn't ok, an empty list and a thrown error each come back as an empty list with a
 * message of their own. Choosing writes the form first and then begins the election bundle with
 * the same name, party and region.
 */
import { NEC_REGISTRATION_SG_ID, NEC_REGISTRATION_SG_TYPECODE } from '@/event/candidates/electionCalendar';
import { labelFromSgTypecode } from '@/event/candidates/raceLabels';
import { writeForm } from '@/eventForm/formFields';
import { t } from '@/ui/copy/t';
import { fetchNecRegistrationCandidates, type NecRegistrationCandidate } from '../board/necRegistrationCandidate';
import { formOfCandidate } from '../identity/candidateIdentity';
import { beginWithKnown } from '../identity/electionBundle';

/** The candidates for governor of a province, or why there are none to choose from. */
export type Candidates = { candidates: NecRegistrationCandidate[]; failure: string };

const none = (failure: string): Candidates => ({ candidates: [], failure });

/** Never fails. */
export async function loadCandidates(sdName: string): Promise<Candidates> {
  try {
    // The await stays inside the try, so that a rejected request reaches the catch instead of the
    // caller.
    const { ok, candidates } = await fetchNecRegistrationCandidates({ sdName });
    if (!ok) return none(t('RM_EVENTADD0_CANDIDATEPICKER_A2DDEC04'));
    return candidates.length > 0 ? { candidates, failure: '' } : none(t('RM_EVENTADD0_CANDIDATEPICKER_325028B4'));
  } catch {
    return none(t('RM_EVENTADD0_CANDIDATEPICKER_58062501'));
  }
}

/** Makes the registration that of the chosen candidate. */
export function takeCandidate(candidate: NecRegistrationCandidate, sdName: string): void {
  const { huboId, name, partyName, sggNumber, address, homepageUrl } = candidate;
  // An address from the commission clears the coordinate, because the old point belongs to another
  // address. Without one, the coordinate isn't touched here.
  writeForm({
    ...formOfCandidate({
      ...{ candidateName: name, partyName, districtName: sdName },
      ...(address && { candidateAddress: address }),
      ...(homepageUrl && { homepageUrl }),
    }),
    ...(address && { coordinate: '' }),
  });
  const sgTypecode = String(NEC_REGISTRATION_SG_TYPECODE);
  // A sggNumber of 0 or less leaves candidateNumber out, while 3 is stored as "3".
  beginWithKnown({
    ...{ candidateName: name, partyName, region: sdName, huboId },
    ...(sggNumber > 0 && { candidateNumber: String(sggNumber) }),
    sgId: NEC_REGISTRATION_SG_ID,
    sgTypecode,
    electionTypeCode: sgTypecode,
    electionType: labelFromSgTypecode(sgTypecode),
    source: 'nec_api',
  });
}
