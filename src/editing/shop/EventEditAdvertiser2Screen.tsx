/*
 * Shows the shared LogoEditor with the words that suit a shop's logo; choosing, holding and saving
 * the picture are left to that editor.
 */
import { t } from '@/ui/copy/t';
import { LogoEditor } from './LogoEditor';

/** The shop's logo, which stands beside its event. */
export default function EventEditAdvertiser2Screen() {
  return (
    <LogoEditor
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      heading={t('RM_EVENTADVERTISERUPDATE2_B8270A3F')}
      noneYet={t('RM_EVENTADVERTISERUPDATE2_EEABA2E7')}
      chosen={t('RM_EVENTADVERTISERUPDATE2_CD2267D9')}
      caption={t('RM_EVENTADVERTISERUPDATE2_JSX_2CA146FE')}
    />
  );
}
