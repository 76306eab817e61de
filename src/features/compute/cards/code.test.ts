import { codeOf, refusalOf } from './code';

test.each([
  ['ab12-cd34', 'AB12CD34'],
  [' ab12 cd34 ef', 'AB12CD34'],
  ['码AB-1', 'AB1'],
  ['', ''],
])('%p is the code %p', (typed, code) => {
  expect(codeOf(typed)).toBe(code);
});

test('a refusal without a known reason means that there is no such code', () => {
  expect(refusalOf({ pass: false, failType: 'USED' })).toBe('card.codeActivated');
  expect(refusalOf({ pass: false })).toBe('card.codeNotExist');
  expect(refusalOf({ pass: false, failType: 'OTHER' as 'USED' })).toBe('card.codeNotExist');
});
