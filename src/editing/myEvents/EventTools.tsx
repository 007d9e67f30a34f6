import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToolChip } from '@/ui/controls/ToolChip';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CommunityEventWorkspace, namesOfChoice, type WorkspaceChoice } from './CommunityEventWorkspace';

interface EventToolsProps {
  filters: WorkspaceChoice;
  onFilter: (filters: WorkspaceChoice) => void;
  /** The way to the events' revisions, where there are any. */
  renderRevisions?: (isFolded: boolean) => ReactNode;
}

/** What an advertiser needs now and then: each unfolds below its row, so that the events themselves come first. */
export function EventTools({ filters, onFilter, renderRevisions }: EventToolsProps) {
  const [isSearching, setIsSearching] = useState(false);
  const [isRevising, setIsRevising] = useState(false);
  // Folded, the search says what it has sorted out: else events would seem to be lost.
  const sought = isSearching ? '' : namesOfChoice(filters);
  return (
    <View style={styles.tools}>
      <View style={styles.row}>
        <ToolChip
          icon="search"
          text={sought || '검색'}
          isOpen={isSearching}
          isAccent={sought !== ''}
          onPress={() => setIsSearching(!isSearching)}
        />
        {renderRevisions && (
          <ToolChip text="문구·기간 수정본 관리" isOpen={isRevising} onPress={() => setIsRevising(!isRevising)} />
        )}
      </View>
      {isSearching && <CommunityEventWorkspace filters={filters} onChange={onFilter} />}
      {renderRevisions?.(!isRevising)}
    </View>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  tools: { gap: spacing.sm },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
