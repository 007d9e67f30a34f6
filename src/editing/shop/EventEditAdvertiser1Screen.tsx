/*
 * Shows the shared HolderEditor with the words that suit a shop. It gives no addressHint, so the
 * address field gets an undefined hint.
 */
import { t } from '@/ui/copy/t';
import { HolderEditor } from './HolderEditor';

/** The shop that holds an event. */
export default function EventEditAdvertiser1Screen() {
  return (
    <HolderEditor
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      heading={t('EVENT_ADD_LABEL_SECTION_INFO_REWARD')}
      nameLabel={t('EVENT_ADD_LABEL_NAME_HINT_REWARD')}
      homepageLabel={t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}
      homepagePlaceholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_REWARD')}
    />
  );
}
