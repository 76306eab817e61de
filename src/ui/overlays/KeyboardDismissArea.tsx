import type { PropsWithChildren } from 'react';
import { Keyboard, View, type StyleProp, type ViewStyle } from 'react-native';
import { isField } from '@/device/is-field';

/** Closes the keyboard on a tap outside the fields. */
export function KeyboardDismissArea(props: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  return (
    <View
      style={props.style}
      onStartShouldSetResponder={() => true}
      onResponderRelease={({ target }) => {
        // browsers also report taps on a field
        if (!isField(target)) Keyboard.dismiss();
      }}
    >
      {props.children}
    </View>
  );
}
