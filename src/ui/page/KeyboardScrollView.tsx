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
 * The scrolling content of a page with fields: the keyboard never covers the one in use, and a form brings
 * the first one that it refuses into sight.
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
