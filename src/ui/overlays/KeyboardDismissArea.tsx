import type { PropsWithChildren } from 'react';
import { Keyboard, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';

/** A tap on any empty part closes the keyboard. */
export function KeyboardDismissArea(props: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  return (
    <View
      style={props.style}
      onStartShouldSetResponder={() => true}
      onResponderRelease={({ target }) => {
        // browsers report the tap that goes into a field, too
        if (target !== TextInput.State.currentlyFocusedInput()) Keyboard.dismiss();
      }}
    >
      {props.children}
    </View>
  );
}
