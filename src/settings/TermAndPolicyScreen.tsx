/*
 * Lists the legal documents and opens the chosen one in a modal over the page. The state holds the
 * document itself and not its name, and the modal gets the setter too, so it can change what is
 * open without a further callback.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OPERATING_COMPANY } from '@/core/config/company';
import { BarRoom } from '@/ui/controls/BarRoom';
import { type OpenDocument, PolicyModal } from '@/ui/settings/PolicyModal';
import { MoreListWithText } from '@/ui/settings/SettingRows';
import { TopView } from '@/ui/settings/TopView';
import { Terms } from '@/ui/terms/terms';
import { listColumn } from '@/ui/theme/pageColumn';
import { CompanyFooter } from './CompanyFooter';

/**
 * Shown in this order. The label doubles as the key of its row, so it has to be unique; a new
 * document needs no more than a new entry here.
 */
const DOCUMENTS = [
  { row: '서비스 이용약관', document: Terms.TermsOfService },
  { row: '위치기반서비스 이용약관', document: Terms.LocationAcceptTerms },
  { row: '개인정보 처리방침', document: Terms.PrivacyTerms },
  { row: '청소년 보호 정책', document: Terms.TeenageProtectionPolicy },
  { row: '광고 운영 정책', document: Terms.AdvertiserTerms },
];

export default function TermAndPolicyScreen() {
  // Starts as an empty list, with no document chosen.
  const [open, setOpen] = useState<OpenDocument>([]);
  return (
    <View style={styles.page}>
      <TopView title="약관 및 정책" />
      <ScrollView contentContainerStyle={listColumn}>
        {DOCUMENTS.map(({ row, document }) => (
          <MoreListWithText key={row} leftText={row} onPressChild={() => setOpen(document)} />
        ))}
        <CompanyFooter company={OPERATING_COMPANY} />
        <BarRoom />
      </ScrollView>
      <PolicyModal modalType={open} setModalType={setOpen} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
