import { useState } from 'react';
import { lettersIn } from '@/core/text/letters';
import { detailsRefusal } from '@/registration/advertiserDetails/detailsRefusal';
import { PromotionLinksField } from '@/registration/advertiserDetails/PromotionLinksField';
import { ShopAddressField } from '@/registration/advertiserDetails/ShopAddressField';
import { StepTextField } from '@/registration/components/StepTextField';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent, ensureYoutubeArray } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';

/** Changes who holds an event and where, and the pages that speak of them. */
export default function EventEditAdvertiser1Screen() {
  const edited = useEditedEvent();
  return edited && <ShopEditor edited={edited} />;
}

function ShopEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [shop, setShop] = useState(() => {
    const { businessName, adress, detailAdress, coordinate, homepageUrl } = changed;
    return { businessName, adress, detailAdress, coordinate, homepageUrl };
  });
  const [isLocating, setIsLocating] = useState(false);
  const [longestName] = useState(() => Math.max(20, lettersIn(changed.businessName)));
  const [links, setLinks] = useState(() => changed.youtubeUrl.flatMap((link) => link ?? []));
  const change = (values: Partial<typeof shop>) => setShop((held) => ({ ...held, ...values }));
  const save = () => {
    changeEditedEvent({
      businessName: shop.businessName.trim(),
      adress: shop.adress,
      detailAdress: shop.detailAdress.trim(),
      coordinate: shop.coordinate,
      homepageUrl: shop.homepageUrl.trim(),
      youtubeUrl: ensureYoutubeArray(links.map((link) => link.trim()).filter(Boolean)),
    });
    navigation.goBack();
  };
  return (
    <SectionPage
      title={t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
      heading={t('EVENT_ADD_LABEL_SECTION_INFO_REWARD')}
      entered={[shop, links]}
      isReady={detailsRefusal({ ...shop, coordinate: shop.coordinate ?? '' }, isLocating) === ''}
      onSave={save}
    >
      <StepTextField
        isRequired
        label={t('EVENT_ADD_LABEL_NAME_HINT_REWARD')}
        placeholder={t('RM_ELECTIONCANDIDATEEDIT1_5D137189')}
        maxLength={20}
        longest={longestName}
        value={shop.businessName}
        onChangeText={(businessName) => change({ businessName })}
      />
      <ShopAddressField {...shop} isLocating={isLocating} onChange={change} onLocating={setIsLocating} />
      <StepTextField
        label={t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}
        placeholder={t('EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_REWARD')}
        inputMode="url"
        autoCapitalize="none"
        value={shop.homepageUrl}
        onChangeText={(text) => change({ homepageUrl: text.slice(0, 200) })}
      />
      <PromotionLinksField links={links} onChange={setLinks} />
    </SectionPage>
  );
}
