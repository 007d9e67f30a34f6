import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadAdBudget } from '@/advertiser/loadAdBudget';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { thousandsSeparator } from '@/core/values/money';
import type { AdBudget } from '@/core/wire/rest/advertising';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { ListRow } from '@/ui/controls/ListRow';
import { Text } from '@/ui/controls/Text';
import type { Destination } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { type MaterialIcon, PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

const formatWon = (won?: number) => (won === undefined ? '—' : `${thousandsSeparator(won)}원`);

interface Operation {
  icon: MaterialIcon;
  title: string;
  text: string;
  open: Destination;
}

const OPERATIONS: Operation[] = [
  {
    icon: 'storefront',
    title: '광고주 정보',
    text: '상호, 로고, 주소와 채널 정보를 관리합니다.',
    open: ['AdvertiserManage'],
  },
  {
    icon: 'event-note',
    title: '이벤트 현황',
    text: '심사 중·진행 중·종료 이벤트를 확인합니다.',
    open: ['MyRewardMarketList'],
  },
  {
    icon: 'point-of-sale',
    title: '키오스크 메뉴판',
    text: '메뉴판 등록과 대표 메뉴 선택 흐름을 시작합니다.',
    open: [
      'EventAddHybridInput',
      {
        source: 'settings-kiosk-menu',
        submitSource: 'reward_market',
        rm_submit_source: 'reward_market',
        eventAddNavDirection: 'start',
      },
    ],
  },
  {
    icon: 'insights',
    title: '성과 대시보드',
    text: '무료 체험부터 이벤트 등록까지의 흐름을 확인합니다.',
    open: ['AdvertiserFunnelDashboard'],
  },
];

export function AdvertiserCentre() {
  const navigation = useNavigation();
  const [budget, setBudget] = useState<{ total: number; remain: number; isIsolated: boolean }>();
  const [status, setStatus] = useState<'loading' | 'ready' | 'error'>('loading');
  const loader = useLoader<AdBudget>(({ total, remain, isIsolated }) => {
    setBudget({ total: total ?? 0, remain: remain ?? 0, isIsolated });
    setStatus('ready');
  });
  const load = (isSeen = true) => {
    if (isSeen) setStatus('loading');
    loader.load('', loadAdBudget).catch(() => isSeen && setStatus('error'));
  };
  useAskOnReturn('budget', load);

  return (
    <SurfaceCard>
      <View>
        <Text role="heading" style={styles.heading}>
          광고주 센터
        </Text>
        <Text style={styles.text}>패키지, 이벤트, 메뉴판을 한곳에서 관리하세요.</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>인센티브 패키지</Text>
        <HighlightPressable disabled={status === 'loading'} opacity={0.6} style={styles.refresh} onPress={() => load()}>
          <Text style={styles.refreshText}>{status === 'loading' ? '확인 중…' : '새로고침'}</Text>
        </HighlightPressable>
      </View>
      <View>
        <Text style={styles.text}>광고 진행 가능 금액</Text>
        <Text style={styles.amount}>{formatWon(budget?.remain)}</Text>
      </View>
      {budget?.isIsolated && (
        <Text style={styles.text}>격리 실증시험 크레딧입니다. 실제 결제나 운영 잔액에는 영향을 주지 않습니다.</Text>
      )}
      <View style={styles.line}>
        <Text style={styles.text}>{`총 예산 ${formatWon(budget?.total)}`}</Text>
        <Text style={styles.used}>{`사용 금액 ${formatWon(budget && Math.max(0, budget.total - budget.remain))}`}</Text>
      </View>
      {status === 'error' && (
        <Text aria-live="polite" style={styles.text}>
          잔액을 불러오지 못했습니다. 새로고침으로 다시 시도할 수 있습니다.
        </Text>
      )}
      <View style={styles.buttons}>
        <View style={styles.button}>
          <PrimaryCTA label="패키지 구매" onPress={() => navigation.navigate('AdCostCharge')} />
        </View>
        <View style={styles.button}>
          <PrimaryCTA
            secondary
            icon="receipt-long"
            label="결제 내역"
            onPress={() => navigation.navigate('AdPaymentHistory')}
          />
        </View>
      </View>
      <View>
        {OPERATIONS.map(({ icon, title, text, open: [route, params] }) => (
          <ListRow
            key={title}
            icon={icon}
            title={title}
            about={text}
            accessibilityLabel={`${title} 열기`}
            onPress={() => navigation.navigate(route, params)}
          />
        ))}
      </View>
    </SurfaceCard>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
  refresh: { minHeight: layout.touchTarget, justifyContent: 'center' },
  refreshText: { fontSize: 14, fontWeight: '700', color: colors.accent },
  amount: { fontSize: 30, lineHeight: 42, fontWeight: '900', fontVariant: ['tabular-nums'], color: colors.ink },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1, flexBasis: 144 },
  used: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.accent },
});
