import type { ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { i18n } from '@/localisation/i18n';
import { OverlaySlot } from './slot';

export type AlertButton = {
  text?: string;
  /** Yields false to keep the dialog open. */
  onPress?: () => unknown;
  /** Runs after the dialog has closed. */
  onPressAfterClose?: () => void;
  isLinearGradient?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export type AlertText = string | ReactElement;

export type AlertContent = {
  title?: AlertText;
  message?: AlertText;
  buttons?: AlertButton[];
  /** The dialog was left without a button, by the back button. */
  onDismiss?: () => void;
};

type AlertFunctions = { show(content: AlertContent): void; hide(): void };

export class AlertManager extends OverlaySlot<AlertFunctions> {
  /** Keys become texts of the current language; plain texts and elements stay as they are. */
  translate<Value>(value: Value): Value | string {
    return typeof value === 'string' ? i18n.text(value) : value;
  }

  alert(
    title: AlertText | undefined,
    message?: AlertText,
    buttons?: AlertButton[] | (() => unknown),
    onDismiss?: () => void,
  ) {
    const list =
      typeof buttons === 'function'
        ? [
            { text: i18n.text('common:actions.cancel') },
            { text: i18n.text('common:actions.confirm'), onPress: buttons },
          ]
        : buttons?.map(button => ({ ...button, text: this.translate(button.text) }));
    this.current?.show({
      title: this.translate(title),
      message: this.translate(message),
      buttons: list,
      onDismiss,
    });
  }

  dismiss() {
    this.current?.hide();
  }
}

export const MyAlert = new AlertManager('MyAlertContainer');
