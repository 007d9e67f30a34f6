/*
 * Gives the shared LogoEditor its election wording, with separate texts for no picture yet and for
 * a chosen one; picking and keeping the picture are left to LogoEditor.
 */
import { LogoEditor } from '@/editing/shop/LogoEditor';
import { t } from '@/ui/copy/t';

/** The picture by which voters know the candidate. */
export default function ElectionCandidateEdit2Screen() {
  return (
    <LogoEditor
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_ELECTION')}
      heading={t('RM_ELECTIONCANDIDATEUPDATE2_8446F6A5')}
      noneYet={t('RM_ELECTIONCANDIDATEEDIT2_29EDDF3D')}
      chosen={t('RM_ELECTIONCANDIDATEEDIT2_2874CD4E')}
      caption={t('RM_ELECTIONCANDIDATEEDIT2_JSX_3DC20D8D')}
    />
  );
}
