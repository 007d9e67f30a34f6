import { useState } from 'react';
import { faultOfText } from '@/advertiser/shopRules';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { SwitchRow } from '@/ui/controls/SwitchRow';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { changeEditedEvent, type EditedEvent } from '../editor/editedEvent';
import { SectionPage } from '../editor/SectionPage';
import { useEditedEvent } from '../editor/useEditedEvent';

/** Changes how customers can ask about an event. */
export default function EventEditInquireScreen() {
  const edited = useEditedEvent();
  return edited && <InquiryEditor edited={edited} />;
}

function InquiryEditor({ edited: { changed } }: { edited: EditedEvent }) {
  const navigation = useNavigation();
  const [phoneNumber, setPhoneNumber] = useState(changed.phoneNumber);
  const [landline, setLandline] = useState(changed.landline);
  const [isInquirePhone, setIsInquirePhone] = useState(changed.isInquirePhone);
  const [isInquireChat, setIsInquireChat] = useState(changed.isInquireChat);
  const fault = faultOfText('phone', phoneNumber);
  const secondFault = faultOfText('phone', landline);
  const save = () => {
    changeEditedEvent({ phoneNumber: phoneNumber.trim(), landline: landline.trim(), isInquirePhone, isInquireChat });
    navigation.goBack();
  };
  return (
    <SectionPage
      title={t('RM_EVENTEDITINQUIRE_JSX_929BDFB0')}
      heading={t('RM_EVENTADD9_821EA32B')}
      entered={[phoneNumber, landline, isInquirePhone, isInquireChat]}
      isReady={!isInquirePhone || (phoneNumber.trim() !== '' && !fault && !secondFault)}
      onSave={save}
    >
      <Way label={t('RM_EVENTADD9_C43A734A')} isOn={isInquirePhone} onChange={setIsInquirePhone} />
      {isInquirePhone && (
        <StepTextField
          isRequired
          missing={fault}
          label="전화번호"
          placeholder={t('RM_EVENTEDITINQUIRE_3717EA59')}
          inputMode="tel"
          value={phoneNumber}
          onChangeText={setPhoneNumber}
        />
      )}
      {isInquirePhone && !changed.election_mode && (
        <StepTextField
          missing={secondFault}
          label="매장 전화"
          inputMode="tel"
          value={landline}
          onChangeText={setLandline}
        />
      )}
      <Way label={t('RM_EVENTADD9_381D43A4')} isOn={isInquireChat} onChange={setIsInquireChat} />
    </SectionPage>
  );
}

const Way = ({ label, isOn, onChange }: { label: string; isOn: boolean; onChange: (isOn: boolean) => void }) => (
  <SwitchRow label={label} value={isOn} onChange={onChange}>
    <Text style={pageStyles.optionTitle}>{label}</Text>
  </SwitchRow>
);
