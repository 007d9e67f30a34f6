/*
 * Lets an advertiser choose a shop's address by search or on the map, and type floor and exit
 * beside it. A searched address is first checked by the shop rules, then geocoded, and reaches the
 * parent only together with its point. The map hands over both at once, through the same function.
 * The parent owns the address and the locating flag; only the open search and the length limit
 * live here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { faultOfText, PUBLIC_ADDRESS, SHOP_LENGTHS } from '@/advertiser/shopRules';
import { useShopPlace } from '@/advertiser/storeLocation/useShopPlace';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { lettersIn } from '@/core/text/letters';
import { NO_PLACE_LABEL, sanitizeRewardMarketAddressBody } from '@/location/address';
import { readCoordinate } from '@/location/coordinate';
import { type GeocodeResult, resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PickerField } from '../components/PickerField';
import { StepTextField } from '../components/StepTextField';
import { pageStyles } from '../styles/pageStyles';

/**
 * Keeps the address beside its lookup result, so that what is written is the address that was
 * looked up.
 */
interface Picked {
  adress: string;
  place: GeocodeResult;
}

export interface ShopAddress {
  adress: string;
  detailAdress: string;
  coordinate: Coordinate;
}

const DETAIL_LIMIT = SHOP_LENGTHS.event.detailAddress;

/**
 * The coordinate is unknown because it comes from the form as it stands; readCoordinate makes
 * sense of it before the map gets it.
 */
interface ShopAddressFieldProps extends Pick<ShopAddress, 'adress' | 'detailAdress'> {
  coordinate: unknown;
  /** What the address is for. */
  hint?: string;
  /**
   * Without it the detail field is hidden, and a new address leaves detailAdress untouched.
   */
  hasDetail?: boolean;
  /**
   * Gets only the fields that change, so the parent has to merge them into what it holds.
   */
  onChange: (address: Partial<ShopAddress>) => void;
  /** A new address is chosen, but its point isn't known yet: until then the former one stands. */
  isLocating: boolean;
  /**
   * Told true before the lookup and false after it; while it holds, search and map are both
   * disabled.
   */
  onLocating: (isLocating: boolean) => void;
}

export function ShopAddressField(props: ShopAddressFieldProps) {
  const { adress, detailAdress, coordinate, hint = t('RM_EVENTADVERTISERUPDATE1_DF4C33B6') } = props;
  const { hasDetail = true, onChange, isLocating, onLocating } = props;
  const [isSearching, setIsSearching] = useState(false);
  // Measured once on mount. A detail that was already longer than the limit keeps its own length
  // as the bound, and shortening the text doesn't lower it.
  const [longest] = useState(() => Math.max(DETAIL_LIMIT, lettersIn(detailAdress)));
  /** Floor and exit are those of a building: of another one nobody has told them yet. */
  const move = (address: string, point: Coordinate) =>
    onChange({ adress: address, coordinate: point, ...(address !== adress && hasDetail && { detailAdress: '' }) });
  // Moving the point while the address stays the same keeps the detail; another address empties
  // it.
  const openMap = useShopPlace({ address: adress, point: readCoordinate(coordinate) }, move, { title: '위치 선택' });
  // An address counts only with its point on the map: without one, no member could find the shop.
  const locate = useLoader<Picked>(({ adress: picked, place }) => {
    // On failure only a notice is shown: onChange isn't called, so the former address keeps its
    // own point.
    if (place.ok) move(picked, { latitude: place.latitude, longitude: place.longitude });
    else void tell(t('RM_EVENTADVERTISERUPDATE1_9750BA73'), t('RM_EVENTADVERTISERUPDATE1_A0811FC6'));
  });

  const pick = async (picked: string) => {
    setIsSearching(false);
    // Refused before the locating flag is raised, so there is nothing to take back on this way
    // out.
    if (faultOfText('address', picked)) {
      return tell(
        t('RM_EVENTADVERTISERUPDATE1_9750BA73'),
        '번지까지 나온 주소를 고르거나 지도에서 위치를 선택해 주세요.',
      );
    }
    onLocating(true);
    await locate.load(picked, async () => ({ adress: picked, place: await resolveAddressToCoordinateNaver(picked) }));
    onLocating(false);
  };

  // For display only; the form keeps the address as it was chosen. The label for a missing place
  // is shown as an empty field, so that the placeholder appears.
  const known = sanitizeRewardMarketAddressBody(adress);
  return (
    <View style={styles.fields}>
      <View>
        <PickerField
          isRequired
          label={t('EVENT_ADD_LABEL_ADDRESS_REWARD')}
          value={isLocating || known === NO_PLACE_LABEL ? '' : known}
          placeholder={isLocating ? '주소를 확인하고 있어요…' : '주소를 검색해 주세요'}
          icon="search"
          disabled={isLocating}
          onPress={() => setIsSearching(true)}
        />
        {hint !== '' && <Text style={pageStyles.hint}>{`${hint}\n${PUBLIC_ADDRESS}`}</Text>}
        <HighlightPressable style={styles.map} opacity={0.5} disabled={isLocating} onPress={openMap}>
          <Icon name="place" size={20} color={colors.accent} />
          <Text style={styles.mapText}>{t('RM_ELECTIONCANDIDATEEDIT1_608BE6D4')}</Text>
        </HighlightPressable>
      </View>
      {hasDetail && (
        <StepTextField
          label="상세 주소"
          placeholder={t('EVENT_ADD_LABEL_ADDRESS_DETAIL_REWARD')}
          maxLength={DETAIL_LIMIT}
          longest={longest}
          value={detailAdress}
          onChangeText={(text) => onChange({ detailAdress: text })}
        />
      )}
      <PostalAddressSearch visible={isSearching} onClose={() => setIsSearching(false)} onPick={pick} />
    </View>
  );
}

/**
 * Has to stand above the styles, which read it while the module loads.
 */
const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  fields: { gap: 20 },
  map: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: layout.touchTarget,
  },
  mapText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
});
