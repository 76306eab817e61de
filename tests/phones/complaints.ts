import { StyleSheet } from 'react-native';
import type { ReactTestRendererNode } from 'react-test-renderer';

type Attribute = true | { process?: (value: unknown) => unknown };

/** React Native's own table of style names, with a function that parses the value where one is needed. */
const STYLES = jest.requireActual(
  'react-native/Libraries/Components/View/ReactNativeStyleAttributes',
).default as Readonly<Record<string, Attribute | undefined>>;

const TEXT_ELEMENTS = ['Text', 'TextInput', 'RNSVGTSpan'];

const LENGTH =
  /^((min|max)?(width|height)|top|right|bottom|left|start|end|inset.*|margin.*|padding.*|flexBasis|(row|column)?gap)$/i;

/** Valid lengths other than numbers. */
const LENGTH_TEXT = /^(auto|-?\d+(\.\d+)?%)$/;

/** Values that only browsers support, of styles that phones have too. */
const BROWSER_VALUES: Readonly<Record<string, readonly unknown[]>> = {
  position: ['fixed', 'sticky'],
  display: ['block', 'inline', 'inline-block', 'inline-flex', 'grid'],
  overflow: ['auto', 'clip'],
};

const judgeStyle = (name: string, value: unknown) => {
  const attribute = STYLES[name];
  if (!attribute) return 'unknown on phones';
  if (typeof value === 'number' && !Number.isFinite(value)) return 'not a number';
  if (typeof value === 'string' && LENGTH.test(name) && !LENGTH_TEXT.test(value)) {
    return 'not a length on phones';
  }
  if (BROWSER_VALUES[name]?.includes(value)) return 'supported by browsers only';
  if (attribute === true || !attribute.process) return undefined;
  try {
    return attribute.process(value) === undefined ? 'cannot be parsed' : undefined;
  } catch (error) {
    return String(error);
  }
};

/** Finds texts outside of text elements, letters higher than their line, and styles that a phone does not support. */
export const findComplaints = (rendered: readonly ReactTestRendererNode[]) => {
  const found = new Set<string>();
  const visit = (node: ReactTestRendererNode, parents: readonly string[]) => {
    const place = parents.slice(-6).join(' > ');
    if (typeof node === 'string') {
      if (!TEXT_ELEMENTS.includes(parents.at(-1) ?? '')) {
        found.add(`The text "${node}" is outside of a text element: ${place}`);
      }
      return;
    }
    const style = StyleSheet.flatten(node.props.style) ?? {};
    if (node.type === 'Text' && style.lineHeight < style.fontSize) {
      found.add(
        `Letters of ${style.fontSize} in lines of ${style.lineHeight} are cut off: ${place}`,
      );
    }
    for (const [name, value] of Object.entries(style)) {
      const problem = value === undefined || value === null ? undefined : judgeStyle(name, value);
      if (problem) {
        const written = typeof value === 'object' ? JSON.stringify(value) : String(value);
        found.add(`Style ${name}: ${written} (${problem}): ${place} > ${node.type}`);
      }
    }
    node.children?.forEach(child => visit(child, [...parents, node.type]));
  };
  rendered.forEach(node => visit(node, []));
  return [...found];
};
