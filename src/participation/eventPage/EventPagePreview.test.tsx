import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { writeFields } from '@/eventForm/formFields';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import EventPagePreviewScreen from './EventPagePreviewScreen';
import EventPageScreen from './EventPageScreen';

jest.mock('@/menu/loadOwnedKioskMenu', () => ({ loadOwnedKioskMenu: async () => null }));
jest.mock('@/location/map/StaticMap', () => ({ StaticMap: () => null }));

const Stack = createNativeStackNavigator();
const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets };

const Step = ({ route }: { route: { name: string; params?: object } }) => (
  <Text>{`${route.name} ${JSON.stringify(route.params)}`}</Text>
);

/** The form changes, and the browser's own Back leads away: no button of the step is asked. */
function PriceStep() {
  const navigation = useNavigation();
  const lower = () => {
    writeFields({ salePrice: '900' });
    navigation.goBack();
  };
  return <Text onPress={lower}>900원으로</Text>;
}

function openPreview() {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer>
        <Stack.Navigator initialRouteName="EventPagePreview" screenOptions={{ headerShown: false }}>
          <Stack.Screen name="EventPagePreview" component={EventPagePreviewScreen} />
          <Stack.Screen name="EventPage">{({ route }) => <EventPageScreen route={route as never} />}</Stack.Screen>
          <Stack.Screen name="EventAdd2" component={Step} />
          <Stack.Screen name="EventAdd3" component={PriceStep} />
          <Stack.Screen name="EventAdd9" component={Step} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
}

beforeEach(() => {
  writeFields({ title: '소금빵 반값', originPrice: '3,000', salePrice: '1500' });
  openPreview();
});

test('an advertiser sees the event as the form has it, and goes to the step behind a part of it', async () => {
  await screen.findByText('고객 화면 미리보기');
  for (const shown of ['소금빵 반값', '1,500원']) screen.getByText(shown);
  expect(screen.queryByText('공유')).toBeNull();

  fireEvent.click(screen.getByText('항목별 수정'));
  fireEvent.click(screen.getByLabelText('이벤트 제목 수정'));
  await screen.findByText(/^EventAdd2 /);
});

test('what was changed at a step shows when the advertiser is back', async () => {
  fireEvent.click(await screen.findByText('항목별 수정'));
  fireEvent.click(screen.getByLabelText('상품·가격 수정'));
  fireEvent.click(await screen.findByText('900원으로'));
  await screen.findByText('900원');
});

test('the way back leads to the step that opened the preview', async () => {
  fireEvent.click(await screen.findByText('9단계로 돌아가기'));
  await screen.findByText(/^EventAdd9 .*"isGoback":false/);
});
