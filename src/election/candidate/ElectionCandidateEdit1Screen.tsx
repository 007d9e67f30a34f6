/*
 * Hands the shared HolderEditor the wording for an election and nothing else. It keeps no state
 * and saves nothing itself, so a change of behaviour belongs in HolderEditor.
 */
import { HolderEditor } from '@/editing/shop/HolderEditor';
import { t } from '@/ui/copy/t';

/** Who a promotion that is already listed is about. */
export default function ElectionCandidateEdit1Screen() {
  return (
    <HolderEditor
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_ELECTION')}
      heading={t('EVENT_ADD_LABEL_SECTION_INFO_ELECTION')}
      nameLabel={t('EVENT_ADD_LABEL_NAME_HINT_ELECTION')}
      addressHint=""
      homepageLabel={t('EVENT_ADD_LABEL_HOMEPAGE_ELECTION')}
      homepagePlaceholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_ELECTION')}
    />
  );
}
