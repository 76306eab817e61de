import { useImperativeHandle, useRef, type Ref } from 'react';
import type { View } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import { RevealContext, scrollIntoSight } from './reveal';

type Props = KeyboardAwareScrollViewProps & { ref?: Ref<KeyboardAwareScrollViewRef> };

/**
 * Scroll view for pages with fields. Keeps the focused field above the keyboard and lets a form scroll to
 * its first invalid field.
 */
export function KeyboardScrollView({ ref, ...props }: Props) {
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  useImperativeHandle(ref, () => scroller.current as KeyboardAwareScrollViewRef);
  const reveal = (view: View | null) => void scrollIntoSight(scroller.current, view);
  return (
    <RevealContext value={reveal}>
      <KeyboardAwareScrollView
        ref={scroller}
        bottomOffset={32}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        {...props}
      />
    </RevealContext>
  );
}
