/*
 * Pins down what `validateEventInstructionDraft` makes of an answer: a trimmed draft, or the error
 * `AI_DRAFT_INVALID`. Each case changes one thing in the same valid answer.
 */
import { validateEventInstructionDraft } from './eventInstructions';

/**
 * The spaces show that names are trimmed. `status` and `price` claim what a proposal may not
 * decide, so both must be gone from the result.
 */
const suggestion = { name: ' 참가 상담 ', sourceProductId: 'p1', status: 'approved', price: 9000 };
const answer = {
  ...{ reviewStatus: 'pending', autoSubmit: false },
  ...{ copy: ' 이웃 모임 ', introduction: '함께해요', features: '무료' },
  kioskSuggestions: [suggestion],
};

test('a proposal is taken as one, whatever it says of its own review and prices', () => {
  expect(validateEventInstructionDraft(answer)).toEqual({
    ...{ copy: '이웃 모임', introduction: '함께해요', features: '무료' },
    kioskSuggestions: [
      { name: '참가 상담', sourceProductId: 'p1', status: 'pending', price: null, priceLabel: '가격 미정' },
    ],
  });
  // Only a reading as false lets an answer through, and 0 is read so.
  expect(validateEventInstructionDraft({ ...answer, autoSubmit: 0 })).toBeTruthy();
  // Thirty is the last number allowed; 31 is refused below.
  expect(validateEventInstructionDraft({ ...answer, kioskSuggestions: Array(30).fill(suggestion) })).toBeTruthy();
});

// The long text has 4000 letters and a space, 4001 in all: length is measured before trimming.
test.each([
  ['one that is reviewed already', { ...answer, reviewStatus: 'approved' }],
  ['one that would send itself', { ...answer, autoSubmit: true }],
  ['a blank text', { ...answer, features: ' ' }],
  ['a text beyond all measure', { ...answer, copy: `${'가'.repeat(4000)} ` }],
  ['no suggestions at all', { ...answer, kioskSuggestions: undefined }],
  ['too many of them', { ...answer, kioskSuggestions: Array(31).fill(suggestion) }],
  ['a suggestion without a name', { ...answer, kioskSuggestions: [{ ...suggestion, name: ' ' }] }],
  ['a suggestion of nothing known', { ...answer, kioskSuggestions: [{ name: '참가 상담' }] }],
])('refuses %s', (_, refused) => {
  expect(() => validateEventInstructionDraft(refused)).toThrow('AI_DRAFT_INVALID');
});
