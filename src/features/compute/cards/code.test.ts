import { codeOf, refusalOf } from './code';

test.each([
  ['ab12-cd34', 'AB12CD34'],
  [' ab12 cd34 ef', 'AB12CD34'],
  ['码AB-1', 'AB1'],
  ['', ''],
])('%p is read as the code %p', (typed, code) => {
  expect(codeOf(typed)).toBe(code);
});

test('without a known reason, the code counts as non-existent', () => {
  expect(refusalOf({ pass: false, failType: 'USED' })).toBe('card.codeActivated');
  expect(refusalOf({ pass: false })).toBe('card.codeNotExist');
  expect(refusalOf({ pass: false, failType: 'OTHER' as 'USED' })).toBe('card.codeNotExist');
});
