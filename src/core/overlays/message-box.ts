import type { ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { DialogButton, DialogContent } from './dialog';
import { OverlaySlot } from './slot';
import { translate } from './translate';

export type MessageBoxButton = DialogButton & {
  text?: string;
  /** "primary" highlights the button. */
  type?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export type MessageBoxOptions = DialogContent & {
  title?: string;
  message?: string | ReactElement;
  /** Default: a single confirm button. */
  buttons?: MessageBoxButton[];
  /** Shows a close button in the corner. Default: true. */
  showClose?: boolean;
};

type MessageBoxFunctions = { show(options: MessageBoxOptions): void; hide(): void };

export class MessageBoxManager extends OverlaySlot<MessageBoxFunctions> {
  constructor(readonly translate: <Value>(value: Value) => Value | string) {
    super('MessageBoxContainer');
  }

  show({ title, message, buttons, ...rest }: MessageBoxOptions) {
    this.current?.show({
      ...rest,
      title: this.translate(title),
      message: this.translate(message),
      buttons: buttons?.map(button => ({ ...button, text: this.translate(button.text) })),
    });
  }

  hide() {
    this.current?.hide();
  }
}

/** Dialog for important notices, in the style of the brand. */
export const MessageBox = new MessageBoxManager(translate);
