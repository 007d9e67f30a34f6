import { appendVoiceKeywords } from './appendVoiceKeywords';

test('spoken keywords join the list as far as it has room', () => {
  expect(appendVoiceKeywords(' 얼큰한 ', '국산 쉼표 매운')).toBe('얼큰한, 국산 , 매운');
  expect(appendVoiceKeywords('', '국산')).toBe('국산');
  expect(() => appendVoiceKeywords('얼큰한', ' ')).toThrow('VOICE_EMPTY');
  expect(appendVoiceKeywords('가'.repeat(477), '나')).toHaveLength(480);
  expect(() => appendVoiceKeywords('가'.repeat(478), '나')).toThrow('KEYWORD_LIMIT');
});
