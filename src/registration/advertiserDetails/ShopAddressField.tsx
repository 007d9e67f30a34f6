/*
 * Lets an advertiser search for the shop's address and type its details. A picked address is first
 * looked up on the map, and only a successful lookup reaches the owner through `onChange`. The
 * form's values stay with the owner; this component holds just whether the search is open and
 * whether a lookup is running.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { NO_PLACE_LABEL, sanitizeRewardMarketAddressBody } from '@/location/address';
import { type GeocodeResult, resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { PickerField } from '../components/PickerField';
import { StepTextField } from '../components/StepTextField';
import { pageStyles } from '../styles/pageStyles';

/**
 * Carries the address along with its lookup result, so the two are handed on as one pair.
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

interface ShopAddressFieldProps extends Pick<ShopAddress, 'adress' | 'detailAdress'> {
  /**
   * Gets only what changed: the address with its coordinate, or the detail alone. The owner has to
   * merge it into what it has.
   */
  onChange: (address: Partial<ShopAddress>) => void;
}

export function ShopAddressField({ adress, detailAdress, onChange }: ShopAddressFieldProps) {
  const [isSearching, setIsSearching] = useState(false);
  const [isLocating, setIsLocating] = useState(false);
  // An address counts only with its point on the map: without one, no member could find the shop.
  const locate = useLoader<Picked>(({ adress, place }) => {
    // Both go in one change, so a new address never stands beside the old point. After a failed
    // lookup nothing is changed, and the earlier address remains.
    if (place.ok) onChange({ adress, coordinate: { latitude: place.latitude, longitude: place.longitude } });
    else void tell(t('RM_EVENTADVERTISERUPDATE1_9750BA73'), t('RM_EVENTADVERTISERUPDATE1_A0811FC6'));
  });

  const pick = async (picked: string) => {
    setIsSearching(false);
    // Disables the picker during the lookup, so no second search can be opened from it meanwhile.
    setIsLocating(true);
    await locate.load(picked, async () => ({ adress: picked, place: await resolveAddressToCoordinateNaver(picked) }));
    setIsLocating(false);
  };

  // The label for a missing place counts as empty below, so that the placeholder shows instead.
  const known = sanitizeRewardMarketAddressBody(adress);
  return (
    <View style={styles.fields}>
      <View>
        <PickerField
          isRequired
          label={t('EVENT_ADD_LABEL_ADDRESS_REWARD')}
          value={known === NO_PLACE_LABEL ? '' : known}
          placeholder={isLocating ? '주소를 확인하고 있어요…' : '주소를 검색해 주세요'}
          icon="search"
          disabled={isLocating}
          onPress={() => setIsSearching(true)}
        />
        <Text style={pageStyles.hint}>{t('RM_EVENTADVERTISERUPDATE1_DF4C33B6')}</Text>
      </View>
      <StepTextField
        label="상세 주소"
        placeholder={t('EVENT_ADD_LABEL_ADDRESS_DETAIL_REWARD')}
        value={detailAdress}
        onChangeText={(text) => onChange({ detailAdress: text })}
      />
      <PostalAddressSearch visible={isSearching} onClose={() => setIsSearching(false)} onPick={pick} />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
