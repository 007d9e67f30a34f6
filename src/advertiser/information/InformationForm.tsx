/*
 * Lets the advertiser edit the shop's name, address and links. The form is fully controlled: it
 * shows `shop.current`, reports each edit through `onChange` as just the fields that changed, and
 * relies on the caller to hand back the updated shop. The address can't be typed, but comes with
 * its coordinate from the map that `useShopPlace` opens. While `isSaving` is true the inputs, the
 * address button and the save button are locked.
 */
import type { ComponentProps } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { t } from '@/ui/copy/t';
import { PUBLIC_ADDRESS, SHOP_LENGTHS } from '../shopRules';
import { useShopPlace } from '../storeLocation/useShopPlace';
import { informationStyles as styles } from './informationStyles';
import { PROMOTION_FIELDS, type Shop, type ShopInformation } from './shopInformation';

/**
 * The caller owns the data and the saving; the form only reports what was typed or pressed.
 */
interface InformationFormProps {
  shop: Shop;
  isSaving: boolean;
  /**
   * Gets a part of the information, such as `{ businessName: '…' }`, and not the whole of it. The
   * caller has to merge it into `current`: replacing it would lose the other fields, and ignoring
   * it would undo the typing.
   */
  onChange: (changes: Partial<ShopInformation>) => void;
  onCancel: () => void;
  onSave: () => void;
}

/**
 * The placeholder serves as accessible name unless the caller gives another. The props are spread
 * last, so whatever a caller passes wins, and a `style` would replace the shared one instead of
 * adding to it.
 */
const Field = (props: ComponentProps<typeof TextInput>) => (
  <TextInput accessibilityLabel={props.placeholder} style={styles.advertiserFieldInput} {...props} />
);

/**
 * The length limits of the stored record, applied while typing.
 */
const LONGEST = SHOP_LENGTHS.record;
/**
 * Shared by the homepage and the promotion links, which therefore have the same length limit.
 * Capitals and corrections are off because the keyboard would otherwise alter web addresses. `as
 * const` keeps 'url' and 'none' as literal types, which the input's props require.
 */
const ADDRESS_FIELD = {
  inputMode: 'url',
  autoCapitalize: 'none',
  autoCorrect: false,
  maxLength: LONGEST.homepage,
} as const;

/** Where the advertiser changes what customers see of the shop. */
export function InformationForm({ shop, isSaving, onChange, onCancel, onSave }: InformationFormProps) {
  // `current` fills the inputs. `saved` serves only for the comparison that tells whether the
  // detail address has been touched.
  const { saved, current: information } = shop;
  const { businessName, adress, detailAdress, coordinate: point, homepageUrl } = information;
  // Starts from the present address and point. The callback gets the chosen address together with
  // its coordinate.
  const openMap = useShopPlace({ address: adress, point }, (address, coordinate) => {
    // A floor belongs to its building, unless it was typed for the next one.
    const isLeft = address !== adress && detailAdress === saved.detailAdress;
    // All goes out in one change, so the address never stands beside the coordinate of another
    // place. With a saved detail of '2층', choosing a new building empties the detail; if '3층' was
    // typed before, it stays. Choosing the same address again also keeps it, since spreading
    // `false` adds nothing.
    onChange({ adress: address, coordinate, ...(isLeft && { detailAdress: '' }) });
  });
  return (
    <View style={styles.advertiserEditCard}>
      <View style={styles.advertiserEditHeader}>
        <View style={styles.advertiserEditHeaderBody}>
          <Text role="heading" style={styles.advertiserEditTitle}>
            {t('EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD')}
          </Text>
          <Text style={styles.advertiserEditDescription}>변경할 항목만 수정한 뒤 저장해 주세요.</Text>
        </View>
        <HighlightPressable opacity={0.7} style={styles.advertiserCancelButton} onPress={onCancel}>
          <Text style={styles.advertiserCancelButtonText}>취소</Text>
        </HighlightPressable>
      </View>

      <Text style={styles.advertiserFieldLabel}>상호명 또는 광고 주체</Text>
      <Field
        accessibilityLabel="상호명 또는 광고 주체"
        placeholder="예: 카페 느티 광교점"
        maxLength={LONGEST.businessName}
        editable={!isSaving}
        value={businessName}
        onChangeText={(text) => onChange({ businessName: text })}
      />
      <Text style={styles.advertiserFieldLabel}>사업장 주소</Text>
      <HighlightPressable disabled={isSaving} opacity={0.7} style={styles.advertiserAddressButton} onPress={openMap}>
        <Text style={[styles.advertiserAddressText, !adress && styles.advertiserFieldPlaceholder]}>
          {adress || '지도에서 사업장 주소 선택'}
        </Text>
        <Text style={styles.advertiserAddressAction}>주소 찾기</Text>
      </HighlightPressable>
      <Field
        placeholder="상세 주소"
        maxLength={LONGEST.detailAddress}
        editable={!isSaving}
        value={detailAdress}
        onChangeText={(text) => onChange({ detailAdress: text })}
      />
      <Text style={styles.advertiserEditDescription}>{PUBLIC_ADDRESS}</Text>
      <Text style={styles.advertiserFieldLabel}>{t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}</Text>
      <Field
        {...ADDRESS_FIELD}
        accessibilityLabel={t('EVENT_ADD_LABEL_HOMEPAGE_REWARD')}
        placeholder="https://example.com"
        editable={!isSaving}
        value={homepageUrl}
        onChangeText={(text) => onChange({ homepageUrl: text })}
      />
      <Text style={styles.advertiserFieldLabel}>{t('EVENT_ADD_LABEL_PROMO_URL')}</Text>
      {PROMOTION_FIELDS.map((field, place) => (
        <Field
          {...ADDRESS_FIELD}
          key={field}
          placeholder={`${t('EVENT_ADD_LABEL_PROMO_URL')} ${place + 1} (선택)`}
          editable={!isSaving}
          value={information[field]}
          onChangeText={(text) => onChange({ [field]: text })}
        />
      ))}
      <HighlightPressable
        disabled={isSaving}
        opacity={0.85}
        style={[styles.advertiserSaveButton, isSaving && styles.advertiserSaveButtonDisabled]}
        onPress={onSave}
      >
        {isSaving && <ActivityIndicator size="small" color="#fff" />}
        <Text style={styles.advertiserSaveButtonText}>{isSaving ? '저장 중…' : '변경사항 저장'}</Text>
      </HighlightPressable>
    </View>
  );
}
