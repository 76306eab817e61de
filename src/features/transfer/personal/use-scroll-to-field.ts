import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

/** Height of the page's end that the app's keypad covers. */
export const KEYPAD_HEIGHT = 320;

/** Scrolls the field being edited above the app's keypad. */
export const useScrollToField = <Field extends string>(edited: Field | undefined) => {
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const pageHeight = useRef(0);
  const fieldEnds = useRef<Partial<Record<Field, number>>>({});
  useEffect(() => {
    if (!edited) return;
    const covered = (fieldEnds.current[edited] ?? 0) - (pageHeight.current - KEYPAD_HEIGHT);
    if (covered > 0) scroller.current?.scrollTo({ y: covered });
  }, [edited]);
  return {
    scroller,
    onPageLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      pageHeight.current = layout.height;
    },
    onFieldLayout:
      (field: Field) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        fieldEnds.current[field] = layout.y + layout.height;
      },
  };
};
