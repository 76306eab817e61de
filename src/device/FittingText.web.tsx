import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';

/** The own size of a text, with the smaller one that stands in its place. */
const shrunk = new WeakMap<HTMLElement, { own: string; small: string }>();

const restore = (part: HTMLElement) => {
  const sizes = shrunk.get(part);
  // another size may have been given to it meanwhile
  if (sizes && part.style.fontSize === sizes.small) part.style.fontSize = sizes.own;
  shrunk.delete(part);
};

/** How much of its width the text has; both are fractions of pixels. */
const shareOf = (text: HTMLElement) => {
  const { paddingLeft, paddingRight } = getComputedStyle(text);
  const box = text.getBoundingClientRect().width;
  const content = document.createRange();
  content.selectNodeContents(text);
  const room = box - parseFloat(paddingLeft) - parseFloat(paddingRight);
  return room / content.getBoundingClientRect().width;
};

const fit = (text: HTMLElement, smallest: number) => {
  const parts = [text, ...text.querySelectorAll<HTMLElement>('*')];
  parts.forEach(restore);
  const share = shareOf(text);
  if (!(share > 0 && share < 0.999)) return;
  const scale = Math.max(share, smallest);
  const sizes = parts.map(part => parseFloat(getComputedStyle(part).fontSize));
  parts.forEach((part, place) => {
    const own = part.style.fontSize;
    part.style.fontSize = `${Math.floor((sizes[place] ?? 0) * scale * 10) / 10}px`;
    shrunk.set(part, { own, small: part.style.fontSize });
  });
};

/** Phones write a text smaller that has `adjustsFontSizeToFit` and finds no room; browsers cut it. */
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
