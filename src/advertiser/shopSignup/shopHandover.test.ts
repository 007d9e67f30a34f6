import { mergeAdvertiserIntoDraft } from './shopHandover';

test('what is found out is laid over the advertiser; only an empty text clears a field', () => {
  const draft = mergeAdvertiserIntoDraft(null, {
    businessName: ' 정자동빵집 ',
    phone: '010',
    businessOpenDate: '2020',
  });
  expect(draft.advertiser).toMatchObject({ businessName: '정자동빵집', detailAddress: '', addresses: [] });
  expect(draft.advertiser).not.toHaveProperty('businessOpenDate');
  expect(mergeAdvertiserIntoDraft(draft, { phone: null }).advertiser.phone).toBe('010');
  expect(mergeAdvertiserIntoDraft(draft, { phone: '' }).advertiser.phone).toBe('');
});
