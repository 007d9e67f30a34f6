/*
 * Renders the tab bar and the workspace switcher and checks them mostly by what a screen reader
 * would get: roles, names and selection. `show` draws a bar with the given props over defaults and
 * returns the mock that receives presses.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BottomView } from './BottomView';
import { WorkspaceSwitcher } from './WorkspaceSwitcher';

/**
 * Without initial metrics the provider would wait for a native measurement before it draws its
 * children.
 */
const noInsets = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };

const names = (role: string) => screen.getAllByRole(role).map((tab) => tab.getAttribute('aria-label'));
/**
 * Gives a list, so that no mark or two marks would show up too.
 */
const selected = () =>
  screen.getAllByRole('tab').flatMap((tab) => (tab.ariaSelected === 'true' ? [tab.ariaLabel ?? ''] : []));

describe('the tab bar', () => {
  const show = (bar: Partial<Parameters<typeof BottomView>[0]>) => {
    const onPressContents = jest.fn();
    render(
      <SafeAreaProvider initialMetrics={noInsets}>
        <BottomView bottomContents="설정" onPressContents={onPressContents} {...bar} />
      </SafeAreaProvider>,
    );
    return onPressContents;
  };

  test('shortens labels on the phone, and tells the whole ones to a screen reader', () => {
    const onPress = show({ uiRenewal: true });
    expect(names('tab')).toEqual(['홈', '보상마켓', '동네, 지역소통', 'AI 챗봇', '채팅', '내 지갑', '설정']);
    expect(screen.getByRole('tablist').textContent).toBe('홈보상동네AI채팅지갑설정');
    // The press lands on the short label, yet the handler gets the key.
    fireEvent.click(screen.getByText('동네'));
    expect(onPress).toHaveBeenCalledWith('선거홍보');
  });

  test("shows the advertiser's tabs only after the server confirmed one", () => {
    // The confirmation is left at its default of false. The advertiser's bar has at most six
    // entries, so seven means the consumer's.
    show({ uiRenewal: true, workspaceRole: 'advertiser' });
    expect(names('tab')).toHaveLength(7);
  });

  test('marks the tab by its key, whatever its label says', () => {
    // The selected key is 설정, which the advertiser's bar labels 내 정보.
    show({ uiRenewal: true, workspaceRole: 'advertiser_preview' });
    expect(selected()).toEqual(['내 정보']);
  });

  test('has no home before the renewal, so that nothing is marked there', () => {
    show({ bottomContents: '홈', showInformationHubTab: true });
    expect(names('tab')).toEqual(['보상마켓', '정보광장', '혜택적립', '채팅', '내 지갑', '설정']);
    expect(selected()).toEqual([]);
  });
});

test("the advertiser workspace stays shut until the member's right to it is known", () => {
  const onSelect = jest.fn();
  const switcher = (role: 'hydrating' | 'consumer', hydrationFailed: boolean) => (
    <WorkspaceSwitcher
      role={role}
      hydrating={role === 'hydrating'}
      hydrationFailed={hydrationFailed}
      advertiserAuthorized={false}
      onSelect={onSelect}
    />
  );
  const { rerender } = render(switcher('hydrating', false));
  fireEvent.click(screen.getByText('광고주'));
  // Checked before the second click, since both renderings share one mock.
  expect(onSelect).not.toHaveBeenCalled();
  expect(selected()).toEqual(['사용자 모드']);
  expect(screen.getByText('광고주 권한 확인 중')).toBeTruthy();

  rerender(switcher('consumer', true));
  // A failed check leaves the option open, even without authorization.
  fireEvent.click(screen.getByText('광고주'));
  expect(onSelect).toHaveBeenCalledWith('advertiser');
  expect(screen.getByRole('alert').textContent).toContain('확인하지 못했어요');
});
