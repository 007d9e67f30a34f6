/*
 * Lets the author choose between telling news as a shop or as a neighbour, and shows the town
 * fields only to a neighbour. The choice goes through tellNewsAs, which also resets what belonged
 * to the former teller. On opening, an undecided form without an address gets a teller proposed: a
 * shop for a company or an advertiser, otherwise a neighbour.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { ChoiceRows } from '../components/ChoiceRows';
import { readForm, writeForm } from '../formFields';
import { pageStyles } from '../styles/pageStyles';
import { useFormField } from '../useForm';
import { tellNewsAs } from './newsTeller';
import { TownFields } from './TownFields';

const TELLERS = [
  { tag: 'neighbour', name: '이웃으로 알리기', desc: '가게가 없어도 돼요. 집 주소는 묻지 않고, 동네 이름만 보여요.' },
  { tag: 'shop', name: '가게·회사로 알리기', desc: '상호와 주소가 함께 보여요.' },
] as const;

/** Asks who tells the neighbourhood its news, and a neighbour for no more than their town. */
export function NewsTellerFields() {
  const [teller] = useFormField('newsTeller');
  const [adress] = useFormField('adress');
  const [detailAdress] = useFormField('detailAdress');
  // Runs once on mount and reads the form directly, so a choice made later is not overruled.
  useEffect(() => {
    const form = readForm();
    // An older draft holds an address: only its author knows whether it is a shop's.
    if (form.newsTeller !== '' || form.adress !== '') return;
    const isShop = form.communityType === 'company' || readAtom(isAdvertiserState) === true;
    tellNewsAs(isShop ? 'shop' : 'neighbour');
  }, []);
  return (
    <>
      <View style={pageStyles.card}>
        <ChoiceRows
          choices={TELLERS}
          chosen={TELLERS.find(({ tag }) => tag === teller) ?? ''}
          onChoose={({ tag }) => tellNewsAs(tag)}
        />
      </View>
      {teller === 'neighbour' && (
        <TownFields
          adress={adress}
          detailAdress={detailAdress}
          onTown={(town) => {
            // Read before writing, since the town brings a new businessName. The host follows it
            // only while both are equal; a host name typed by hand stays.
            const { host, businessName } = readForm();
            writeForm({ ...town, ...(host === businessName && { host: town.businessName }) });
          }}
          onPlace={(place) => writeForm({ detailAdress: place })}
        />
      )}
    </>
  );
}
