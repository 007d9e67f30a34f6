import { StyleSheet } from 'react-native';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';

interface CandidatePageProps {
  title: string;
  promotion: { title: string; isRunning: boolean };
  onStartAdvertiser: () => void;
}

/** What a candidate finds where shops begin with their registration: they need none. */
export function CandidatePage({ title, promotion, onStartAdvertiser }: CandidatePageProps) {
  const navigation = useNavigation();
  return (
    <ResponsiveScreen testID="tab-advertiser-candidate">
      <ScreenHeader eyebrow="광고주" title={title} description="후보자는 매장을 등록하지 않아도 됩니다." />
      <SurfaceCard>
        <Text style={styles.title}>{promotion.title}</Text>
        <Text style={styles.text}>
          {promotion.isRunning ? '유권자에게 보이고 있어요.' : '승인되면 유권자에게 보입니다.'}
        </Text>
        <PrimaryCTA
          icon="event-note"
          label="내 이벤트 보기 · 고치기"
          onPress={() => navigation.navigate('MyRewardMarketList')}
        />
        <LineButton text="매장도 등록하기" onPress={onStartAdvertiser} />
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
});
