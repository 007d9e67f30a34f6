/*
 * Renders the step with and without the phone's stored profile, and checks which name, phone and
 * address reach the screen.
 */
import { render, screen } from '@testing-library/react';
import { saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { EventAdd0ReturningAdvertiserStep } from './EventAdd0ReturningAdvertiserStep';

test.each([
  [{ businessName: ' 정자동빵집 ', ownerName: '한가람' }, '정자동빵집'],
  [{ ownerName: '한가람' }, '등록된 상호'],
])('%j greets %s by what it was given', (known, name) => {
  // The postcode 13561 must be gone from the address shown.
  const shown = { ...known, address: '13561 경기도 성남시 분당구 정자일로 95' };
  const { rerender } = render(<EventAdd0ReturningAdvertiserStep {...shown} />);
  screen.getByText('경기도 성남시 분당구 정자일로 95');
  expect(screen.queryByText('휴대전화')).toBeNull();
  // Emptying `ownerName` leaves the second case without any name, hence the general wording.
  rerender(<EventAdd0ReturningAdvertiserStep {...shown} ownerName="" variant="kioskBridge" />);
  screen.getByText(name);
});

test('what this phone keeps of the shop stands before what the screen around it has read', async () => {
  writeAtom(idState, 1003);
  const kept = { businessName: '정자동빵집', phone: '031-711-0101', confirmedAt: 1, lastSource: 'user_confirm' };
  // Must be the same member as in `idState`, by which the profile is looked up.
  await saveAdvertiserProfile(kept, { userId: 1003 });
  const { rerender } = render(<EventAdd0ReturningAdvertiserStep businessName="하늘분식" rehydrateEnabled />);
  screen.getByText('광고주 정보를 확인하는 중입니다.');
  await screen.findByText('정자동빵집');
  // The phone has answered once, so the changed prop starts no second recall.
  rerender(<EventAdd0ReturningAdvertiserStep businessName="바다분식" rehydrateEnabled />);
  screen.getByText('031-711-0101');
});
