import type { CustomBlockRenderer, TNode } from '@native-html/render';
import type { TextStyle } from 'react-native';

/** Smallest line height that doesn't cut off letters, relative to the font size. */
const MIN_LINE_HEIGHT = 1.25;

const withNested = (node: TNode): TNode[] => [node, ...node.children.flatMap(withNested)];

/** Sets one line height for all parts of a paragraph, since phones use that of the first part for all lines. */
const fitLines = (node: TNode) => {
  if (node.type !== 'text' && node.type !== 'phrasing') return node.children.forEach(fitLines);
  // the renderer later reads the same style objects
  const styles = withNested(node).map(part => part.getNativeStyles() as TextStyle);
  const lineHeight = Math.max(
    ...styles.map(style => style.lineHeight ?? 0),
    ...styles.map(style => (style.fontSize ?? 0) * MIN_LINE_HEIGHT),
  );
  styles.forEach(style => Object.assign(style, { lineHeight }));
};

/** Body of an HTML text. Makes lines high enough for large letters, which phones would cut off. */
export const HtmlBody: CustomBlockRenderer = ({ TDefaultRenderer, ...props }) => {
  fitLines(props.tnode);
  return <TDefaultRenderer {...props} />;
};
