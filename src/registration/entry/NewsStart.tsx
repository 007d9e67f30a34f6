/*
 * Opens a news registration with the question who tells the news, or with the shop's own page. The
 * answer lives in the shared form, which is filled again first if a reload has emptied it. While
 * the question is open, each change of the form is handed on to be kept. Going on either swaps in
 * the shop's page on the same route or pushes the next step.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingFooter } from '@/eventForm/components/FloatingFooter';
import { readForm } from '@/eventForm/formFields';
import { isRegistrationUnderWay, writeEventAddParams } from '@/eventForm/routeParams';
import { NewsTellerFields } from '@/eventForm/shop/NewsTellerFields';
import { tellerRefusal } from '@/eventForm/shop/newsTeller';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm } from '@/eventForm/useForm';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { Text } from '@/ui/controls/Text';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PremiumDraftHeader } from '../frame/PremiumDraftHeader';
import { useEventAddDraftScreen } from '../funnel/useEventAddDraftScreen';
import ShopStart, { withoutOrders } from './ShopStart';
import { keepNewsStart, restoreNewsStart } from './unfinishedNews';

/** Who tells the neighbourhood its news: only a shop has an address to show, and is asked for it. */
export default function NewsStart(props: ScreenProps<'EventAdd0'>) {
  // Only a reload leaves the form empty: whoever leads here has written there what the news are about.
  const [isBegun, setIsBegun] = useState(() => isRegistrationUnderWay() || readForm().eventKind === 'community');
  // The form has to be restored before Start mounts, because Start reads the teller from it only
  // once. Until then the page draws nothing.
  useEffect(() => {
    if (isBegun) return;
    restoreNewsStart();
    setIsBegun(true);
  }, [isBegun]);
  return isBegun && <Start {...props} />;
}

/**
 * The form decides only at mount. After that the page changes through onShop alone, so picking the
 * shop among the answers doesn't swap the page before the member goes on.
 */
function Start({ route }: ScreenProps<'EventAdd0'>) {
  // Nobody but a company tells of one.
  const [isShop, setIsShop] = useState(() => {
    const { communityType, newsTeller } = readForm();
    return communityType === 'company' && newsTeller === 'shop';
  });
  // No route is added for the shop's page, and nothing here sets isShop back to false.
  return isShop ? <ShopStart route={route} /> : <Teller route={route} onShop={() => setIsShop(true)} />;
}

function Teller({ route, onShop }: ScreenProps<'EventAdd0'> & { onShop: () => void }) {
  const navigation = useNavigation<'EventAdd0'>();
  const { top } = useSafeAreaInsets();
  const form = useForm();
  // Taken once, so the draft hook and the next step work with the same object however often the
  // page renders.
  const [params] = useState(() => withoutOrders(route.params ?? {}));
  useEventAddDraftScreen('EventAdd0', params);
  useEffect(() => keepNewsStart(form), [form]);

  const goOn = () => {
    // Nothing is written or pushed for a shop yet: ShopStart does both when its own details are
    // done.
    if (form.newsTeller === 'shop') return onShop();
    const next = { ...params, eventAddNavDirection: 'forward' as const };
    // The next step gets the same params twice, from the shared store and with its route.
    writeEventAddParams(next);
    // Pushed, not replaced, so that going back leads to this question again.
    navigation.push('EventAdd1', next);
  };
  return (
    <AboveKeyboard style={pageStyles.screen}>
      <BarredScroll
        keyboardShouldPersistTaps="handled"
        head={
          <View style={{ paddingTop: top }}>
            <PremiumDraftHeader title="소식 등록" onCancel={() => resetToHomeTab(navigation, params)} />
          </View>
        }
        foot={
          <FloatingFooter
            onBack={navigation.leave}
            onNext={goOn}
            refusal={form.newsTeller === 'shop' ? '' : tellerRefusal(form)}
          />
        }
        contentStyle={pageStyles.column}
      >
        <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
          누가 알리는 소식인가요?
        </Text>
        <NewsTellerFields />
      </BarredScroll>
    </AboveKeyboard>
  );
}
