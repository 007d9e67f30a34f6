/*
 * Lets a candidate place the office by opening the map, by searching for a typed address or by
 * picking a postal one, and add a detail to it. useOffice supplies the address, the detail and the
 * progress; only the search text and the open picker are kept here. Search and pick both end in
 * locate, and a falsy answer from it brings a notice. Each change of the detail writes adress
 * anew, from officeLine with the current address and the new text.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import { PickerField } from '@/eventForm/components/PickerField';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { writeForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { PostalAddressSearch } from '@/location/PostalAddressSearch';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { officeLine } from './officeAddress';
import { useOffice } from './useOffice';

/**
 * Each text is also its own React key, so no two lines may be the same.
 */
const GUIDE = [
  '① 아래 지도 줄을 눌러 주세요. 전체 화면으로 지도가 나옵니다.',
  '② 지도 바로 아래 패널에 현재 좌표·주소가 표시됩니다.',
  '③ 그보다 더 아래 [주소 검색]을 누르면 우편·도로명 검색 입력창이 열립니다.',
];

/**
 * Counts the trimmed text, inner spaces included: " 강남 " has 2 characters and is refused, while
 * "정자로 5" has 5 and is searched.
 */
const SHORTEST = 4;

/** Where the campaign's office is: pointed out on the map, typed, or found by its postal address. */
export function OfficeAddressField() {
  // busy is more than a flag: 'searching' selects one status text and every other truthy value
  // selects the second. isLost swaps the hint beneath the postal picker and changes its colour.
  const { address, detail, isLost, busy, openMap, locate } = useOffice();
  // Holds the search text alone. The address in the map row comes from useOffice, so typing here
  // doesn't change it until locate is called.
  const [typed, setTyped] = useState('');
  const [isPicking, setIsPicking] = useState(false);

  const search = async () => {
    const wanted = typed.trim();
    // The keyboard's search key and the button both lead here, and neither is disabled while a
    // search runs. A second press therefore ends here, without a notice.
    if (busy) return;
    if (wanted.length < SHORTEST) return tell('', '주소를 4글자 이상 입력한 뒤 검색해 주세요.');
    // locate gets the trimmed text, while the field keeps what was typed, so that the candidate
    // can correct it after a miss.
    if (!(await locate(wanted))) {
      await tell(t('RM_EVENTADVERTISERUPDATE1_693A02A6'), t('RM_EVENTADVERTISERUPDATE1_C25F7386'));
    }
  };
  const pick = async (picked: string) => {
    // Closed before locate is awaited, so that the picker doesn't cover the status line while the
    // address is being looked up.
    setIsPicking(false);
    // Copies the picked address into the search field. If it can't be located, the candidate can
    // shorten it there and search again without typing it anew.
    setTyped(picked);
    if (!(await locate(picked))) {
      // Picking has a notice of its own, apart from the one for a typed search, because the miss
      // follows a choice from a list and not the candidate's spelling.
      await tell(t('RM_EVENTADVERTISERUPDATE1_9750BA73'), t('RM_EVENTADVERTISERUPDATE1_A0811FC6'));
    }
  };

  // The map row's accessibility label joins its name to the address, or to the placeholder while
  // there is no address, so a screen reader also says that it is still to be filled.
  return (
    <View style={styles.fields}>
      <View>
        {GUIDE.map((text) => (
          <Text key={text} style={pageStyles.optionText}>
            {text}
          </Text>
        ))}
      </View>
      <PickerField
        isRequired
        label={t('EVENT_ADD_LABEL_ADDRESS_ELECTION')}
        value={address}
        placeholder={t('RM_EVENTADVERTISERUPDATE1_AA1ADAA6')}
        accessibilityLabel={`${t('RM_EVENTADVERTISERUPDATE1_E0E3B473')}, ${address || t('RM_EVENTADVERTISERUPDATE1_AA1ADAA6')}`}
        onPress={openMap}
      />
      <View>
        <Text style={[pageStyles.optionText, styles.way]}>{t('RM_EVENTADVERTISERUPDATE1_AF74A69A')}</Text>
        <StepTextField
          label=""
          accessibilityLabel={t('RM_EVENTADVERTISERUPDATE1_693A02A6')}
          placeholder={t('RM_EVENTADVERTISERUPDATE1_D7E5442C')}
          returnKeyType="search"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => void search()}
          action={
            <HighlightPressable opacity={0.6} style={styles.search} onPress={() => void search()}>
              <Text style={styles.searchText}>{t('RM_EVENTADVERTISERUPDATE1_JSX_AB457137')}</Text>
            </HighlightPressable>
          }
        />
        {busy && (
          <View role="status" aria-live="polite" style={styles.busy}>
            <ActivityIndicator color={EVENT_ADD_UI.primary} />
            <Text style={pageStyles.optionText}>
              {t(
                busy === 'searching'
                  ? 'RM_EVENTADVERTISERUPDATE1_JSX_C2EA5DD9'
                  : 'RM_EVENTADVERTISERUPDATE1_JSX_EBA4B064',
              )}
            </Text>
          </View>
        )}
      </View>
      <View>
        <PickerField
          value={t('RM_EVENTADVERTISERUPDATE1_JSX_B3117AF6')}
          icon="search"
          onPress={() => setIsPicking(true)}
        />
        <Text style={[pageStyles.hint, isLost && styles.lost]}>
          {t(isLost ? 'RM_EVENTADVERTISERUPDATE1_024BEE02' : 'RM_EVENTADVERTISERUPDATE1_3C59BC00')}
        </Text>
      </View>
      <View>
        <StepTextField
          isRequired
          label="상세 주소"
          placeholder={t('EVENT_ADD_LABEL_ADDRESS_DETAIL_ELECTION')}
          maxLength={50}
          value={detail}
          onChangeText={(text) => writeForm({ adress: officeLine(address, text) })}
        />
        <Text style={pageStyles.hint}>{t('RM_EVENTADVERTISERUPDATE1_36421DBE')}</Text>
      </View>
      <PostalAddressSearch
        title={t('RM_EVENTADVERTISERUPDATE1_JSX_51B70CCB')}
        visible={isPicking}
        onClose={() => setIsPicking(false)}
        onPick={(picked) => void pick(picked)}
      />
    </View>
  );
}

const { layout, spacing } = QUILLORA_TOKENS;

/**
 * The colour in lost takes effect because it comes after pageStyles.hint in the style array, where
 * the later entry wins.
 */
const styles = StyleSheet.create({
  fields: { gap: 20 },
  way: { marginBottom: spacing.sm },
  search: { minWidth: 64, minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  searchText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  busy: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: spacing.sm },
  lost: { color: EVENT_ADD_UI.counterWarn },
});
