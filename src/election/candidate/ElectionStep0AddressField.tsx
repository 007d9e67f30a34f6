/*
 * Shows the office address as a text field with two helps beneath it, a postal search and the
 * phone's position. The parent owns the value, and each way of filling it ends in onChange with an
 * address and a point; only the position brings a point that isn't null. takePosition finds the
 * point, turns it into an address and hands both over if the form still holds the address it began
 * with. A refused permission, a missing position and an error each end in a notice and leave the
 * address alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { readForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { reverseGeocodeWithTimeout } from '@/location/geocoding';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import { findMember } from '@/location/position';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { ChainedField } from '@/ui/controls/useFieldChain';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { FoundMark } from './FoundMark';
import { OFFICE_IS_PUBLIC } from './officeAddress';

interface ElectionStep0AddressFieldProps extends ChainedField {
  value: string;
  isFound: boolean;
  /** A typed address has no point yet. */
  onChange: (address: string, point: Coordinate | null) => void;
}

const NOWHERE = '현재 위치를 찾지 못했습니다. 잠시 후 다시 시도하거나 주소 검색을 이용해 주세요.';

/**
 * Stands in for an address when the point has none. Five decimals are about a metre: latitude
 * 37.36 and longitude 127.1 give "37.36000, 127.10000".
 */
const inFigures = ({ latitude, longitude }: Coordinate) => `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`;

/** The address of the campaign's office: typed, searched, or where the candidate stands. */
export function ElectionStep0AddressField({ value, isFound, onChange, ...inChain }: ElectionStep0AddressFieldProps) {
  const navigation = useNavigation();
  const [isSearching, setIsSearching] = useState(false);

  const takePosition = async () => {
    // Kept before the first await, to be compared at the end. The later readForm sees the form of
    // that moment, whereas the value prop captured here would still be that of the render in which
    // the search began.
    const { adress } = readForm();
    const { isAllowed, position } = await findMember('ElectionStep0AddressField');
    // Tested before the position, so that a refusal brings the advice about permission and not the
    // one to try again later.
    if (!isAllowed) return tell('안내', '현재 위치를 사용하려면 위치 권한을 허용해 주세요.');
    if (!position) return tell('안내', NOWHERE);
    // No address for the point isn't treated as a failure: the place is known, so its coordinates
    // go into the field.
    const address = (await reverseGeocodeWithTimeout(position)) ?? inFigures(position);
    // The candidate may have typed another address meanwhile, or gone on to the next page.
    if (navigation.isFocused() && readForm().adress === adress) onChange(address, position);
  };
  // A thrown error gets the same notice as a missing position. The catch sits inside the guarded
  // call, so the run ends normally and the button can be used again.
  const [locate, isLocating] = useOnceAtATime(() => takePosition().catch(() => tell('안내', NOWHERE)));

  return (
    <View>
      <StepTextField
        {...inChain}
        isRequired
        label={t('EVENT_ADD_LABEL_ADDRESS_ELECTION')}
        placeholder="주소를 입력하거나 검색·위치로 채워 주세요"
        value={value}
        onChangeText={(text) => onChange(text, null)}
        action={isFound && <FoundMark />}
      />
      <Text style={pageStyles.hint}>{OFFICE_IS_PUBLIC}</Text>
      <View style={styles.helps}>
        <HighlightPressable style={styles.help} opacity={0.65} onPress={() => setIsSearching(true)}>
          <Icon name="search" size={20} color={colors.accent} />
          <Text style={styles.helpText}>주소 검색</Text>
        </HighlightPressable>
        <HighlightPressable
          accessibilityLabel="내 위치 가져오기"
          style={styles.help}
          opacity={0.65}
          disabled={isLocating}
          onPress={locate}
        >
          <Icon name="my-location" size={20} color={colors.accent} />
          <Text style={styles.helpText}>{isLocating ? '위치를 찾고 있어요…' : '내 위치 가져오기'}</Text>
        </HighlightPressable>
      </View>
      <PostalAddressSearch
        visible={isSearching}
        onClose={() => setIsSearching(false)}
        onPick={(address) => {
          setIsSearching(false);
          // A postal address comes without a point. Passing null makes the parent drop the old
          // coordinate, which would otherwise pair the new address with the former place.
          onChange(address, null);
        }}
      />
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  helps: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl },
  help: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: layout.touchTarget },
  helpText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
});
