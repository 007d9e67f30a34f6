/*
 * Chooses what the first screen of a registration shows. The route's params and those read through
 * readEventAddParams together give a face. Shops and candidates get their page right here, other
 * faces are sent on to a route of their own, and without a face a notice leads home. Nothing is
 * drawn until useShopForm lets it through.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import { useShopForm } from '@/eventForm/shopForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { lazy } from '@/ui/lazy';
import { resetToHomeTab } from '@/ui/navigation/rootNavigation';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { loadElectionPart } from '../parts/electionPart';
import { type StartFace, startFaceOf } from './startFace';

/** Starts that have a route of their own. */
function Elsewhere({ face, route }: { face: StartFace } & ScreenProps<'EventAdd0'>) {
  const navigation = useNavigation();
  // Reads face and route as they are when it runs, so the effect needs no dependencies and sends
  // the member on once per mount.
  const goOn = useEffectEvent(() => {
    const { params } = route;
    // Replaced in each case, as going back to this screen would only send the member on again. A
    // face that isn't named here goes through the door.
    if (face === 'menuPhotos') navigation.replace('EventAdd0_5', params);
    else if (face === 'hybridInput') navigation.replace('EventAddHybridInput', params);
    else navigation.replace('OneClickOnboarding', { from: params?.source, mode: 'existing_advertiser_ai' });
  });
  useEffect(() => goOn(), []);
  return null;
}

const ShopStart = lazy(() => import('./ShopStart'));
const NewsStart = lazy(() => import('./NewsStart'));
const CandidateStart = lazy(async () => {
  // The candidate's page comes out of the election part, and is wrapped as a default export
  // because lazy expects one.
  const { faces } = await loadElectionPart();
  return { default: faces.EventAdd0 };
});

/** The first screen of a registration: who registers, and from where, decides what it shows. */
export default function StartScreen(props: ScreenProps<'EventAdd0'>) {
  const { params } = props.route;
  // The hook runs for every face and is told whether this is a shop's start, since it can't be
  // called conditionally.
  return useShopForm(startFaceOf(params ?? {}, readEventAddParams(params)) === 'shop') && <Start {...props} />;
}

function Start({ route }: ScreenProps<'EventAdd0'>) {
  const current = readEventAddParams(route.params);
  const face = startFaceOf(route.params ?? {}, current);
  if (!face) return <Notice text={t('RM_EVENTADD0_JSX_B71283EF')} />;
  // Past this line the face is either shop or candidate, which the choice below relies on.
  if (face !== 'shop' && face !== 'candidate') return <Elsewhere face={face} route={route} />;
  // News of the region start with the question who tells them, other shop registrations with the
  // shop's details.
  const ForShop = registrationKindOf(current) === 'region' ? NewsStart : ShopStart;
  const Own = face === 'candidate' ? CandidateStart : ForShop;
  // The page gets the params that were read, not the route's own. ShopStart and NewsStart keep
  // what they find at their first render, so these have to be complete by now.
  return <Own route={{ ...route, params: current }} />;
}

function Notice({ text }: { text: string }) {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{text}</Text>
      <HighlightPressable opacity={0.6} style={styles.button} onPress={() => resetToHomeTab(navigation)}>
        <Text style={styles.buttonText}>{t('RM_EVENTADD0_JSX_9576E83E')}</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The button's least height of 44 gives its single line of 24 a larger area to tap.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.ink },
  button: { justifyContent: 'center', minHeight: 44, marginTop: spacing.md, paddingHorizontal: spacing.lg },
  buttonText: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: '#2563EB' },
});
