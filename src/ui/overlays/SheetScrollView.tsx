import { useEffect, useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, TextInput, type ScrollViewProps } from 'react-native';
import { scrollIntoSight } from '@/ui/page/reveal';

/** Scroll view for sheets with text fields. When the keyboard makes the sheet smaller, the focused field stays visible. */
export function SheetScrollView({ style, ...props }: ScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  const reveal = () => {
    if (!Keyboard.isVisible()) return;
    void scrollIntoSight(scroller.current, TextInput.State.currentlyFocusedInput());
  };
  // iPhones resize the sheet before they report the keyboard, Android afterwards
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', reveal);
    return () => subscription.remove();
  }, []);
  return (
    <ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...props}
      onLayout={reveal}
      style={[styles.scroll, style]}
    />
  );
}

const styles = StyleSheet.create({ scroll: { flexGrow: 0, flexShrink: 1 } });
