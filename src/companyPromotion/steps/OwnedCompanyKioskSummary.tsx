import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { preparesCompanyPromotions } from '@/core/config/abilities';
import { useAnswer } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { readRows, readText, textOf } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { loadCompanySource } from '../media/loadCompanyProduct';

const FEW = 4;

/** Null when it can't be proved that the board is this member's, and reviewed. */
async function findSource(sourceDraftId: SourceDraftId | undefined) {
  try {
    if (!sourceDraftId || !preparesCompanyPromotions) throw new Error('SOURCE_REQUIRED');
    return await loadCompanySource(sourceDraftId);
  } catch (error) {
    console.warn('[OWNED_COMPANY_KIOSK]', messageOf(error));
    return null;
  }
}

/** The order board that the promotion is built on. No other one is ever shown in its place. */
export function OwnedCompanyKioskSummary({ params }: { params: EventAddRouteParams }) {
  const { sourceDraftId } = params;
  const [source] = useAnswer(textOf(sourceDraftId) || 'none', () => findSource(sourceDraftId));
  const [isOpen, setIsOpen] = useState(false);
  const menus = readRows(source?.board, 'menus');
  return (
    <View style={[pageStyles.card, styles.card]}>
      <Text role="heading" aria-level={2} style={pageStyles.cardTitle}>
        연결된 회사 주문판
      </Text>
      {!source && (
        <Text role="status" aria-live="polite" style={styles.text}>
          {source === undefined
            ? '연결된 회사 주문판을 확인하고 있어요.'
            : '연결된 주문판을 확인하지 못했어요. 다른 주문판을 대신 표시하지 않아요.'}
        </Text>
      )}
      {source && (
        <>
          <Text style={styles.text}>{`전체 메뉴 ${menus.length}개 · 대표 제품 ${source.subject.name}`}</Text>
          <Text style={styles.price}>회사 홍보용 · 가격은 구성 확인 후 견적 상담</Text>
          {menus.slice(0, isOpen ? undefined : FEW).map((menu) => (
            <Text key={textOf(menu.id)} style={styles.text}>{`• ${readText(menu, 'name')}`}</Text>
          ))}
          {menus.length > FEW && (
            <HighlightPressable
              aria-expanded={isOpen}
              opacity={0.6}
              style={styles.toggle}
              onPress={() => setIsOpen(!isOpen)}
            >
              <Text style={styles.toggleText}>{isOpen ? '목록 접기' : `메뉴 ${menus.length}개 모두 보기`}</Text>
            </HighlightPressable>
          )}
          <Text style={pageStyles.hint}>{`출처: ${readText(source.board, 'sourceDomain')}`}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  text: { fontSize: 15, lineHeight: 23, color: EVENT_ADD_UI.text },
  price: { marginBottom: 4, fontSize: 14, lineHeight: 21, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  toggle: { minHeight: 48, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  toggleText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
