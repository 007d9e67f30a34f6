/*
 * Runs the company's board screen inside a real navigation stack, with only the source loader
 * mocked. The form and the member id are written to the shared atoms before each test, and the
 * preview marks are set through the same functions that the app uses. `EventAdd9` is replaced by a
 * screen that prints its route params as JSON, so a test can read what an application hands over.
 * The marks live in a module and outlast a test, so the order of the two tests matters.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { writeForm } from '@/eventForm/formFields';
import { collectEventAddPreviewPayloadFromAtoms } from '@/registration/preview/previewData';
import { Text } from '@/ui/controls/Text';
import { loadCompanySource } from '../media/loadCompanyProduct';
import CompanyRewardKiosk from './CompanyRewardKiosk';
import { markParticipationMediaViewed, markParticipationQuizPassed } from './previewMarks';

jest.mock('../media/loadCompanyProduct');
const source = jest.mocked(loadCompanySource);

const Stack = createNativeStackNavigator();
const insets = { top: 0, right: 0, bottom: 0, left: 0 };
/**
 * With initial metrics the safe area provider can render its children at once, without a native
 * measurement.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets };
const PROMOTION = { contentIntent: 'company_promotion', sourceDraftId: 'source_1', workflowMode: 'draft_until_step11' };

const LastStep = ({ route }: { route: { params?: object } }) => <Text>{JSON.stringify(route.params)}</Text>;

const openBoard = () =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="CompanyRewardKiosk" initialParams={PROMOTION}>
            {({ route }) => <CompanyRewardKiosk route={route as never} />}
          </Stack.Screen>
          <Stack.Screen name="EventAdd9" component={LastStep} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );

/**
 * The state is read from `aria-disabled`, the attribute that tells assistive tools that the button
 * is off.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true';

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  writeAtom(idState, 7);
  writeForm({ title: '맞춤 PC', images: [{ uri: 'a.png', assetKey: 'a' }] });
  const board = { menus: [{ id: 'pc', name: '게임용 PC' }], sourceDomain: 'https://pc.example' };
  source.mockResolvedValue({ board, subject: {} as never });
});

test('a company applies once its promotion was gone through and confirmed, and not before', async () => {
  const { unmount } = openBoard();
  await screen.findByText('게임용 PC');
  expect(isOff('이벤트 등록 신청')).toBe(true);
  // The marks are a plain map that notifies no component, so the screen is mounted anew to read
  // them.
  unmount();

  // These four values must give the same key that the screen builds: member 7, draft `source_1`,
  // the texts of the form and the asset key `a`.
  const input = collectEventAddPreviewPayloadFromAtoms();
  const preview = { ownerId: 7, sourceDraftId: 'source_1', input, assetKeys: ['a'] };
  markParticipationMediaViewed(preview);
  markParticipationQuizPassed(preview);
  openBoard();
  await screen.findByText('게임용 PC');
  fireEvent.click(screen.getByRole('button', { name: '이벤트 등록 신청' }));
  expect(isOff('등록 신청하기')).toBe(true);
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByRole('button', { name: '등록 신청하기' }));
  const sent = JSON.parse((await screen.findByText(/autoSubmit/)).textContent ?? '');
  expect(sent).toMatchObject({
    ...PROMOTION,
    workflowMode: 'advertiser_submission',
    autoSubmit: true,
    isGoback: false,
  });
});

test('products that nobody can prove are not shown, and nothing is applied for until another try finds them', async () => {
  // Only the first call fails; the retry falls back to the answer set in `beforeEach`.
  source.mockRejectedValueOnce(new Error('OWNED_SOURCE_REQUIRED'));
  openBoard();
  await screen.findByText(/^회사 주문판을 확인하지 못했어요/);
  expect(isOff('이벤트 등록 신청')).toBe(true);
  // The footer names the board, not the preview, because the marks of the test above still hold
  // for the same form.
  screen.getByText('회사 주문판이 확인되면 신청할 수 있어요.');
  fireEvent.click(screen.getByText('다시 시도'));
  await screen.findByText('게임용 PC');
  expect(screen.queryByText('다시 시도')).toBeNull();
});
