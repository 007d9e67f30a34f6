/*
 * Asks a neighbour for a town and, if they like, a meeting place. Whatever address is picked goes
 * through findTown, and only the town it finds is handed to the parent. On opening, the region the
 * member last browsed is proposed in the same way, as long as no town is set. The parent keeps the
 * values; this component holds only whether it is searching or locating.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import { readBrowsedRegion } from '@/location/browsedRegion';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import { Text } from '@/ui/controls/Text';
import { PickerField } from '../components/PickerField';
import { StepTextField } from '../components/StepTextField';
import { pageStyles } from '../styles/pageStyles';
import { findTown } from './newsTeller';

/**
 * Taken from findTown without its null, so onTown gets name, point and businessName together.
 */
type Town = NonNullable<Awaited<ReturnType<typeof findTown>>>;

interface TownFieldsProps {
  adress: string;
  detailAdress: string;
  onTown: (town: Town) => void;
  onPlace: (detailAdress: string) => void;
}

/** Asks a neighbour for their town, and where people meet: never for where they live. */
export function TownFields({ adress, detailAdress, onTown, onPlace }: TownFieldsProps) {
  const [isSearching, setIsSearching] = useState(false);
  const [isLocating, setIsLocating] = useState(false);
  // The proposal flag travels with the result: a failed proposal stays silent, since the member
  // asked for nothing, while a failed pick is told.
  const loader = useLoader<{ town: Town | null; isProposed: boolean }>(({ town, isProposed }) => {
    // Comes before the outcome is looked at, so the field opens again whether or not a town was
    // found.
    setIsLocating(false);
    if (town) onTown(town);
    else if (!isProposed) void tell('동네를 찾지 못했어요', '동네 이름으로 다시 찾아 주세요. 예: 정자동');
  });
  const locate = (address: string, isProposed = false) => {
    // Empties and disables the field until the loader reports back.
    setIsLocating(true);
    void loader.load(address, async () => ({ town: await findTown(address), isProposed }));
  };

  // An effect event sees the current adress without making the mount effect depend on it.
  const propose = useEffectEvent(() => {
    const { town } = readBrowsedRegion();
    // A town already in the form is never replaced by a proposal.
    if (town?.address && adress === '') locate(town.address, true);
  });
  useEffect(() => propose(), []);

  return (
    <View style={[pageStyles.card, styles.fields]}>
      <View>
        <PickerField
          isRequired
          label="동네"
          value={isLocating ? '' : adress}
          placeholder={isLocating ? '동네를 확인하고 있어요…' : '동네를 골라 주세요'}
          icon="search"
          disabled={isLocating}
          onPress={() => setIsSearching(true)}
        />
        <Text style={pageStyles.hint}>어떤 주소를 골라도 동네 이름까지만 남아요.</Text>
      </View>
      <View>
        <StepTextField
          label="만나는 곳 (선택)"
          placeholder="예: 정자역 4번 출구"
          maxLength={50}
          value={detailAdress}
          onChangeText={onPlace}
        />
        <Text style={pageStyles.hint}>누구나 읽을 수 있어요. 집 주소 말고 다들 아는 곳을 적어 주세요.</Text>
      </View>
      <PostalAddressSearch
        visible={isSearching}
        title="동네 찾기"
        onClose={() => setIsSearching(false)}
        onPick={(address) => {
          // Closes the search first, so that the field can show its progress.
          setIsSearching(false);
          locate(address);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
