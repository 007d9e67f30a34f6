/*
 * Offers three named pages about places: a live map with markers, still maps with buttons for
 * directions, and the cards of a visit in four statuses. Town is the one with state: what the map
 * and its bubbles report goes into a line of text below the map, where it can be read. The other
 * two draw fixed data, and SHOP is the place that the maps and the directions share.
 */
import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { parseRewardConfig } from '@/event/rewardConfig';
import { showNavigationChooser } from '@/location/directionsPicker';
import { CenterPin } from '@/location/map/MapPin';
import { MapView } from '@/location/map/MapView';
import { ClusterBubble, MarkerBubble } from '@/location/map/MarkerBubble';
import { StaticMap } from '@/location/map/StaticMap';
import { openVisitDirections } from '@/location/visitTarget';
import { RewardBenefitCard } from '@/participation/RewardBenefitCard';
import { RewardDetailActionRow } from '@/participation/RewardDetailActionRow';
import { visitActionLabel } from '@/participation/rewardStatus';
import type { MapHandle } from '@/platform/mapView';
import { NextButton } from '@/ui/controls/BottomButtons';
import { Text } from '@/ui/controls/Text';

const SHOP = { latitude: 37.3661, longitude: 127.1086, businessName: '정자동빵집', address: '성남시 정자일로 140' };
const BLUE = { bg: '#2563EB', border: '#1D4ED8' };
const PINK = { bg: '#FF3AA5', border: '#EC168C' };
/**
 * Async, so that a control which awaits its handler or chains on it gets a promise; it resolves at
 * once.
 */
const ignore = async () => {};

/** A map with everything on it, and what it last told. */
function Town() {
  const map = useRef<MapHandle>(null);
  // True while the map moves. The circle is then taken off and the centre pin faded, until
  // onMoveEnd sets it back.
  const [isMoving, setMoving] = useState(false);
  const [told, setTold] = useState('');
  // Gives a bubble its label and a handler that writes this same label into the told line, so the
  // text shows which bubble was pressed.
  const press = (label: string) => ({ label, onPress: () => setTold(label) });
  const around: [string, number, number, ReactElement][] = [
    ['shop', 37.368, 127.1116, <MarkerBubble key="shop" emoji="🏪" look={BLUE} {...press('상점')} />],
    ['event', 37.364, 127.1056, <MarkerBubble key="event" emoji="🎁" look={PINK} badge="+40P" {...press('이벤트')} />],
    ['many', 37.369, 127.106, <ClusterBubble key="many" count={1234} look={BLUE} {...press('상점 1234곳')} />],
  ];
  return (
    <View style={{ padding: 16, gap: 12 }}>
      <View>
        <MapView
          tag="Kit"
          ref={map}
          showsMember
          style={{ height: 320, borderRadius: 16 }}
          start={{ ...SHOP, zoom: 15 }}
          circle={isMoving ? null : { center: SHOP, radiusM: 400 }}
          markers={around.map(([id, latitude, longitude, view]) => ({
            id,
            latitude,
            longitude,
            anchor: 'center',
            view,
          }))}
          onReady={() => setTold('지도 준비됨')}
          onMoveStart={setMoving}
          onMoveEnd={({ latitude, longitude, zoom }, byMember) => {
            setMoving(false);
            // A member who stops the map at SHOP with zoom 15 gets "회원 37.366 127.109 15.0"; a
            // move the member did not make starts with "화면" instead. Rounding keeps the line
            // steady against tiny differences in position.
            setTold([byMember ? '회원' : '화면', latitude.toFixed(3), longitude.toFixed(3), zoom.toFixed(1)].join(' '));
          }}
        />
        <CenterPin isFaded={isMoving} />
      </View>
      <Text>{told}</Text>
      <NextButton
        isAlone
        isActive
        text="전국 보기"
        onPress={() => map.current?.moveTo({ latitude: 36.5, longitude: 127.5, zoom: 7 }, 300)}
      />
    </View>
  );
}

function Ways() {
  // The second map has a title but a null coordinate, the case of a shop whose position is not
  // known.
  return (
    <View style={{ padding: 16, gap: 12 }}>
      <StaticMap tag="Kit" coordinate={SHOP} title="정자동빵집 분당정자본점 (정자역 5번 출구 앞)" />
      <StaticMap tag="Kit" coordinate={null} title="정자동빵집" />
      <NextButton isAlone isActive text="장소 지도보기" onPress={() => openVisitDirections(SHOP)} />
      <NextButton isAlone isActive text="길찾기" onPress={() => showNavigationChooser(SHOP)} />
    </View>
  );
}

function Visits() {
  const visit = { gpsVerifyEnabled: true, verifyLoading: false, lastVerifyDistanceM: 1234 };
  // The verification data are the same for the four statuses, so differences between the cards
  // come from the status alone. Taking part is enabled for 'idle' and disabled for the other
  // three, and 'completed' gets no phone handler, which shows the row without one.
  return (
    <View style={{ padding: 16, gap: 16 }}>
      {(['idle', 'in_progress', 'verified', 'completed'] as const).map((status) => (
        <View key={status} style={{ gap: 16 }}>
          <RewardDetailActionRow
            participate={{ label: visitActionLabel(status, 40), disabled: status !== 'idle', onPress: ignore }}
            onPhone={status === 'completed' ? undefined : ignore}
            onDirections={ignore}
            onChat={ignore}
          />
          <RewardBenefitCard
            {...visit}
            isWaiting={false}
            status={status}
            rewardConfig={parseRewardConfig({ reward_enabled: true })}
            showParticipateButton
            onParticipate={ignore}
            onVerifyVisit={ignore}
          />
        </View>
      ))}
    </View>
  );
}

export const places: Record<string, () => ReactNode> = { town: Town, ways: Ways, visits: Visits };
