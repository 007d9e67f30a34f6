/*
 * Shows the merchant's record history page by page and opens a chosen record in the revision
 * editor. `useKioskHistory` owns the records and the loading state, while this component holds
 * just the record being edited and one message. A saved revision closes the editor, reloads the
 * history and tells the parent, so list and parent both learn of it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { toast } from '@/core/notice';
import { ListRow } from '@/ui/controls/ListRow';
import { Text } from '@/ui/controls/Text';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { KioskRecord } from './kioskRecord';
import { managementStyles } from './managementStyles';
import { RevisionEditor } from './RevisionEditor';
import { useKioskHistory } from './useKioskHistory';

const WITHOUT_MENUS = '이 기록에는 검수 가능한 메뉴가 없습니다. 새 메뉴판 분석으로 시작해 주세요.';
const REVISED = '수정본을 새 검수 기록으로 저장했어요. 원본 기록은 유지되며 승인·공개되지 않았습니다.';

interface KioskCreatedRecordsProps {
  /**
   * Called by the button for a new board; nothing here changes the history when it is pressed.
   */
  onNew: () => void;
  /** Changes of the menu wait from now on. */
  onCorrected: () => void;
}

/** What the merchant has made of their order board so far. Each record can be corrected into a new one. */
export function KioskCreatedRecords({ onNew, onCorrected }: KioskCreatedRecordsProps) {
  const { records, nextOffset, isPartial, status, failure, reload, readOn } = useKioskHistory();
  // Null keeps the editor without a record; both closing it and saving put it back to null.
  const [edited, setEdited] = useState<KioskRecord | null>(null);
  const [message, setMessage] = useState('');
  const isLoading = status === 'loading';

  // A record without menus opens no editor and explains itself through the message instead.
  // Opening any other clears the message, so an old notice doesn't outlive the next choice.
  const open = (record: KioskRecord) => {
    setMessage(record.menus.length > 0 ? '' : WITHOUT_MENUS);
    if (record.menus.length > 0) setEdited(record);
  };
  // Takes the first name from the list that the editor hands over and ignores the rest. With an
  // empty list `offSale` is undefined, and the toast tells how to bring the changes to customers
  // instead.
  const finish = ([offSale]: string[]) => {
    setEdited(null);
    setMessage(REVISED);
    // Who came from the midst of a long list doesn't see what stands above it.
    toast(
      offSale
        ? `수정본을 저장했어요. ‘${offSale}’ 메뉴는 지금 팔지 않아요. ‘메뉴 고치기’의 숨긴 메뉴에서 다시 팔 수 있어요.`
        : '수정본을 저장했어요. ‘메뉴 고치기’에서 주문판에 저장하면 손님에게 보여요.',
    );
    // The revision is stored as a new record beside the original, so the list on screen lacks it
    // until it is read again.
    reload();
    onCorrected();
  };

  // An empty history is stated only when the status is 'ready': after a failed request the list
  // may be empty too, and that must not read as having no records. The button at the end always
  // calls `readOn`; a null `nextOffset` merely changes its label and icon from reading further to
  // refreshing.
  return (
    <SurfaceCard>
      <Text role="heading" style={managementStyles.title}>
        시간별 생성 기록
      </Text>
      <PrimaryCTA secondary label="＋ 새 주문판 만들기" onPress={onNew} />
      <Text style={managementStyles.text}>
        최신 생성 순 · 기록을 선택해 메뉴를 수정하세요. 더 보기로 이전 기록을 계속 조회할 수 있어요.
      </Text>
      {message !== '' && (
        <Text role="status" aria-live="polite" style={managementStyles.notice}>
          {message}
        </Text>
      )}
      {status === 'error' && (
        <Text aria-live="polite" style={managementStyles.warning}>
          {`기록 조회 실패 · 서버 연결 또는 로그인 확인이 필요합니다. 기록이 없는 것으로 처리하지 않습니다.${failure && `\n${failure}`}`}
        </Text>
      )}
      {status === 'ready' && records.length === 0 && (
        <Text style={managementStyles.text}>이 계정의 생성 기록이 없습니다.</Text>
      )}
      {status !== 'error' && isPartial && (
        <Text style={managementStyles.text}>
          계정 인덱스에 연결된 기록입니다. 연결되지 않은 과거 전체 이력까지 확인된 것은 아닙니다.
        </Text>
      )}
      {records.length > 0 && (
        <View>
          {records.map((record) => {
            // The title is put together once because the row shows it and its spoken label repeats
            // it before the record's details.
            const title = `${record.businessName} · ${record.menus.length}개`;
            return (
              <ListRow
                key={record.draftId}
                title={title}
                about={record.about}
                accessibilityLabel={`${title}, ${record.about}`}
                onPress={() => open(record)}
              />
            );
          })}
        </View>
      )}
      <PrimaryCTA
        secondary
        icon={nextOffset === null ? 'refresh' : 'expand-more'}
        label={isLoading ? '조회 중…' : nextOffset === null ? '기록 새로고침' : '이전 생성 기록 더 보기'}
        disabled={isLoading}
        onPress={readOn}
      />
      <RevisionEditor record={edited} onClose={() => setEdited(null)} onSaved={finish} />
    </SurfaceCard>
  );
}
