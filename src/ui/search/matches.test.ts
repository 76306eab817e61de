import { matches } from './matches';

/** Puts matches in brackets. */
const marked = (text: string, keyword: string) =>
  matches(text, keyword)
    .map(({ part, found }) => (found ? `[${part}]` : part))
    .join('');

test.each([
  ['Varnel varnel', ' VARNEL ', '[Varnel] [varnel]'],
  ['沃岚上海运营中心', '上海', '沃岚[上海]运营中心'],
  ['a.b*c', '.b*', 'a[.b*]c'],
  ['aaa', 'aa', '[aa]a'],
  ['nothing', '', 'nothing'],
  ['İstanbul', 's', 'İstanbul'],
])('"%s" searched for "%s"', (text, keyword, expected) => {
  expect(marked(text, keyword)).toBe(expected);
});
