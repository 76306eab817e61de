import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import RenderHTML from '@native-html/render';
import { HtmlBody } from './HtmlBody';

const lineHeights = (html: string) => {
  render(
    <RenderHTML
      source={{ html }}
      contentWidth={300}
      baseStyle={{ fontSize: 14, lineHeight: 22 }}
      renderers={{ body: HtmlBody }}
    />,
  );
  const texts = screen.UNSAFE_getAllByType(Text);
  return texts.map(({ props }) => StyleSheet.flatten(props.style).lineHeight);
};

test.each([
  '<p>small <span style="font-size: 28px">large</span></p>',
  '<p style="font-size: 28px; line-height: 20px">large <small>small</small></p>',
  'small <b><i style="font-size: 21pt">large</i></b> <a href="https://varnel.example">small</a>',
  '<table><tr><td>small <span style="font-size: 2em; line-height: 1.5">large</span></td></tr></table>',
  '<html><body><ul style="list-style-type: none"><li><h1 style="font-size: 200%">large</h1></li></ul></body></html>',
])('all lines fit the largest letters: %s', html => {
  expect(Math.min(...lineHeights(html))).toBeGreaterThan(28);
});

test('other lines keep their height', () => {
  const [large, ...others] = lineHeights(
    '<p style="font-size: 28px">large</p><p>small</p><p style="line-height: 60px">small</p>',
  );
  expect(large).toBeGreaterThan(28);
  expect(others).toEqual([22, 60]);
});
