/*
 * Shows a loading line while the outdated lists are asked for, then a title with a retry button.
 * It receives no data: once the lists arrive in the atoms, the parent stops showing it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadOutdatedLists } from '@/chat/serverLists';
import { useAskOnReturn } from '@/core/loading';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { listStyles } from './listStyles';

/** Stands in the place of friends or rooms that couldn't be loaded yet. */
export function MissingList({ title }: { title: string }) {
  // Starts as true, so the failure title doesn't flash up before a first attempt has ended.
  const [isAsking, setIsAsking] = useState(true);
  // An unseen attempt leaves the title and button as they are. Either kind ends in finally, so a
  // failure brings the button back too.
  const ask = async (isSeen = true) => {
    if (isSeen) setIsAsking(true);
    await loadOutdatedLists().finally(() => setIsAsking(false));
  };
  useAskOnReturn('lists', (isSeen) => void ask(isSeen));
  return (
    <View style={styles.box}>
      <Text aria-live="polite" style={listStyles.note}>
        {isAsking ? '불러오고 있어요…' : title}
      </Text>
      {!isAsking && <RetryButton onPress={() => void ask()} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: QUILLORA_TOKENS.spacing.md, paddingVertical: QUILLORA_TOKENS.spacing.xl },
});
