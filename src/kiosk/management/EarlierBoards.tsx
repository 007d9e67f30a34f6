/*
 * Lists the drafts that `loadEarlierBoards` gives for the signed-in member and hands a pressed one
 * to `takeBackBoard`. The loader fills the list, and the parent is told once a board has been
 * taken back. Without boards, which includes the time before the first answer, nothing is drawn.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { formatCreatedRecordTime } from '@/core/values/createdTime';
import { ListRow } from '@/ui/controls/ListRow';
import { Text } from '@/ui/controls/Text';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { type KioskDomainDraft, loadEarlierBoards, takeBackBoard } from '../intake/localDomainDrafts';
import { managementStyles } from './managementStyles';

/**
 * Cuts a leading https scheme only, so any other scheme stays visible. An empty domain gets the
 * label for uploaded material.
 */
const sourceOf = ({ sourceDomain }: KioskDomainDraft) => sourceDomain.replace(/^https:\/\//, '') || '업로드 자료';

/** The boards that the merchant has put aside for another one. Each can be taken up again where it was left. */
export function EarlierBoards({ onTakenBack }: { onTakenBack: () => void }) {
  const myId = useAtomValue(idState);
  const [boards, setBoards] = useState<KioskDomainDraft[]>([]);
  const loader = useLoader(setBoards);
  // The member id goes in as text, and the loader asks for the boards of that same member.
  useAskOnReturn(String(myId), () => void loader.load('', () => loadEarlierBoards(myId)));
  if (boards.length === 0) return null;
  return (
    <SurfaceCard>
      <Text role="heading" style={managementStyles.title}>
        따로 둔 주문판 초안
      </Text>
      <Text style={managementStyles.text}>
        새 주문판을 만들기 전의 초안과 이벤트에 쓴 초안이에요. 골라서 이어서 만들 수 있어요.
      </Text>
      <View>
        {boards.map((board) => {
          const title = `${sourceOf(board)} · ${board.menus.length}개`;
          // Only a `reviewStep` of exactly 5 is shown as finished; every other value reads as
          // still under review.
          const about = `${formatCreatedRecordTime(board)} · ${board.reviewStep === 5 ? '검수 완료' : '검수 중'}`;
          // The spoken label joins both texts, so boards from the same source with equally many
          // menus can be told apart by time and state. `onTakenBack` waits until `takeBackBoard`
          // has succeeded.
          return (
            <ListRow
              key={board.draftId}
              {...{ title, about }}
              accessibilityLabel={`${title}, ${about}`}
              onPress={() => void takeBackBoard(board).then(onTakenBack)}
            />
          );
        })}
      </View>
    </SurfaceCard>
  );
}
