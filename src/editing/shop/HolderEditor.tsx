/*
 * Edits the holder of an event: the name, the address and the linked pages, or just the town's
 * fields where the event is neighbourhood news. HolderEditor picks one of two inner editors by the
 * event itself. Each copies the fields it needs into state of its own, and nothing reaches the
 * edited event before save passes the copy to changeEditedEvent and goes back. Leaving without
 * saving therefore drops what was entered.
 */
import { useState } from 'react';
import { SHOP_LENGTHS } from '@/advertiser/shopRules';
import { lettersIn } from '@/core/text/letters';
import { isNeighbours } from '@/event/neighbours';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { detailsRefusal } from '@/eventForm/shop/detailsRefusal';
import { townRefusal } from '@/eventForm/shop/newsTeller';
import { PageField } from '@/eventForm/shop/PageField';
import { PromotionLinksField } from '@/eventForm/shop/PromotionLinksField';
import { ShopAddressField } from '@/eventForm/shop/ShopAddressField';
import { TownFields } from '@/eventForm/shop/TownFields';
import { isWithinBuilding } from '@/location/address';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { type EditableEvent, ensureYoutubeArray } from '../editor/editableEvent';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';
import { moveHolder, renameHolder } from '../election/electionChanges';
import { MovedShopAddress } from './MovedShopAddress';

interface HolderEditorProps {
  title: string;
  heading: string;
  nameLabel: string;
  /** What the address is for, where that isn't what a shop's is for. */
  addressHint?: string;
  homepageLabel: string;
  homepagePlaceholder: string;
}

/** Changes who holds an event and where, and the pages that speak of them. */
export function HolderEditor(words: HolderEditorProps) {
  // The inner editors fill their state on their first render only, so neither is mounted before
  // there is an event to copy from.
  const edited = useEditedEvent();
  if (!edited) return null;
  return isNeighbours(edited.changed) ? <NeighbourEditor edited={edited} /> : <Editor edited={edited} {...words} />;
}

function NeighbourEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  // A missing coordinate is held as undefined. The town fields may hand over an empty one, which
  // is turned back to undefined, while townRefusal is given '' instead.
  const [place, setPlace] = useState(() => {
    const { businessName, adress, detailAdress, coordinate } = changed;
    return { businessName, adress, detailAdress, coordinate };
  });
  const save = () => {
    // The host and the organizer follow the new name only where they were the same as the former
    // one. With the name "A", the host "A" and the organizer "B", a change to "C" makes the host
    // "C" and leaves the organizer "B".
    const { host, organizer, businessName: former } = changed;
    changeEditedEvent({
      ...place,
      detailAdress: place.detailAdress.trim(),
      host: host === former ? place.businessName : host,
      organizer: organizer === former ? place.businessName : organizer,
    });
    navigation.goBack();
  };
  return (
    <SectionPage
      title="소식 수정"
      heading="어느 동네의 소식인가요?"
      isPlain
      entered={place}
      refusal={townRefusal({ ...place, coordinate: place.coordinate ?? '' })}
      onSave={save}
    >
      <TownFields
        {...place}
        onTown={({ coordinate, ...town }) =>
          setPlace((held) => ({ ...held, ...town, coordinate: coordinate || undefined }))
        }
        onPlace={(detailAdress) => setPlace((held) => ({ ...held, detailAdress }))}
      />
    </SectionPage>
  );
}

/**
 * Writes a missing coordinate as ''. The entered shop and the event as it was both pass through
 * here, so detailsRefusal gets the two in one form.
 */
const detailsOf = (
  shop: Pick<EditableEvent, 'businessName' | 'adress' | 'coordinate' | 'homepageUrl' | 'youtubeUrl'>,
) => ({
  ...shop,
  coordinate: shop.coordinate ?? ('' as const),
});

function Editor({ edited: { changed }, ...words }: HolderEditorProps & { edited: EditedEvent }) {
  const navigation = useNavigation();
  // The links are kept apart from this, as a list that can grow and shrink. That is why `entered`
  // names both.
  const [shop, setShop] = useState(() => {
    const { businessName, adress, detailAdress, coordinate, homepageUrl } = changed;
    return { businessName, adress, detailAdress, coordinate, homepageUrl };
  });
  // A candidate's constituency lies in the field of a shop's floor. It is changed where the race is.
  const [hasDetail] = useState(
    () => !changed.election_mode || !changed.detailAdress || isWithinBuilding(changed.detailAdress),
  );
  // Set by ShopAddressField. While it is true it is also handed to detailsRefusal, and the button
  // that offers the shop's present address is disabled.
  const [isLocating, setIsLocating] = useState(false);
  // A name that was already longer than the limit keeps its length as the bound: with a limit of
  // 20 and a name of 26 letters this is 26. It is worked out once, so shortening the name while
  // typing doesn't lower it.
  const [longestName] = useState(() => Math.max(SHOP_LENGTHS.event.businessName, lettersIn(changed.businessName)));
  // Drops null and undefined entries, so the field gets links alone. Saving trims them, leaves out
  // blank ones and has ensureYoutubeArray bring the list into the event's form.
  const [links, setLinks] = useState(() => changed.youtubeUrl.flatMap((link) => link ?? []));
  // Merges into the latest state, so that two fields changed in one go don't undo each other.
  const change = (values: Partial<typeof shop>) => setShop((held) => ({ ...held, ...values }));
  const save = () => {
    // The renaming comes first, because moveHolder is given the event with the new name already in
    // it. The trimmed fields that are spread after both win over whatever the two return for the
    // same keys.
    const renamed = renameHolder(changed, shop.businessName.trim());
    changeEditedEvent({
      ...renamed,
      ...moveHolder({ ...changed, ...renamed }, shop.adress),
      detailAdress: shop.detailAdress.trim(),
      coordinate: shop.coordinate,
      homepageUrl: shop.homepageUrl.trim(),
      youtubeUrl: ensureYoutubeArray(links.map((link) => link.trim()).filter(Boolean)),
    });
    navigation.goBack();
  };
  return (
    <SectionPage
      title={words.title}
      heading={words.heading}
      entered={[shop, links]}
      refusal={detailsRefusal(detailsOf({ ...shop, youtubeUrl: links }), isLocating, detailsOf(changed))}
      onSave={save}
    >
      <StepTextField
        isRequired
        label={words.nameLabel}
        placeholder={t('RM_ELECTIONCANDIDATEEDIT1_5D137189')}
        maxLength={SHOP_LENGTHS.event.businessName}
        longest={longestName}
        value={shop.businessName}
        onChangeText={(businessName) => change({ businessName })}
      />
      {!changed.election_mode && <MovedShopAddress adress={shop.adress} isLocating={isLocating} onChange={change} />}
      <ShopAddressField
        {...shop}
        hint={words.addressHint}
        hasDetail={hasDetail}
        isLocating={isLocating}
        onChange={change}
        onLocating={setIsLocating}
      />
      <PageField
        label={words.homepageLabel}
        placeholder={words.homepagePlaceholder}
        value={shop.homepageUrl}
        onChangeText={(homepageUrl) => change({ homepageUrl })}
      />
      <PromotionLinksField links={links} onChange={setLinks} />
    </SectionPage>
  );
}
