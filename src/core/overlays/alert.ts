import type { ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { DialogButton, DialogContent } from './dialog';
import { OverlaySlot } from './slot';
import { translate } from './translate';

export type AlertButton = DialogButton & {
  text?: string;
  isLinearGradient?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export type AlertText = string | ReactElement;

export type AlertContent = DialogContent & {
  title?: AlertText;
  message?: AlertText;
  buttons?: AlertButton[];
};

type AlertFunctions = { show(content: AlertContent): void; hide(): void };

export class AlertManager extends OverlaySlot<AlertFunctions> {
  readonly translate = translate;

  /**
   * Shows an alert. If `buttons` is a function, there is a cancel button, and a confirm button that calls it.
   * `onDismiss` is called if the alert closes without a button press.
   */
  alert(
    title: AlertText | undefined,
    message?: AlertText,
    buttons?: AlertButton[] | (() => unknown),
    onDismiss?: () => void,
  ) {
    const list =
      typeof buttons === 'function'
        ? [{ text: 'common:actions.cancel' }, { text: 'common:actions.confirm', onPress: buttons }]
        : buttons;
    this.current?.show({
      title: translate(title),
      message: translate(message),
      buttons: list?.map(button => ({ ...button, text: translate(button.text) })),
      onDismiss,
    });
  }

  dismiss() {
    this.current?.hide();
  }
}

export const MyAlert = new AlertManager('MyAlertContainer');
