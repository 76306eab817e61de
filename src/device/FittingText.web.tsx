import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

/** Original and reduced font size of each shrunk element. */
const shrunk = new WeakMap<HTMLElement, { own: string; small: string }>();

const restore = (part: HTMLElement) => {
  const sizes = shrunk.get(part);
  // skip if React has set another size in the meantime
  if (sizes && part.style.fontSize === sizes.small) part.style.fontSize = sizes.own;
  shrunk.delete(part);
};

/** Available width relative to the width of the text, measured in fractions of a pixel. */
const availableRatio = (text: HTMLElement) => {
  const { paddingLeft, paddingRight } = getComputedStyle(text);
  const box = text.getBoundingClientRect().width;
  const content = document.createRange();
  content.selectNodeContents(text);
  const available = box - parseFloat(paddingLeft) - parseFloat(paddingRight);
  return available / content.getBoundingClientRect().width;
};

const fit = (text: HTMLElement, smallest: number) => {
  const parts = [text, ...text.querySelectorAll<HTMLElement>('*')];
  parts.forEach(restore);
  const ratio = availableRatio(text);
  if (!(ratio > 0 && ratio < 0.999)) return;
  const scale = Math.max(ratio, smallest);
  const sizes = parts.map(part => parseFloat(getComputedStyle(part).fontSize));
  parts.forEach((part, index) => {
    const own = part.style.fontSize;
    part.style.fontSize = `${Math.floor((sizes[index] ?? 0) * scale * 10) / 10}px`;
    shrunk.set(part, { own, small: part.style.fontSize });
  });
};

/** Implements `adjustsFontSizeToFit` in browsers, which only cut the text. */
export function FittingText(props: TextProps) {
  const element = useRef<Text>(null);

  const update = useEffectEvent(() => {
    const text: unknown = element.current;
    if (text instanceof HTMLElement) fit(text, props.minimumFontScale ?? 0);
  });
  useLayoutEffect(() => update());
  useLayoutEffect(() => {
    const text: unknown = element.current;
    if (!(text instanceof HTMLElement) || !text.parentElement) return undefined;
    const observer = new ResizeObserver(() => update());
    observer.observe(text.parentElement);
    return () => observer.disconnect();
  }, []);

  return <Text ref={element} {...props} />;
}
