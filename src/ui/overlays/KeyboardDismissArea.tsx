import type { PropsWithChildren } from 'react';
import { Keyboard, View, type StyleProp, type ViewStyle } from 'react-native';
import { isField } from '@/device/is-field';

/** A tap on any empty part closes the keyboard. */
export function KeyboardDismissArea(props: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  return (
    <View
      style={props.style}
      onStartShouldSetResponder={() => true}
      onResponderRelease={({ target }) => {
        // browsers report the tap that goes into a field, too
        if (!isField(target)) Keyboard.dismiss();
      }}
    >
      {props.children}
    </View>
  );
}
